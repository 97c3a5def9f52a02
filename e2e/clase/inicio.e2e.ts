/*
 * Follows a class from its start to its recorded route, with positions fed to a simulated device
 * and the received batches read from the fake platform. The start sheet sends the odometer reading
 * and whether GPS is on; after that, positions are collected and sent until the recording is
 * stopped or the session ends. The tests interrupt this path with lost coverage, refusals,
 * reloads, a change of car and a denied permission. A fault must be set before the step that
 * triggers its request.
 */
import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { recorridos } from '../../fake-api/areas/clase/recorridos';
import { type App, expect, test } from '../support/test';
import { CLASE, panelDe, PROFESOR } from './panel';

/** So many hundred metres to the north-east, one position for each. */
async function conducir(app: App, ...pasos: number[]) {
  // Step 1 gives 40.4009 and -3.699. The longitude swings back on multiples of three, so step 3
  // gives 40.4027 and -3.7 again: a zigzag of about 130 m per step, and nearly 200 m where it
  // turns back.
  for (const paso of pasos)
    await app.device('location', {
      position: { latitude: 40.4 + paso * 0.0009, longitude: -3.7 + (paso % 3) * 0.001 },
    });
}

async function grabarEnSegundoPlano(app: App) {
  const { page } = app;
  const { boton, enHoja, texto } = panelDe(page);
  await app.prepare({ ...PROFESOR, device: { location: { background: true } } });
  await app.open(`/clase/${CLASES.enCurso}`);
  await boton('Empezar clase').click();
  // The click waits for the text, so the class is not started before the last reading has arrived.
  await page.getByText('Última lectura registrada').click();
  await enHoja('Empezar').click();
  await expect(texto('Clase empezada. Grabando recorrido.')).toBeVisible();
}

test('a class is started with GPS, loses its coverage, and ends with its route drawn', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja, enDialogo, texto } = panelDe(page);
  // Reads the fake platform's own store afresh at each call; a list taken once could miss batches
  // that come later.
  const llegados = () => platform.of(recorridos).get(CLASES.enCurso) ?? [];
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.enCurso}`);
  await boton('Empezar clase').click();
  await expect(page.getByText('Última lectura registrada: 84.210 km')).toBeVisible();

  // A 200 without the expected content counts as a failure, since the app cannot know that the
  // class was started.
  platform.fault({ method: 'POST', path: `${CLASE}/inicio`, times: 1, answer: { status: 200, body: {} } });
  await enHoja('Empezar').click();
  await expect(texto('No se pudo empezar la clase. Comprueba la conexión.')).toBeVisible();
  // The double click must cost one request. Together with the failed try that makes two, checked
  // below by comparing everything after the first body with a list of one.
  await enHoja('Empezar').dblclick();
  await expect(texto('Clase empezada. Grabando recorrido.')).toBeVisible();
  await expect(texto('Clase empezada a las 10:00')).toBeVisible();
  await expect(texto('Salida 84.210 km')).toBeVisible();
  const [primera, ...otras] = platform.sent('POST', `${CLASE}/inicio`).map(({ body }) => body);
  expect(primera).toMatchObject({ km_salida: 84_210, gps_activo: true });
  expect(otras).toEqual([primera]);
  await boton('Al final').click();

  await conducir(app, 0, 1, 2, 3);
  // Wait for the first batch before cutting the network, so that the route has a part already sent
  // and a part still on the phone.
  await expect.poll(() => llegados().length).toBe(1);
  await app.cutNetwork();
  await conducir(app, 4, 5, 6, 7, 8);
  await boton('Detener grabación del recorrido').click();
  await enDialogo('Detener').click();
  await expect(texto('Grabación detenida. El recorrido queda guardado.')).toBeVisible();
  await expect(page.getByText(/^Grabando recorrido —/)).toBeHidden();
  // Moves on after the recording was stopped; this position must not become part of the route.
  await conducir(app, 9);

  // Without the map the route is still drawn, as a plain line. The map image is expected only
  // after the fault is gone and the page has been reloaded.
  platform.fault({ path: `${CLASE}/recorrido/mapa`, answer: { status: 500 } });
  await app.restoreNetwork();
  await expect(texto('Completo')).toBeVisible();
  // Steps 0 to 8 add up to about 1.18 km: six stretches of some 131 m and two of some 197 m.
  // Counting step 9 as well would give roughly 1.4 km.
  await expect(texto('1,2 km por GPS')).toBeVisible();
  await expect(page.locator('svg polyline[stroke="#1e3a5f"]')).toBeVisible();
  // Four positions before the cut and five during it, with nothing lost or sent twice.
  expect(llegados().flatMap(({ puntos }) => puntos)).toHaveLength(9);

  platform.heal();
  await page.reload();
  await expect(page.getByRole('img', { name: 'Recorrido de la clase sobre el mapa' }).first()).toBeVisible();
});

test('the background task outlives a restart, can be stopped whatever fails to load, and a refusal is told', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enDialogo, texto } = panelDe(page);
  await grabarEnSegundoPlano(app);

  // With the start unreadable, the recording task on the phone is what tells the panel that a
  // class is under way, so the start button has to stay hidden.
  platform.fault({ path: `${CLASE}/inicio`, answer: { status: 403 } });
  platform.fault({ method: 'POST', path: `${CLASE}/recorrido`, answer: { status: 403 } });
  await page.reload();
  await expect(texto('Grabando recorrido — sigue aunque bloquees la pantalla')).toBeVisible();
  await expect(boton('Empezar clase')).toBeHidden();
  await conducir(app, 0);
  await expect(texto('No se pudo guardar parte del recorrido de una clase.')).toBeVisible();

  // The office has given the class to somebody else.
  platform.fault({ path: '/mobile/profesor/agenda', answer: { status: 200, body: { clases: [] } } });
  await app.open(`/clase/${CLASES.enCurso}?fecha=2026-03-10`);
  await expect(texto('Clase no encontrada o fuera del rango cargado')).toBeVisible();
  // The stop button must work even where the class itself cannot be shown; otherwise the recording
  // would run on with no way to end it. The way back leads to the day given in the address.
  await boton('Detener grabación del recorrido').click();
  await enDialogo('Detener').click();
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-10/);
});

test('a class that gets another car starts with the km of that one', async ({ app, page, platform }) => {
  const { boton, enHoja, texto } = panelDe(page);
  platform.of(agenda).clases.forEach((clase) => clase.vehiculoId === 302 && (clase.vehiculoId = null));
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.enCurso}`);
  await boton('Empezar clase').click();
  await expect(page.getByText('Última lectura registrada: 84.210 km')).toBeVisible();
  // The sheet has already shown the first car's reading. Opened again after the change, it must
  // show 41.675 and not the 84.210 from before.
  await enHoja('Cerrar').click();
  await boton(/^Vehículo 4821 KLM/).click();
  // The class starts while the agenda is still on its way, which then takes nothing of what was entered.
  const linea = platform.hold('GET', '/mobile/profesor/agenda');
  await page.getByRole('radio', { name: '7350 LRT' }).click();
  await expect(texto('Vehículo cambiado a 7350 LRT.')).toBeVisible();
  await boton('Empezar clase').click();
  await expect(page.getByText('Última lectura registrada: 41.675 km')).toBeVisible();
  await enHoja('Teclear la cifra').click();
  const km = page.getByRole('dialog').getByRole('textbox');
  await expect(km).toHaveValue('41675');
  await km.fill('41800');
  // Start listening before the answer is released, or it could pass unnoticed and the wait would
  // never end. Waiting for it to finish puts the late agenda before the start, where it could
  // overwrite the typed 41800.
  const agendaLeida = page.waitForResponse(/profesor\/agenda/);
  linea.release();
  await (await agendaLeida).finished();
  await enHoja('Empezar').click();
  await expect(texto('Clase empezada. Grabando recorrido.')).toBeVisible();
  expect(platform.sent('POST', `${CLASE}/inicio`)).toMatchObject([{ body: { km_salida: 41_800 } }]);
});

test('without the permission the class starts all the same, and goes on to the signature', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja, texto } = panelDe(page);
  // An empty answer leaves no last reading to begin from, so the sheet stands at 0 and the first
  // try to start is turned down.
  platform.fault({ method: 'GET', path: `${CLASE}/km`, answer: { status: 200, body: {} } });
  await app.prepare({ ...PROFESOR, device: { location: { grants: false } } });
  await app.open(`/clase/${CLASES.enCurso}`);
  await boton('Empezar clase').click();
  await texto('Toca para activar la ubicación').click();
  await expect(page.getByText('Sin permiso de ubicación no se puede grabar el recorrido.')).toBeVisible();
  await expect(page.getByRole('checkbox')).not.toBeChecked();

  await enHoja('Empezar').click();
  await expect(texto('El km de salida no puede ser 0: lee el cuentakilómetros real.')).toBeVisible();
  await page.getByLabel('Teclear la cifra').click();
  await page.getByLabel('Cifra del cuentakilómetros').fill('84215');
  await enHoja('Empezar').click();
  await expect(texto('Clase empezada (sin grabación GPS).')).toBeVisible();
  // The list has a single entry, so the try with 0 km was stopped on the phone and never sent.
  expect(platform.sent('POST', `${CLASE}/inicio`)).toMatchObject([
    { body: { km_salida: 84_215, gps_activo: false } },
  ]);

  await boton('Firmar asistencia ahora').click();
  // The pattern ends at "Luc" because the accented letter that follows is percent-encoded in the
  // address.
  await expect(page).toHaveURL(new RegExp(`/asistencia/${CLASES.enCurso}\\?alumnoNombre=Luc`));
});

test('signing out ends the recording', async ({ app, page, platform }) => {
  const { boton } = panelDe(page);
  // The simulated background task leaves its mark in session storage, which survives a reload;
  // null means that nothing is recording.
  const tarea = () => page.evaluate(() => sessionStorage.getItem('kovri-recorrido-clase'));
  await grabarEnSegundoPlano(app);
  expect(await tarea()).not.toBeNull();

  // The platform forgets its sessions, so the reload ends at the sign-in screen without anyone
  // tapping a sign-out button.
  platform.sessions.clear();
  await page.reload();
  await expect(boton('Iniciar sesión')).toBeVisible();
  // Polled, since the task may end a moment after the sign-in screen appears.
  await expect.poll(tarea).toBeNull();
});
