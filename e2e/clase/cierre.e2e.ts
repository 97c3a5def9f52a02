/*
 * Follows the closing of a class from the student's signature, through the instructor's, to the
 * vehicle's km, and checks that the recorded route is closed along with it. `darClase` takes a
 * running class up to the instructor's pad, while other tests start from classes that the fake
 * already holds half closed. What is left to do comes from the platform's state, so a closing can
 * be abandoned and resumed at the missing step. Doubtful readings need explicit permission, and
 * the requests sent show which permissions went with them.
 */
import type { Page } from '@playwright/test';

import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { ANDRES } from '../../fake-api/areas/agenda/personas';
import { recorridos } from '../../fake-api/areas/clase/recorridos';
import { RETRATO } from '../../fake-api/areas/imagen';
import { diaDe } from '../../fake-api/madrid';
import { abrirProfesor } from '../support/abrirProfesor';
import { firmar } from '../support/firma';
import { boton, responder, toast } from '../support/locators';
import { type App, expect, test } from '../support/test';
import { hojasDe } from '../agenda/hojas';

const KM = '/mobile/profesor/clases/:id/km';
const FIRMA = '/mobile/profesor/clases/:id/firma-profesor';
const RECORRIDO = '/mobile/profesor/clases/:id/recorrido';

/**
 * Departure and arrival have controls with the same labels, so the search is limited to the named
 * group. The field has to be opened before it can be filled.
 */
async function teclear(page: Page, cual: 'Salida' | 'Llegada', km: number) {
  const grupo = page.getByRole('group', { name: cual });
  await grupo.getByLabel('Teclear la cifra').click();
  await grupo.getByLabel('Cifra del cuentakilómetros').fill(String(km));
}

/** From the panel of the running class, with GPS, up to the instructor's pad. */
async function darClase(app: App) {
  const { page } = app;
  await abrirProfesor(app, `/clase/${CLASES.enCurso}`);
  await boton(page, 'Empezar clase').click();
  // Waits for the last known reading before starting, as the class is expected to depart from it:
  // 84.210 km.
  await expect(page.getByText('Última lectura registrada:')).toBeVisible();
  await boton(page, 'Empezar').click();
  await boton(page, 'Firmar asistencia ahora').click();
  await expect(page.getByText('Salida 84.210 km · 10:00')).toBeVisible();
  // The student signs first; the text that follows confirms that the pad now belongs to the
  // instructor.
  await firmar(page);
  await expect(page.getByText(/^El alumno \(.+\) ya ha firmado\. Ahora firma tú/)).toBeVisible();
}

test("a whole class, from the student's signature to the km card", async ({ app, page, platform }) => {
  await darClase(app);
  await firmar(page);
  await expect(page.getByText('Hace 9 días que no se hace foto de auditoría')).toBeVisible();
  await expect(page.getByText('registrada al empezar')).toBeVisible();
  // The arrival has not been touched and equals the departure, so the app asks about 0 km.
  // Choosing "Corregir" must send nothing.
  await boton(page, 'GUARDAR KM').click();
  await responder(page, '¿0 km recorridos?', 'Corregir');
  // Ten below the departure of 84210, so saving is blocked. The next value, 84219, gives the 9 km
  // shown on the card.
  await teclear(page, 'Llegada', 84200);
  await expect(boton(page, 'GUARDAR KM')).toBeDisabled();
  await teclear(page, 'Llegada', 84219);
  await boton(page, 'GUARDAR KM').dblclick();
  await toast(page, 'Lectura guardada: 84.219 km.');

  await expect(page.getByText('Salida 84.210 · Llegada 84.219 · 9 km')).toBeVisible();
  expect(platform.sent('POST', KM).map(({ body }) => body)).toEqual([
    { fuente: 'manual', valor_confirmado: 84219, km_salida: 84210, idempotency_key: expect.any(String) },
  ]);
  // The route is closed by a request of its own that the screen does not wait for, hence the
  // polling.
  await expect.poll(() => platform.sent('POST', RECORRIDO).at(-1)?.body.cerrar).toBe(true);
});

test("a closing that ends with the instructor's signature ends the recording too", async ({
  app,
  page,
  platform,
}) => {
  await darClase(app);
  // Here the platform asks for no km, so the closing never reaches that step and the recording has
  // to end with the signature.
  platform.fault({ path: FIRMA, answer: { status: 200, body: { siguiente_paso: 'completo' } } });
  await firmar(page);
  await toast(page, 'Clase cerrada con las dos firmas.');
  await expect.poll(() => platform.sent('POST', RECORRIDO).at(-1)?.body.cerrar).toBe(true);
});

test("the km that close a class are its vehicle's at once", async ({ app, page }) => {
  await abrirProfesor(app, '/vehiculos');
  const km = boton(page, 'Kilómetros: registrar lectura');
  await expect(km).toContainText('84.210 km');
  // The notification opens the class on top of the vehicles without loading the app again. Going
  // back twice thus returns to the earlier list, which must already show the new km.
  await app.device('push-messages', {
    tap: { id: 'a', data: { tipo: 'clase_estado', claseId: CLASES.faltaKm } },
  });
  await boton(page, /Asistencia firmada/).click();
  await boton(page, 'Continuar').click();
  await teclear(page, 'Llegada', 84250);
  await boton(page, 'GUARDAR KM').click();
  await toast(page, 'Lectura guardada: 84.250 km.');
  await boton(page, 'Volver').first().click();
  await expect(page.getByText('Salida 84.210 · Llegada 84.250 · 40 km')).toBeVisible();
  await boton(page, 'Volver').first().click();
  await expect(km).toContainText('84.250 km');
});

test('km by photo, corrected to a reading below the last', async ({ app, page, platform }) => {
  await abrirProfesor(app, `/clase/${CLASES.faltaKm}`);
  await expect(page.getByText('Falta registrar los kilómetros del vehículo.')).toBeVisible();
  await boton(page, 'Continuar').click();
  // Below the last known 84210, so that the photo's 84118 can be under that reading and still
  // above the departure.
  await teclear(page, 'Salida', 84100);
  await expect(page.getByText('Recorridos: 0 km')).toBeVisible();

  const camara = page.waitForEvent('filechooser');
  await boton(page, 'Leer la llegada con una foto al cuentakilómetros').click();
  await (
    await camara
  ).setFiles({ name: 'km.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(RETRATO, 'base64') });
  await expect(page.getByText('(84.118 km) es MENOR que la última conocida (84.210 km)')).toBeInViewport();
  await teclear(page, 'Llegada', 84113);

  // An answer of 200 with an empty body does not count as saved; the reading must stay on screen
  // to be sent again.
  platform.fault({ method: 'POST', path: KM, answer: { status: 200, body: {} }, times: 1 });
  await boton(page, 'GUARDAR KM').click();
  await toast(page, 'No se pudo guardar. La clase queda pendiente; retómala desde la agenda.');
  await boton(page, 'GUARDAR KM').click();
  await responder(page, 'Lectura menor que la última', 'Confirmar excepción');
  await toast(page, 'Lectura guardada: 84.113 km.');

  // The first request carries the photo, the later ones the values. The last still reports the
  // 84118 that was read, although the user corrected it to 84113.
  const [foto, ...valores] = platform.sent('POST', KM).map(({ body }) => body);
  expect(foto.foto_base64).toBe(RETRATO);
  expect(valores.at(-1)).toMatchObject({
    fuente: 'foto',
    valor_ia: 84118,
    confianza_ia: 0.96,
    excepcion_monotonia: true,
  });
  // Neither started nor recorded: it has no route to close.
  expect(platform.sent('POST', RECORRIDO)).toEqual([]);

  await expect(page.getByText('Cierre incompleto')).toBeHidden();
  // The second look must come from what was kept after the first, so a single request for the
  // photo is expected.
  for (const _vez of [1, 2]) {
    await boton(page, 'Ver foto del cuentakilómetros').click();
    await boton(page, 'Toca para cerrar').click();
  }
  expect(platform.sent('GET', `${KM}/foto`)).toHaveLength(1);
});

test('km that are below the last and do not fit the route are confirmed twice', async ({
  app,
  page,
  platform,
}) => {
  const conRuta = platform.of(recorridos);
  // Lends this class the route of another one; without a route there would be nothing for the km
  // to disagree with.
  conRuta.set(CLASES.faltaKm, conRuta.get(CLASES.firmada)!);
  await abrirProfesor(app, `/cierre/km?claseId=${CLASES.faltaKm}`);
  await teclear(page, 'Salida', 84100);
  await teclear(page, 'Llegada', 84160);
  // The first round gives up at the second question, the second round accepts both.
  for (const respuesta of ['Corregir', 'Confirmar igualmente']) {
    await boton(page, 'GUARDAR KM').click();
    await responder(page, 'Lectura menor que la última', 'Confirmar excepción');
    await expect(page.getByText(/registró ~[\d,]+ km de clase .+ suponen 60 km\./)).toBeVisible();
    await responder(page, 'Los km no cuadran con el recorrido', respuesta);
  }
  await toast(page, 'Lectura guardada: 84.160 km.');
  const permisos = platform
    .sent('POST', KM)
    .map(({ body }) => ['excepcion_monotonia', 'coherencia_avisada'].filter((uno) => body[uno]).length);
  // Permissions carried by each request. The first round sends 0, then 1 for the lower reading,
  // and is then corrected. The second starts again from 0, so correcting forgets what was granted,
  // and goes on to 1 and 2.
  expect(permisos).toEqual([0, 1, 0, 1, 2]);
});

test('a closing is left and taken up again; a late answer leads nowhere', async ({ app, page, platform }) => {
  await abrirProfesor(app, `/asistencia/${CLASES.faltaFirmaProfesor}`);
  await expect(page.getByText('Falta la firma del profesor.')).toBeVisible();
  await boton(page, 'Continuar').click();
  await boton(page, 'No puedo firmar ahora').dblclick();
  await responder(page, 'Cierre incompleto', 'Salir igualmente');

  await boton(page, 'Continuar').click();
  platform.fault({ path: FIRMA, answer: { status: 403 }, times: 1 });
  await firmar(page);
  await toast(page, 'No se pudo guardar la firma. La clase queda pendiente de cierre.');
  // The signature is stored but its answer waits until the user has gone back. When it arrives it
  // may update the attendance screen, but not open the km.
  const silencio = platform.hold('POST', FIRMA);
  await firmar(page);
  await expect(page.getByText('Guardando firma…')).toBeVisible();
  await page.goBack();
  silencio.release();
  await expect(page.getByText('Falta registrar los kilómetros del vehículo.')).toBeVisible();
  await expect(page).toHaveURL(/asistencia/);

  // The km screen has to load its state first; when that fails the user ends up on the attendance
  // screen.
  platform.fault({ path: KM, drop: 'request' });
  await boton(page, 'Continuar').click();
  await toast(page, 'No se pudo cargar el estado.');
  await expect(page).toHaveURL(/asistencia/);
});

test("a no-show's arrival km are made up for from its row, with a tap or a swipe, and from its panel", async ({
  app,
  page,
  platform,
}) => {
  const { fila, arrastrar } = hojasDe(page);
  const { clases } = platform.of(agenda);
  // Leaves the no-show with its arrival km pending before the agenda is read.
  clases.find(({ id }) => id === CLASES.noPresentado)!.cierrePendiente = 'km';
  await abrirProfesor(app, '/agenda');
  await expect(fila('08:45')).toContainText('Cierre incompleto');
  // Kept as functions so that each gesture runs in its own turn, after the previous one has been
  // undone by going back.
  for (const continuar of [() => boton(page, 'Continuar').click(), () => arrastrar(fila('08:45'), 80, 0)]) {
    await continuar();
    await expect(page).toHaveURL(/cierre\/km/);
    await page.goBack();
  }
  await fila('08:45').click();
  await expect(page.getByText('Falta registrar los kilómetros del vehículo.')).toBeVisible();
  await boton(page, 'Continuar').last().click();
  await teclear(page, 'Llegada', 84215);
  await boton(page, 'GUARDAR KM').click();
  await toast(page, 'Lectura guardada: 84.215 km.');
  await expect(page.getByText('Falta registrar los kilómetros del vehículo.')).toBeHidden();
  await expect(page).toHaveURL(/clase\//);
});

test('a class that is known to be signed gets no pad, however old it is and without coverage', async ({
  app,
  page,
  platform,
}) => {
  const vieja = platform
    .of(agenda)
    .clases.find(({ id, identidadId }) => id > 2000 && identidadId === ANDRES)!;
  // A pending signature of the instructor implies that the student's is already there, so the
  // student's pad must not be offered.
  vieja.cierrePendiente = 'firma_profesor';
  await abrirProfesor(app, `/clase/${vieja.id}?fecha=${diaDe(vieja.inicio)}`);
  await expect(boton(page, /Asistencia firmada/)).toBeVisible();
  // Cut after the panel has loaded: from here the app can rely only on what it already knows about
  // the class.
  await app.cutNetwork();
  await boton(page, /Asistencia firmada/).click();
  await expect(page.getByText('Firma registrada en bucket inmutable kovri-lex.')).toBeVisible();
  await expect(page.getByText('Dibuje su firma en el recuadro superior')).toBeHidden();
  await boton(page, 'Continuar').last().click();
  await expect(page).toHaveURL(/firma-profesor/);
});

test('links to a closing that needs nothing, or to no class, end on the agenda', async ({ app, page }) => {
  await abrirProfesor(app, `/cierre/km?claseId=${CLASES.firmada}`);
  await toast(page, 'Los kilómetros ya estaban registrados.');
  await expect(page).toHaveURL(/agenda/);
  // An id of 0 stands for no class, so the link falls back to the agenda as well.
  await app.open('/cierre/firma-profesor?claseId=0');
  await expect(page).toHaveURL(/agenda/);
});
