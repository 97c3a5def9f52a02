/*
 * Plays signing journeys in the browser against a simulated platform that can be cut off, slowed
 * down or made to refuse. Each test opens a pad, signs, and reads the outcome twice: in the toast
 * or alert that the instructor sees, and in the requests that the platform recorded. Faults and
 * cuts have to be in place before the tap whose request they are meant for. Comparing whole
 * request bodies shows whether a repeated signature is the same one or a new one.
 */
import { agenda } from '../../fake-api/areas/agenda';
import { CLASES, SESIONES } from '../../fake-api/areas/agenda/demo';
import { abrirProfesor } from '../support/abrirProfesor';
import { entrar } from '../support/entrar';
import { firmar, trazar } from '../support/firma';
import { boton, toast } from '../support/locators';
import { type App, expect, test } from '../support/test';

const ASISTENCIA = '/mobile/profesor/clases/:id/asistencia';
const FIRMA_SESION = '/mobile/profesor/sesiones/:id/firma';
const FIRMA_ALUMNO = '/mobile/profesor/sesiones/:id/firma-alumno';
const DE_LUCIA = `/asistencia/${CLASES.enCurso}?alumnoNombre=Luc%C3%ADa`;
const CURSO_A = `/sesion-firma/${SESIONES.futura}?cursoNombre=Curso%20A&cursoTipoId=13&fecha=2026-03-12&firmada=0`;
/**
 * Wording for a signed lesson. A course session is queued with a shorter sentence, so the last
 * test spells out its own.
 */
const EN_COLA = 'Sin conexión — la firma se enviará automáticamente al recuperar red';

async function abrir(app: App, ruta: string) {
  await abrirProfesor(app, ruta);
  // Waits for the hint under the pad, so that no stroke is drawn before there is something to draw
  // on.
  await expect(app.page.getByText('Dibuje su firma en el recuadro superior')).toBeVisible();
}

test('a signature without coverage survives a restart, and only the last one arrives, once', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, DE_LUCIA);
  await app.cutNetwork();
  await firmar(page);
  await toast(page, EN_COLA);
  await expect(page).toHaveURL(/agenda/);

  // The second takes the place of the first, and therefore stays although the platform answers it.
  await app.open(DE_LUCIA);
  await expect(page.getByText('Firma de Lucía')).toBeVisible();
  await page.clock.fastForward(60_000);
  // This is an answer, not silence: a signature with nothing queued before it would be reported as
  // failed and dropped on a 503.
  platform.fault({ path: ASISTENCIA, answer: { status: 503 } });
  platform.reach(true);
  await firmar(page);
  await toast(page, EN_COLA);
  // Takes the latest request, because the queued first signature may have gone out too once the
  // platform was within reach.
  const segunda = platform.sent('POST', ASISTENCIA).at(-1)!.body;

  await app.cutNetwork();
  platform.heal();
  await app.open('/agenda');
  await expect(page.getByRole('tablist')).toBeVisible();
  await app.cutNetwork();
  await page.clock.fastForward(5_000);
  // A connection is enough, whatever the phone believes of the internet behind it.
  platform.reach(true);
  await app.device('network', { connected: true, reachable: false });
  await toast(page, 'Firma pendiente enviada ✓');
  // Refused tries are recorded as well, so only those with status 200 count as delivered. The list
  // must hold exactly the second body: a delivered first signature or a second delivery would make
  // it longer.
  const aceptadas = platform.sent('POST', ASISTENCIA).filter(({ status }) => status === 200);
  expect(aceptadas.map(({ body }) => body)).toEqual([segunda]);
});

test('a signature whose answer is lost goes again under its key, and its warning is told', async ({
  app,
  page,
  platform,
}) => {
  const { clases } = platform.of(agenda);
  const clase = clases.find(({ id }) => id === CLASES.enCurso)!;
  // Without an enrolment the signature is accepted but the balance cannot be updated, which is
  // what the warning further down reports.
  clase.matriculaId = null;
  // The platform handles the request and only its answer gets lost, so the phone cannot tell this
  // from a signature that never arrived.
  platform.fault({ path: ASISTENCIA, drop: 'answer', times: 1 });
  await abrir(app, DE_LUCIA);
  await firmar(page);
  await toast(page, EN_COLA);
  await page.clock.fastForward(5_000);
  await toast(page, 'Firma guardada, pero el saldo no se actualizó. Revisa la matrícula.');
  // Exactly two requests with equal bodies pass: no repeat leaves the rest empty, and a repeat
  // with a new key would differ from the first.
  const [primera, ...demas] = platform.sent('POST', ASISTENCIA).map(({ body }) => body);
  expect(demas).toEqual([primera]);
});

test('a first try that the platform answers is told and not kept; a queued one that it refuses is named', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: '/mobile/profesor/agenda', answer: { status: 500 } });
  platform.fault({ path: ASISTENCIA, answer: { status: 503, body: { error: 'DB_CAIDA' } }, times: 1 });
  await abrir(app, DE_LUCIA);
  await firmar(page);
  await toast(page, 'No se pudo guardar la firma. Comprueba la conexión e inténtalo de nuevo.');
  // Gives a wrongly kept signature time to go out again; it would show up as an extra status in
  // the list at the end.
  await page.clock.fastForward(20_000);

  await app.cutNetwork();
  await firmar(page);
  await toast(page, EN_COLA);
  // The class changes on the platform while the signature is waiting, so the refusal comes only
  // when the queue is sent.
  platform.of(agenda).clases.find(({ id }) => id === CLASES.enCurso)!.estado = 'cancelada';
  await app.restoreNetwork();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // It is the only word of that signature: a tap beside it does not take it away.
  await page.mouse.click(5, 5);
  await expect(page.getByRole('alertdialog')).toContainText(
    /Firma de Lucía \(10\/03 10:0\d\): La clase está cancelada\./,
  );
  // Tries that got no status are left out: flatMap flattens the empty array to nothing. What
  // remains is the 503 of the first signature and the 409 of the queued one.
  expect(platform.sent('POST', ASISTENCIA).flatMap(({ status }) => status || [])).toEqual([503, 409]);
});

test('an earlier signature that goes out along with a refused one does not pass for it', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, DE_LUCIA);
  await app.cutNetwork();
  await firmar(page);
  await toast(page, EN_COLA);
  // Without the agenda, the pad shows for a class that is signed already.
  platform.fault({ path: '/mobile/profesor/agenda', answer: { status: 500 } });
  // Holding the answers keeps both signatures under way together, the queued one and the one just
  // drawn, so that their results could be mixed up.
  const silencio = platform.hold('POST', ASISTENCIA);
  platform.reach(true);
  await app.open(`/asistencia/${CLASES.firmada}`);
  await firmar(page);
  await expect(page.getByText('Guardando asistencia…')).toBeVisible();
  silencio.release();
  await toast(page, 'La clase ya está firmada.');
  // The queued signature did succeed, but its good news beside the refusal would read as if the
  // second class had been signed.
  await expect(page.getByText('Firma pendiente enviada ✓')).toBeHidden();
  expect(platform.sent('POST', ASISTENCIA).flatMap(({ status }) => status || [])).toEqual([200, 409]);
});

// Each row gives who signs in, the toast expected and the statuses recorded. The same instructor
// gets the signature sent after the 401; under another account it is discarded, so the 401 stays
// the only request.
for (const [quien, aviso, respuestas] of [
  ['profesor', 'Firma pendiente enviada ✓', [401, 200]],
  ['varios', 'Se descartó una firma pendiente de otra cuenta de este dispositivo', [401]],
] as const)
  test(`a signature outlives a lapsed session, until ${quien} signs in`, async ({ app, page, platform }) => {
    await abrir(app, DE_LUCIA);
    platform.fault({ path: ASISTENCIA, answer: { status: 401 }, times: 1 });
    // A refused refresh ends the session; if it succeeded, the 401 could be repaired without
    // anyone signing in. Both faults act once, so the later sign-in works normally.
    platform.fault({ path: '/mobile/auth/refresh', answer: { status: 403 }, times: 1 });
    await firmar(page);
    await entrar(page, `${quien}@kovri.test`);
    if (quien === 'varios') await boton(page, /Profesora de teórica/).click();
    await toast(page, aviso);
    expect(platform.sent('POST', ASISTENCIA).map(({ status }) => status)).toEqual(respuestas);
  });

test('a signature that is neither sent nor saved stays on the pad, and goes again under its key', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, DE_LUCIA);
  // Makes saving fail from here on. The replacement lives in the loaded page, so a reload before
  // the second tap would undo it.
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('full');
    };
  });
  platform.fault({ path: ASISTENCIA, drop: 'answer', times: 1 });
  await firmar(page);
  await toast(page, 'No se pudo guardar en el teléfono. Inténtalo de nuevo.');
  // Confirms without drawing again, which works only if the strokes are still on the pad.
  await boton(page, 'Firmar y Confirmar').click();
  await expect(page).toHaveURL(/firma-profesor/);
  const [primera, ...demas] = platform.sent('POST', ASISTENCIA).map(({ body }) => body);
  expect(demas).toEqual([primera]);
});

test('in a course-A session each student signs on a fresh pad, and then the instructor', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, CURSO_A);
  await expect(page.getByText('Alumnos · 0/3 firmados')).toBeVisible();
  // Draws for the last student without confirming, then moves to the first. The disabled confirm
  // button shows that the strokes did not come along to the other name.
  await boton(page, 'Firmar').last().click();
  await trazar(page);
  await expect(boton(page, 'Firmar y Confirmar')).toBeEnabled();
  await boton(page, 'Firmar').first().click();
  await expect(page.getByText('Hugo Navarro Peña: firma aquí para confirmar')).toBeVisible();
  await expect(boton(page, 'Firmar y Confirmar')).toBeDisabled();
  await firmar(page);
  await toast(page, 'Firma de Hugo guardada ✓');

  // A 403 is final for this try: the student stays selected and has to sign again, so the count
  // does not move.
  platform.fault({ path: FIRMA_ALUMNO, answer: { status: 403 }, times: 1 });
  await boton(page, 'Firmar').first().click();
  await firmar(page);
  await toast(page, 'No se pudo registrar la firma del alumno');
  await expect(boton(page, 'Firmando…')).toBeVisible();
  // Unlike the first try for a lesson, a student's signature answered with 503 is kept for later
  // and already counts as signed, hence 2 of 3.
  platform.fault({ path: FIRMA_ALUMNO, answer: { status: 503 }, times: 1 });
  await firmar(page);
  await toast(page, 'Firma guardada — se reintentará automáticamente');
  await expect(page.getByText('Alumnos · 2/3 firmados')).toBeVisible();

  await expect(page.getByText('Profesor: firma para certificar la impartición de la sesión.')).toBeVisible();
  await firmar(page);
  await toast(page, 'Sesión firmada ✓');
  await expect(page).toHaveURL(/agenda/);
  // Tells the whole story in order: Hugo accepted at once, the second student refused, then put
  // off, then accepted on the automatic retry. The third student never signs, and the instructor
  // can still close the session.
  expect(
    platform.sent('POST', FIRMA_ALUMNO).map(({ body, status }) => `${body.inscripcionId} ${status}`),
  ).toEqual(['9101 200', '9102 403', '9102 503', '9102 200']);
  expect(platform.sent('POST', FIRMA_SESION)).toHaveLength(1);
});

test('a queued session that another instructor has signed meanwhile is told', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, `/sesion-firma/${SESIONES.firmable}?cursoNombre=CAP&cursoTipoId=2`);
  await app.cutNetwork();
  await firmar(page);
  await toast(page, 'Sin conexión — la firma se enviará al recuperar red');
  platform.fault({ path: FIRMA_SESION, answer: { status: 409, body: { error: 'ya_impartida_por_otro' } } });
  await app.restoreNetwork();
  // The name in the alert comes from the course name in the address, as the queued signature is
  // all that is left to identify the session.
  await expect(page.getByRole('alertdialog')).toContainText(
    /Firma de CAP \(.+\): Una sesión pendiente la había firmado otro profesor — tu firma no se registró/,
  );
});
