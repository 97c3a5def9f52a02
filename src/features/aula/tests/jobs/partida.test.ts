/*
 * Plays a practice attempt of one question and two seconds against a mocked sender, to check that
 * running out of time hands it in exactly once.
 */
import type { Paso } from '../rules/intento';
import { leerPractica } from '../rules/leerTest';
import { crearPartida } from './partida';

/**
 * Lets the pending promise callbacks run, so that the mocked result has reached the store before
 * the checks.
 */
const turno = () => new Promise(setImmediate);
const TERMINADO: Paso = {
  tipo: 'terminado',
  resultado: { aciertos: 0, total: 1, superado: false, yaRegistrado: false },
  correccion: null,
};

function jugar() {
  const envio = {
    responder: jest.fn(),
    finalizar: jest.fn<Promise<Paso>, []>().mockResolvedValue(TERMINADO),
  };
  const opciones = [{ texto: 'a', es_correcta: true }];
  const test = leerPractica([{ id: 7, enunciado: '¿?', imagen_url: null, opciones, explicacion: ' ' }]);
  return { envio, partida: crearPartida({ ...test, segundos: 2 }, envio) };
}

test('the last second hands the attempt in, once, and nothing can be answered any more', async () => {
  const { envio, partida } = jugar();
  partida.segundo();
  expect(envio.finalizar).not.toHaveBeenCalled();
  partida.segundo();
  // The phase is already finishing here, so this call and the steps after it change nothing and
  // send nothing.
  partida.finalizar();
  partida.segundo();
  partida.responder(0);
  await turno();
  expect(envio.finalizar).toHaveBeenCalledTimes(1);
  expect(envio.responder).not.toHaveBeenCalled();
  expect(partida.store.getState().fase).toBe('result');
});
