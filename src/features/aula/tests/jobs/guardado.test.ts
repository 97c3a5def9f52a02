/*
 * Checks how answers are saved when the server is slow, fails or refuses. Most tests use a
 * hand-driven server: each send stays open until the test settles it, which fixes the exact order
 * of events. Sends are written as "question:option", so "0:2" is option 2 of question 0.
 */
import { ApiError } from '@/shared/api/ApiError';

import { crearGuardado } from './guardado';

/** A server that answers when told to. */
function servidor() {
  const pendientes: { envio: string; responder: (bien: boolean) => Promise<void> }[] = [];
  const recibidas: string[] = [];
  const enviar = (pregunta: number, opcion: number) =>
    new Promise<void>((bien, mal) => {
      const envio = `${pregunta}:${opcion}`;
      recibidas.push(envio);
      pendientes.push({
        envio,
        responder: async (si) => {
          if (si) bien();
          else mal(new Error('sin conexión'));
          // Lets the promise callbacks that follow the reply run first, so that a send set off by
          // it is already in recibidas when the test goes on.
          await new Promise(setImmediate);
        },
      });
    });
  const contestar = (envio: string, bien: boolean) => {
    // Takes the reply out of the waiting ones, so the same text sent twice is answered in the
    // order of sending. The send named must still be waiting.
    const [una] = pendientes.splice(
      pendientes.findIndex((otra) => otra.envio === envio),
      1,
    );
    return una!.responder(bien);
  };
  return { enviar, recibidas, contestar };
}

const turno = () => new Promise(setImmediate);

test('the choices of a question go out in their order, while other questions go their own way', async () => {
  const { enviar, recibidas, contestar } = servidor();
  const guardado = crearGuardado(enviar);
  guardado.responder(0, 2);
  guardado.responder(0, 1);
  guardado.responder(1, 0);
  await turno();
  // "0:1" is held back behind "0:2", while question 1 does not wait for question 0.
  expect(recibidas).toEqual(['0:2', '1:0']);
  await contestar('0:2', false);
  expect(recibidas).toEqual(['0:2', '1:0', '0:1']);
  await contestar('0:1', true);
  await contestar('1:0', true);
  await guardado.completar();
  // The failed "0:2" does not count, because the later choice for the same question was saved.
  expect(guardado.avisar()).toBe(0);
  expect(recibidas).toHaveLength(3);
});

test('what failed is sent again one after the other, with the last choice, once all others have settled', async () => {
  const { enviar, recibidas, contestar } = servidor();
  const guardado = crearGuardado(enviar);
  guardado.responder(4, 0);
  guardado.responder(2, 0);
  guardado.responder(7, 1);
  await turno();
  await contestar('2:0', false);
  await contestar('4:0', false);
  guardado.responder(4, 2);
  await turno();
  const completo = guardado.completar();
  await contestar('4:2', false);
  // Four sends so far: 4:0, 2:0, 7:1 and 4:2. The splice also empties the record, so the checks
  // below list only what is sent again.
  expect(recibidas.splice(0)).toHaveLength(4);
  await contestar('7:1', true);
  // The repeats wait until 7:1 has settled, and 4:2 then waits for 2:0.
  expect(recibidas).toEqual(['2:0']);
  await contestar('2:0', true);
  expect(recibidas).toEqual(['2:0', '4:2']);
  await contestar('4:2', false);
  await completo;
  // A lost connection is reported each time, unlike the refusal in the next test.
  expect([guardado.avisar(), guardado.avisar()]).toEqual([1, 1]);
  expect([...guardado.retenidas()]).toEqual([[4, 2]]);
});

test('a refused answer is sent again and told once; then it does not keep the test open', async () => {
  const enviar = jest.fn().mockRejectedValue(new ApiError('no', { status: 403, headers: {}, body: {} }));
  const guardado = crearGuardado(enviar);
  async function finalizar() {
    await guardado.completar();
    return guardado.avisar();
  }
  guardado.responder(1, 0);
  expect(await finalizar()).toBe(1);
  // Once when it was chosen and once more by completar.
  expect(enviar).toHaveBeenCalledTimes(2);
  guardado.responder(2, 0);
  // The first finish counts both refused questions, 1 and 2; the second has nothing new to tell
  // and gives 0.
  expect([await finalizar(), await finalizar()]).toEqual([2, 0]);
});

test('a choice made while the one before it is being sent again reaches the server after it', async () => {
  const { enviar, recibidas, contestar } = servidor();
  const guardado = crearGuardado(enviar);
  guardado.responder(1, 0);
  await turno();
  await contestar('1:0', false);
  void guardado.completar();
  await turno();
  guardado.responder(1, 2);
  await turno();
  // The second "1:0" is the repeat; "1:2" must wait for it, or the older choice could reach the
  // server last and replace the newer.
  expect(recibidas).toEqual(['1:0', '1:0']);
  await contestar('1:0', true);
  // The repeat went through, but the newer choice is still on its way, so that is the one held.
  expect([...guardado.retenidas()]).toEqual([[1, 2]]);
  expect(recibidas.at(-1)).toBe('1:2');
});
