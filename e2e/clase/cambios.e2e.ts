/*
 * Exercises the changes an instructor can make to a class: new time, copy, vehicle, pickup place,
 * confirmation, no-show and cancellation. The tests work the panel and its sheets through the
 * locators of `panelDe` and `hojasDe`, while the fake platform holds the agenda they read. Many of
 * them delay, drop or refuse a request to see that the screen neither loses the change nor moves
 * the user afterwards. The bodies recorded by `platform.sent` then show what was sent, and how
 * often. Changes to the fake's classes are made before the app reads them.
 */
import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { hojasDe } from '../agenda/hojas';
import { instante, masDias } from '../../fake-api/madrid';
import { expect, NOW, TABLET, test } from '../support/test';
import { CLASE, panelDe, PROFESOR } from './panel';

/**
 * The class screens take their class from this agenda request, so a fault on it also decides
 * whether a single class can be found.
 */
const AGENDA = '/mobile/profesor/agenda';

test.describe('in the Canary Islands', () => {
  // The device runs one hour behind the school. The panel and the picker show 10:15, while the
  // request must carry the school's 11:15.
  test.use({ timezoneId: 'Atlantic/Canary' });

  test('a class is re-dated through both confirmations, on the school’s clock', async ({
    app,
    page,
    platform,
  }) => {
    const { boton, enHoja, enDialogo, texto } = panelDe(page);
    const elegir = (name: string) => page.getByRole('radio', { name, exact: true }).click();
    await app.prepare(PROFESOR);
    await app.open(`/clase/${CLASES.liberada}`);
    await boton('12:00 – 12:45').click();
    // An hour that is already past on the test's clock. The platform refuses it, and the sheet
    // stays open for another choice.
    await elegir('07');
    await enHoja('Guardar').click();
    await expect(texto('La clase ya ha pasado')).toBeVisible();

    await elegir('10');
    await elegir(':15');
    await elegir('60 min');
    await elegir('Examen');
    // The second tap of the double click must send nothing; a repeated request would show up in
    // the list compared below.
    await enHoja('Guardar').dblclick();
    await expect(texto('No le quedan clases')).toBeVisible();
    await enDialogo('Guardar igualmente').click();
    await expect(texto('Ya tienes clase a esa hora')).toBeVisible();
    await enDialogo('Guardar igualmente').click();
    await expect(texto('Clase actualizada.')).toBeVisible();
    await expect(boton('10:15 – 11:15')).toBeVisible();

    const cambio = {
      fecha_destino: '2026-03-10',
      hora_destino: 11,
      minuto_destino: 15,
      duracion_min: 60,
      tipo_clase: 'Examen Circulación',
    };
    // Drops the first body, the refused attempt at 07. The other three are one change sent again
    // with one more permission each time: none, then no balance, then no balance and conflict. A
    // confirmation already given has to be kept when the next one is asked.
    const [, ...enviados] = platform.sent('POST', `${CLASE}/reprogramar`).map(({ body }) => body);
    expect(enviados).toEqual([
      cambio,
      { ...cambio, confirmar_sin_saldo: true },
      { ...cambio, confirmar_sin_saldo: true, confirmar_conflicto: true },
    ]);
  });
});

test('a no-show ends the recording, leads to the arrival km, and is undone', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja } = panelDe(page);
  const { aviso } = hojasDe(page);
  // With no classes left, the no-show puts the student in debt, and undoing it must bring the
  // balance back to 0.
  platform.of(agenda).alumnos[0]!.matriculas[0]!.saldo = 0;
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.enCurso}`);
  await boton('Empezar clase').click();
  await page.getByText('Última lectura registrada').click();
  await enHoja('Empezar').click();
  await aviso('Clase empezada. Grabando recorrido.');
  await expect(boton('Detener grabación del recorrido')).toBeVisible();

  await boton('Marcar no presentado').click();
  await page.getByPlaceholder('Motivo (opcional)').fill(' No contesta ');
  // Refused once: the sheet has to stay open with its reason, so that the second "Confirmar" can
  // send it again. That second body is the one checked below, with the spaces around the reason
  // trimmed.
  platform.fault({ path: `${CLASE}/no-show`, times: 1, answer: { status: 422 } });
  await enHoja('Confirmar').click();
  await aviso('No se pudo resolver la matrícula del alumno');
  await enHoja('Confirmar').click();
  await aviso('El alumno se queda en deuda');
  await expect(page).toHaveURL(new RegExp(`/cierre/km\\?claseId=${CLASES.enCurso}`));
  expect(platform.sent('POST', `${CLASE}/no-show`)[1]!.body).toEqual({ motivo: 'No contesta' });

  await page.goBack();
  const deshacer = boton('Deshacer "No presentado"');
  // Even when undoing is refused, the recording stays ended; the no-show closed it and nothing
  // here starts it again.
  platform.fault({ path: `${CLASE}/no-show/revertir`, times: 1, answer: { status: 403 } });
  await deshacer.click();
  await aviso('Fuera de plazo para deshacer (requiere permiso)');
  await expect(boton('Detener grabación del recorrido')).toBeHidden();
  await deshacer.click();
  await aviso('Saldo restante: 0');
  await expect(boton('Firmar asistencia')).toBeVisible();
});

test('a no-show whose answer is lost ends the recording and leads to the arrival km all the same', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja } = panelDe(page);
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.enCurso}`);
  await boton('Empezar clase').click();
  await page.getByText('Última lectura registrada').click();
  await enHoja('Empezar').click();
  await expect(boton('Detener grabación del recorrido')).toBeVisible();
  await boton('Marcar no presentado').click();
  // Without `times` the fault lasts, so a repeated request would lose its answer as well. The
  // no-show is stored all the same, which the undo button proves after going back.
  platform.fault({ path: `${CLASE}/no-show`, drop: 'answer' });
  await enHoja('Confirmar').click();
  await hojasDe(page).aviso('Marcado como no presentado');
  await expect(page).toHaveURL(/cierre\/km/);
  await page.goBack();
  await expect(boton('Deshacer "No presentado"')).toBeVisible();
  await expect(boton('Detener grabación del recorrido')).toBeHidden();
});

test('a no-show that is answered after its class was left opens no km', async ({ app, page, platform }) => {
  const { boton, enHoja } = panelDe(page);
  await app.prepare(PROFESOR);
  await app.open('/agenda');
  await hojasDe(page).fila('09:45').click();
  await boton('Marcar no presentado').click();
  // The answer waits until the sheet is closed and the agenda is open again. Its message may still
  // appear, but the usual jump to the arrival km must not follow.
  const linea = platform.hold('POST', `${CLASE}/no-show`);
  await enHoja('Confirmar').click();
  await enHoja('Cerrar').click();
  await boton('Volver').click();
  await expect(page).toHaveURL(/agenda/);
  linea.release();
  await hojasDe(page).aviso('Marcado como no presentado');
  await expect(page).toHaveURL(/agenda/);
});

test('beside the agenda: confirming, the pickup place, another vehicle, and a cancellation', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja, texto } = panelDe(page);
  const abrir = (alumno: string) => page.getByText(alumno).first().click();
  const motivo = page.getByLabel('Motivo de cancelación');
  await page.setViewportSize(TABLET);
  await app.prepare(PROFESOR);
  await app.open('/agenda');

  await abrir('Daniel Ferrer Blanco');
  // Two quick taps have to end in a single confirmation, which is counted below.
  await boton('Confirmar clase').dblclick();
  await expect(texto('La clase ha sido confirmada')).toBeVisible();
  await boton(/Añadir punto de recogida/).click();
  await page.getByLabel('Punto de recogida').fill(' Estación de tren ');
  await enHoja('Guardar').click();
  await expect(boton(/Estación de tren/)).toBeVisible();
  expect(platform.sent('POST', `${CLASE}/confirmar`)).toHaveLength(1);

  const clio = page.getByRole('radio', { name: '7350 LRT' });
  await boton(/^Vehículo 4821 KLM/).click();
  await clio.click();
  await expect(texto('Ese vehículo está ocupado a esa hora.')).toBeVisible();
  await page.getByRole('radio', { name: '4821 KLM' }).click();
  await boton('Cancelar clase').click();
  // Typed and abandoned in Daniel's class. The field must be empty when Hugo's cancellation is
  // opened in the same panel.
  await motivo.fill('De otro alumno');
  await enHoja('Cerrar').click();

  await abrir('Hugo Prieto Lara');
  // Frees vehicle 302 in the fake's classes, so that the choice refused for the previous class is
  // accepted for this one.
  platform.of(agenda).clases.forEach((clase) => clase.vehiculoId === 302 && (clase.vehiculoId = null));
  await boton(/^Vehículo 4821 KLM/).click();
  await clio.click();
  await expect(texto('Vehículo cambiado a 7350 LRT.')).toBeVisible();
  // Index 0 is the refused attempt in the previous class, so picking that class's own vehicle
  // again sent nothing. The hour travels with the vehicle even though it was not touched.
  expect(platform.sent('POST', `${CLASE}/reprogramar`)[1]!.body).toMatchObject({
    hora_destino: 11,
    vehiculo_id: 302,
  });

  await boton('Cancelar clase').click();
  await expect(motivo).toHaveValue('');
  // Four characters as typed but two once trimmed, which is below the minimum of three.
  await motivo.fill(' no ');
  await enHoja('Cancelar').click();
  await expect(texto('Introduce al menos 3 caracteres')).toBeVisible();
  await motivo.fill(' Avería ');
  await expect(page.getByRole('checkbox', { name: /su clase de las 17:00/ })).toBeChecked();
  await expect(texto('No se le enviará nada')).toBeHidden();
  await page.getByRole('checkbox', { name: 'Avisar al alumno por WhatsApp' }).click();
  await enHoja('Cancelar').click();
  await expect(page.getByText('avisado por WhatsApp. Recordatorio de las 17:00 enviado.')).toBeVisible();
  await expect(page.getByText('Toca una clase de la agenda')).toBeVisible();
  // Comparing the whole list also shows that the reason that was too short never left the phone.
  // The reminder was ticked beforehand, while the WhatsApp notice needed a tap.
  expect(platform.sent('POST', `${CLASE}/cancelar`).map(({ body }) => body)).toEqual([
    { motivo: 'Avería', avisar_whatsapp: true, recordatorioClaseId: CLASES.siguiente },
  ]);
});

test('while the class cannot be read again after a change, its vehicle cannot send the old hour', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja } = panelDe(page);
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.siguiente}`);
  await boton('17:00 – 17:45').click();
  await page.getByRole('radio', { name: '19', exact: true }).click();
  // Set before saving, so the new hour is stored but the agenda cannot be read after it. The panel
  // still knows 17:00, and since a change of vehicle also sends the hour, choosing one now would
  // move the class back from 19:00.
  platform.fault({ path: AGENDA, answer: { status: 403 } });
  await enHoja('Guardar').click();
  await boton(/^Vehículo/).click();
  const clio = page.getByRole('radio', { name: '7350 LRT' });
  await expect(enHoja('Reintentar')).toBeVisible();
  await expect(clio).toBeDisabled();

  // Once the agenda is read again the choice is enabled, and the vehicle changes without undoing
  // the new hour.
  platform.heal();
  await enHoja('Reintentar').click();
  await clio.click();
  await expect(boton(/^Vehículo 7350 LRT/)).toBeVisible();
  await expect(boton('19:00 – 19:45')).toBeVisible();
});

for (const perdida of [false, true])
  test(`a class that is moved far ahead stays in sight${perdida ? ', also when the answer is lost' : ''}`, async ({
    app,
    page,
    platform,
  }) => {
    const { boton, enHoja } = panelDe(page);
    await app.prepare(PROFESOR);
    await app.open(`/clase/${CLASES.siguiente}?fecha=2026-03-10`);
    await boton('17:00 – 17:45').click();
    // Two steps go from March to May. The class lands on 12 May, 63 days after the day it was
    // opened with, and the panel has to follow it there.
    await boton('Mes siguiente').click();
    await boton('Mes siguiente').click();
    await boton('martes, 12 de mayo de 2026').click();
    // The move is stored but the app is not told so. The panel must reach the new day without the
    // help of the answer.
    if (perdida) platform.fault({ path: `${CLASE}/reprogramar`, drop: 'answer' });
    await enHoja('Guardar').click();
    await expect(page.getByText('Martes, 12 de mayo')).toBeAttached();
    await expect(page).toHaveURL(/clase\//);
  });

// Five weeks either way from 10 March gives 3 February and 14 April, days well apart from the one
// the class is copied to.
for (const [cual, dias] of [
  ['an old class', -35],
  ['a class that is weeks ahead', 35],
] as const)
  test(`${cual} is copied among the classes of today`, async ({ app, page, platform }) => {
    const { boton, enHoja } = panelDe(page);
    const { opcion } = hojasDe(page);
    const clase = platform.of(agenda).clases.find(({ id }) => id === CLASES.siguiente)!;
    const dia = masDias('2026-03-10', dias);
    // Changes the fake's own class in place before the app opens, so the agenda serves it on the
    // other day.
    Object.assign(clase, { inicio: instante(dia, '12:00'), fin: instante(dia, '12:45') });
    await app.prepare(PROFESOR);
    await app.open(`/clase/${CLASES.siguiente}?fecha=${dia}`);
    await boton('Copiar a otro día').click();
    await enHoja('Hoy').click();
    // The free and busy hours must be those of today, even though the class being copied was
    // opened from a distant day.
    await expect(opcion('12:00 ocupado: Daniel Ferrer Blanco')).toBeDisabled();
    await opcion('Elegir 15:00').click();
    await enHoja('Copiar a mar, 10 mar · 15:00').click();
    await expect(page.getByRole('dialog')).toBeHidden();
    expect(platform.sent('POST', `${CLASE}/copiar`)).toMatchObject([
      { body: { fecha_destino: '2026-03-10' } },
    ]);
  });

test('a failed load is no missing class; one that is missing leads to its day', async ({
  app,
  page,
  platform,
}) => {
  const { boton, texto } = panelDe(page);
  await app.prepare(PROFESOR);
  platform.fault({ path: AGENDA, answer: { status: 403 } });
  // The date is not written as year-month-day, so it gives no day to go to and the message stays.
  // The same missing class with 2026-03-12 leads to the agenda of that day.
  await app.open('/clase/999?fecha=12/03/2026');
  await expect(boton('Reintentar')).toBeVisible();
  platform.heal();
  await boton('Reintentar').click();
  await expect(texto('Clase no encontrada o fuera del rango cargado')).toBeVisible();

  await app.open('/clase/999?fecha=2026-03-12');
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-12&t=\d+/);
});

test('a class that is gone stays gone while the agenda is read again, until an answer holds it', async ({
  app,
  page,
  platform,
}) => {
  const { boton, texto } = panelDe(page);
  const noEsta = texto('Clase no encontrada o fuera del rango cargado');
  // Minutes count from the fixed start of the test, not from the previous return, so the calls
  // need growing values: 1, then 2.
  const volverEn = (minutos: number) => app.takeUpAt(new Date(NOW.getTime() + minutos * 60_000));
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.siguiente}`);
  await expect(boton('Copiar a otro día')).toBeVisible();
  // A successful answer without classes, unlike a failed one, does mean that the class is gone.
  platform.fault({ path: AGENDA, answer: { status: 200, body: { clases: [] } } });
  await volverEn(1);
  await expect(noEsta).toBeVisible();
  platform.heal();
  const linea = platform.hold('GET', AGENDA);
  // Waiting for the request and returning to the app start together, so the request cannot slip
  // by. While it is held, the old copy of the class must not come back.
  await Promise.all([page.waitForRequest(/profesor\/agenda/), volverEn(2)]);
  await expect(noEsta).toBeVisible();
  linea.release();
  await expect(boton('Copiar a otro día')).toBeVisible();
});

test('the notification of a class that is gone leads to its day in the one tab bar', async ({
  app,
  page,
}) => {
  // No class has this id, so just the date can be used; of its full timestamp the day 2026-03-12
  // is kept.
  const tap = { id: 'a', data: { tipo: 'clase_estado', claseId: 999, fecha: '2026-03-12T10:00:00+01:00' } };
  await app.prepare({ ...PROFESOR, device: { 'push-messages': { tap } } });
  await app.open();
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-12/);
  await expect(page.getByRole('tab', { name: 'Agenda' })).toHaveAttribute('aria-selected', 'true');
  // Counts hidden tabs too: a second tab bar left underneath would make it 2 without being seen.
  await expect(page.getByRole('tab', { name: 'Resumen', includeHidden: true })).toHaveCount(1);
});

test('a class opened by its day is copied, and an answer that comes after leaving takes no other screen away', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja, texto } = panelDe(page);
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.siguiente}?fecha=2026-03-14`);
  await boton('Copiar a otro día').click();
  await expect(page.getByRole('dialog').getByText('14', { exact: true })).toBeVisible();
  // The copy sheet starts from the day in the link, so the 14th is on offer and today is out of
  // sight.
  await expect(texto('HOY')).toBeHidden();
  await page.getByRole('dialog').getByText('14', { exact: true }).click();
  await enHoja(/^Copiar/).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(platform.sent('POST', `${CLASE}/copiar`)).toMatchObject([{ body: { fecha_destino: '2026-03-14' } }]);

  let responder = () => {};
  // The promise runs its function at once, so `responder` already holds the real `resolve` when
  // the route is set. Until it is called, the cancellation does not even reach the platform.
  const respuesta = new Promise<void>((resolve) => (responder = resolve));
  await page.route('**/cancelar', (route) => respuesta.then(() => route.continue()));
  await boton('Cancelar clase').click();
  await page.getByLabel('Motivo de cancelación').fill('Lluvia');
  await enHoja('Cancelar').click();
  await enHoja('Cerrar').click();
  await boton(/^Alumno Hugo/).click();
  await expect(page).toHaveURL(/\/alumno\/502/);
  responder();
  await expect(texto('La clase ha sido cancelada.')).toBeVisible();
  // Runs the page's timers for a second, so that a delayed jump would have happened before the
  // address is checked again.
  await page.clock.runFor(1000);
  await expect(page).toHaveURL(/\/alumno\/502/);
  expect(platform.sent('POST', `${CLASE}/cancelar`)).toHaveLength(1);
});

test('a class of which the platform says next to nothing', async ({ app, page, platform }) => {
  const { boton, texto } = panelDe(page);
  // The id comes as text and the student list as null; the panel must find the class and show its
  // fallback texts instead of failing.
  platform.fault({ path: AGENDA, answer: { status: 200, body: { clases: [{ id: '7', alumnos: null }] } } });
  await app.prepare(PROFESOR);
  await app.open('/clase/7');
  await expect(texto('Sin asignar')).toBeVisible();
  await expect(texto('Sin vehículo')).toBeVisible();
  await boton('Firmar asistencia').click();
  await expect(texto('Esta clase no tiene alumno asignado')).toBeVisible();
});

test('two taps on "Firmar" open one screen', async ({ app, page }) => {
  await app.prepare(PROFESOR);
  await app.open(`/clase/${CLASES.enCurso}`);
  await panelDe(page)
    .boton('Firmar asistencia')
    .evaluate(async (firmar: HTMLElement) => {
      // The taps are one frame apart, inside the page, so the second falls while the first is
      // still opening the screen. Had two screens been opened, a single step back would still show
      // the attendance.
      firmar.click();
      await new Promise(requestAnimationFrame);
      firmar.click();
    });
  await expect(page).toHaveURL(/\/asistencia\//);
  await page.goBack();
  await expect(page).toHaveURL(/\/clase\//);
});
