import { fichaje } from '../../fake-api/areas/fichaje';
import { ok, refuse } from '../../fake-api/http';
import { trazar } from '../support/firma';
import { expect, test } from '../support/test';
import { boton, empezar, eventos, FICHAJES, fila, firmarComo, LAURA, resultado, SERGIO } from './pasos';

test.beforeEach(({ app }) => app.prepare({ as: 'profesor@kovri.test' }));

test('a student signs in, is asked before an early exit, and then has nothing left to clock', async ({
  app,
  page,
  platform,
}) => {
  await app.open('/fichaje-profesor');
  await page.getByRole('radio', { name: /CAP Continua.*08:00–14:00/ }).click();
  await expect(page.getByText('Los alumnos fichan firmando en tu móvil')).toBeVisible();
  await expect(boton(page, 'Empezar a fichar')).toBeDisabled();
  await empezar(page, 'CAP Continua', 'Vehículo');
  await expect(page.getByText('0/6 han fichado · toca un nombre para firmar')).toBeVisible();

  // An empty box is never handed on, and a drawing is never passed to the next student.
  await fila(page, LAURA).click();
  await trazar(page);
  await boton(page, 'Borrar').click();
  await expect(boton(page, 'Firmar y fichar')).toBeDisabled();
  await trazar(page);
  await boton(page, 'Cancelar').click();
  await fila(page, SERGIO).click();
  await expect(boton(page, 'Firmar y fichar')).toBeDisabled();
  await boton(page, 'Cancelar').click();

  platform.fault({ method: 'POST', path: FICHAJES, times: 1, answer: refuse(403, 'Prohibido') });
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toHaveText('No se pudo ficharInténtalo de nuevo');
  await expect(fila(page, SERGIO)).toContainText('Sin fichar');

  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toHaveText(/^Hola SergioEntrada 10:0\d ✅$/);
  await expect(fila(page, SERGIO)).toContainText('Dentro desde 10:0');
  await expect(page.getByText('1/6 han fichado')).toBeVisible();
  expect(eventos(platform)[1]).toEqual({
    clientUuid: expect.any(String),
    inscripcionId: 411,
    cursoId: 301,
    fecha: '2026-03-10',
    tipo: 'entrada',
    hora: expect.stringMatching(/^2026-03-10T10:0.*\+01:00$/),
    metodo: 'firma',
    modalidad: 'vehiculo',
    firmaBase64: expect.stringMatching(/^data:image\/png;base64,/),
  });

  await page.clock.fastForward('12:00');
  await firmarComo(page, SERGIO);
  await expect(page.getByRole('alertdialog', { name: '¿Fichar la salida ya?' })).toContainText(
    'Sergio fichó la entrada hace 12 min.',
  );
  await boton(page, 'No, sigue en clase').click();
  await firmarComo(page, SERGIO);
  await boton(page, 'Sí, fichar salida').click();
  await expect(resultado(page)).toHaveText(/^Hola SergioSalida 10:1\d ✅$/);
  await expect(fila(page, SERGIO)).toContainText(/E 10:0\d · S 10:1\d/);

  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toHaveText('SergioYa tiene entrada y salida hoy');
  await expect(resultado(page)).toBeHidden();
  expect(eventos(platform).map(({ tipo }) => tipo)).toEqual(['entrada', 'entrada', 'salida']);
});

test('entry and exit made while the platform is down, with a restart between them, arrive once and in order', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ method: 'POST', path: FICHAJES, answer: refuse(503, 'En mantenimiento') });
  await app.open('/fichaje-profesor');
  await empezar(page);
  await firmarComo(page, LAURA);
  await expect(resultado(page)).toHaveText(/Entrada 10:0\d ✅ \(se enviará al volver la red\)$/);
  await expect(
    page.getByText('1/6 han fichado · toca un nombre para firmar · 1 pendiente de enviar'),
  ).toBeVisible();

  await page.clock.fastForward('45:00');
  await page.reload();
  await expect(page.getByText('1 fichaje pendiente de enviar')).toBeVisible();
  await empezar(page);
  await firmarComo(page, LAURA);
  await expect(resultado(page)).toHaveText(/Salida 10:4\d ✅ \(se enviará al volver la red\)$/);
  await boton(page, 'Volver a la configuración').click();
  await expect(page.getByText('2 fichajes pendientes de enviar')).toBeVisible();

  // They go out with the clock closed.
  await boton(page, 'Cerrar').click();
  await expect(page).toHaveURL(/resumen$/);
  await app.cutNetwork();
  platform.heal();
  await app.restoreNetwork();
  await expect
    .poll(() => platform.of(fichaje).fichajes.map(({ inscripcionId, tipo }) => `${inscripcionId} ${tipo}`), {
      timeout: 15_000,
    })
    .toEqual(['412 entrada', '412 salida']);
  const aceptados = platform.sent('POST', FICHAJES).filter(({ status }) => status === 200);
  expect(aceptados.flatMap(({ body }) => body.eventos)).toHaveLength(2);
});

test("a roster that fails is told and never another course's; without the day, signing goes on", async ({
  app,
  page,
  platform,
}) => {
  const entrada = { tipo: 'entrada', hora: '2026-03-10T08:05:00+01:00', horaLocal: '08:05' };
  const dia = ok({
    modo: null,
    jornada: { alumnos: [{ inscripcionId: 411, fichajes: [entrada] }, { inscripcionId: 412 }] },
  });
  platform.fault({ method: 'GET', path: FICHAJES, times: 1, answer: dia });
  platform.fault({ method: 'GET', path: FICHAJES, answer: refuse(403, 'Prohibido') });
  await app.open('/fichaje-profesor');
  await empezar(page);
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  // The entry that was read before clocking started still counts.
  await firmarComo(page, SERGIO);
  await expect(fila(page, SERGIO)).toContainText('E 08:05 · S 10:0');

  platform.heal();
  platform.fault({ path: /fotos-referencia\/302$/, times: 1, answer: refuse(500, 'Error') });
  await boton(page, 'Volver a la configuración').click();
  await empezar(page, 'Recuperación parcial');
  await expect(page.getByText('No se pudieron cargar los alumnos.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(fila(page, 'Molina Sanz, Pilar')).toBeVisible();
  await expect(fila(page, SERGIO)).toBeHidden();
});

test('a silent line keeps nobody from signing, and a refusal that comes after leaving is still told', async ({
  app,
  page,
  platform,
}) => {
  const linea = platform.hold('POST', FICHAJES);
  await app.open('/fichaje-profesor');
  await empezar(page);
  await firmarComo(page, SERGIO);
  await firmarComo(page, LAURA);
  await expect(page.getByText('2/6 han fichado')).toBeVisible();
  await expect.poll(() => eventos(platform)).toHaveLength(2);

  await boton(page, 'Volver a la configuración').click();
  await boton(page, 'Cerrar').click();
  await expect(page).toHaveURL(/resumen$/);
  platform.of(fichaje).cursosActivos.clear();
  linea.release();
  await expect(page.getByText(/ · El fichaje no está activado para este curso$/)).toBeVisible();
});

test("a late refusal is seen above the next student's sheet, whose drawing is kept", async ({
  app,
  page,
  platform,
}) => {
  const linea = platform.hold('POST', FICHAJES);
  await app.open('/fichaje-profesor');
  await empezar(page);
  await firmarComo(page, SERGIO);
  await fila(page, LAURA).click();
  await trazar(page);
  platform.of(fichaje).cursosActivos.clear();
  linea.release();
  await expect(resultado(page.getByRole('dialog'))).toContainText(`${SERGIO}El fichaje no está activado`);
  await boton(page, 'Firmar y fichar').click();
  await expect.poll(() => eventos(platform).map(({ inscripcionId }) => inscripcionId)).toEqual([411, 412]);
});

test('a sent mark counts in a clock reopened without its day, but not once the office has deleted it', async ({
  app,
  page,
  platform,
}) => {
  async function reabrir() {
    await boton(page, 'Volver a la configuración').click();
    await boton(page, 'Cerrar').click();
    await page.clock.fastForward('01:00');
    await boton(page, /^Fichaje/).click();
    await empezar(page);
  }
  await app.open('/fichaje-profesor');
  await empezar(page);
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toContainText('Hola Sergio');

  platform.fault({ method: 'GET', path: FICHAJES, answer: refuse(403, 'Prohibido') });
  await reabrir();
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  await expect(fila(page, SERGIO)).toContainText('Dentro desde');

  platform.heal();
  platform.of(fichaje).fichajes.length = 0;
  await reabrir();
  await expect(fila(page, SERGIO)).toContainText('Sin fichar');
});
