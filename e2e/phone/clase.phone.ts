import { CLASES } from '../../fake-api/areas/agenda/demo';
import { recorridos } from '../../fake-api/areas/clase/recorridos';
import { RECORRIDO_TASK } from '../../src/features/recorrido/tarea';
import { expect, test } from './test';

const PROFESOR = { as: 'profesor@kovri.test' };

test('a class is signed in the box, which is a web page', async ({ phoneWith, platform }) => {
  const phone = await phoneWith('pumo-pro', PROFESOR);
  phone.open();
  await phone.see('En curso ahora');
  phone.follow(`asistencia/${CLASES.enCurso}?alumnoNombre=Lucía`);
  await phone.see('Dibuje su firma en el recuadro superior');
  await phone.sign();
  await phone.tap('Firmar y Confirmar');
  const firmas = () => platform.sent('POST', '/mobile/profesor/clases/:id/asistencia');
  await expect.poll(() => firmas().map(({ status }) => status)).toEqual([200]);
  expect(JSON.stringify(firmas()[0]!.body)).toContain('data:image/png;base64,');
});

test('a route goes on while the phone has ended the app', async ({ phoneWith, platform }) => {
  const phone = await phoneWith('pumo-pro', PROFESOR);
  phone.open();
  await phone.see('En curso ahora');
  phone.follow(`clase/${CLASES.enCurso}`);
  await phone.tap('Empezar clase');
  await phone.see(/^Última lectura registrada/);
  await phone.tap('Empezar');
  await phone.see('Clase empezada. Grabando recorrido.');
  await phone.move(RECORRIDO_TASK, [40.4, -3.7], [40.401, -3.701]);
  phone.kill();
  await phone.move(RECORRIDO_TASK, [40.402, -3.702]);
  phone.kill();
  await phone.move(RECORRIDO_TASK, [40.403, -3.703]);

  phone.open();
  await phone.see('En curso ahora');
  phone.follow(`clase/${CLASES.enCurso}`);
  await phone.tap('Detener grabación del recorrido');
  await phone.see('Detener grabación');
  await phone.tap('Detener');
  await expect.poll(() => [...phone.device.tasks]).toEqual([]);
  const puntos = () => (platform.of(recorridos).get(CLASES.enCurso) ?? []).flatMap((tramo) => tramo.puntos);
  await expect.poll(() => puntos().length).toBe(4);
});
