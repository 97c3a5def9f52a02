/*
 * Follows one student around the parts of the app that surround her lessons: progress and league,
 * access to the student area, and her personal data. Her record in the fake platform is live, so a
 * test changes it directly to decide what the next request will answer, and reads it again to see
 * what was stored. Several tests hold, drop or refuse a request to check that the screen neither
 * loses what was typed nor acts on a late answer. Where she lands is judged by the address as well
 * as by the text.
 */
import { aula } from '../../../fake-api/areas/aula';
import { ALUMNA, lucia } from '../../support/alumna';
import { boton, responder } from '../../support/locators';
import { expect, test } from '../../support/test';

test('a student sees the day, joins the league and leaves it', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open();
  await page.getByRole('tab', { name: 'Tab Pumo: tu progreso' }).click();
  // The figures belong together: 20 of 200 leaves 180 for the next level.
  await expect(page.getByText('20/200 XP · faltan 180 para el nivel 5')).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Meta de hoy' })).toHaveAttribute('aria-valuenow', '70');

  const unirme = boton(page, 'Unirme a la liga');
  await page.getByLabel('Tu apodo').fill(' Li ');
  // Spaces around the nickname do not count: " Li " has four characters but two letters, and that
  // is too short. " Curva " passes and is sent as "Curva".
  await expect(unirme).toBeDisabled();
  await page.getByLabel('Tu apodo').fill(' Curva ');
  platform.fault({ method: 'PATCH', path: '/aula/gamificacion/perfil', times: 1, drop: 'request' });
  await unirme.click();
  await expect(page.getByText('No se pudo guardar. Inténtalo de nuevo.')).toBeVisible();
  await unirme.dblclick();
  await expect(page.getByText('Estás en el puesto #6 como Curva')).toBeVisible();
  await expect(page.getByText('Ceda')).toBeVisible();
  await expect(page.getByText('Segunda y gas')).toBeHidden();

  await boton(page, 'Salir de la liga').click();
  await expect(unirme).toBeVisible();
  // The first entry is the request that was dropped and the second its repetition, so the double
  // click joined once. Leaving sends the choice alone, without a nickname.
  expect(platform.sent('PATCH', '/aula/gamificacion/perfil').map(({ body }) => body)).toEqual([
    { apodo: 'Curva', liga_opt_in: true },
    { apodo: 'Curva', liga_opt_in: true },
    { liga_opt_in: false },
  ]);
});

test('a refused student token is renewed before the progress is asked for again', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open();
  await page.getByRole('tab', { name: 'Tab Aprende' }).waitFor();
  // The tokens may be expired only after the access request has gone out; expiring them earlier
  // would leave nothing for the next request to be refused with.
  await expect.poll(() => platform.sent('GET', '/mobile/aula/acceso').length).toBe(1);
  platform.of(aula).caducarTokens();
  await page.getByRole('tab', { name: 'Tab Pumo: tu progreso' }).click();
  // The refusal is shown first, and the retry is what has to succeed with a new token.
  await expect(page.getByText('No se pudo cargar tu progreso.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Nivel 4')).toBeVisible();
});

test('a student under review is let in once the centre has decided', async ({ app, page, platform }) => {
  // This is the platform's own record and not a copy, so the changes further down alter what the
  // next request is told.
  const acceso = lucia(platform).acceso!;
  // What was wrong with an earlier request says nothing about this one.
  Object.assign(acceso, { estado: 'pendiente', motivo: 'Faltaba el DNI.' });
  await app.prepare(ALUMNA);
  // The link leaves the tabs below the screen that she waits on.
  await app.open('/preparacion');
  await expect(page.getByText('¡Ya casi estás!')).toBeVisible();
  await expect(boton(page, 'Tu cuenta')).toBeVisible();

  // Imitates coming back to the app, which makes the waiting screen ask again. The record has to
  // be changed before this is called. The void keeps the evaluation from returning the result of
  // the dispatch.
  const back = () => page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));
  Object.assign(acceso, { estado: 'rechazada', motivo: 'La foto del DNI está borrosa.' });
  await back();
  await expect(page.getByText('La foto del DNI está borrosa.')).toBeVisible();
  await expect(boton(page, 'Volver a enviar')).toBeVisible();

  acceso.estado = 'activa';
  await back();
  await expect(page).toHaveURL(/\/aprende$/);
  await expect(page.getByRole('tab', { name: 'Practicar' })).toBeVisible();
  // Hidden elements are counted too: a second set of tabs stacked underneath would make this two.
  await expect(page.getByRole('tab', { name: 'Practicar', includeHidden: true })).toHaveCount(1);
});

test('a refusal without a reason is still a refusal', async ({ app, page, platform }) => {
  lucia(platform).acceso!.estado = 'rechazada';
  await app.prepare(ALUMNA);
  await app.open();
  await expect(page.getByText('No hemos podido validar tu solicitud')).toBeVisible();
  // With no reason to give, its heading is left out as well, instead of standing over nothing.
  await expect(page.getByText('Motivo', { exact: true })).toBeHidden();
});

test('whoever has no enrolment is led to the registration', async ({ app, page, platform }) => {
  // No access record at all is a different case from a pending or refused one: there is nothing to
  // wait for, so she is sent to register, with her account still within reach.
  lucia(platform).acceso = null;
  await app.prepare(ALUMNA);
  await app.open();
  await expect(page).toHaveURL(/\/registro$/);
  await boton(page, 'Tu cuenta').click();
  await expect(boton(page, 'Cerrar sesión')).toBeVisible();
});

test('another edition does not open the student area', async ({ app, page }) => {
  await app.prepare({ ...ALUMNA, edition: 'pumo-pro' });
  await app.open('/perfil');
  await expect(page).toHaveURL(/\/wrong-app$/);
});

test('personal data: what is missing is named, what is refused stays in the form', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/completar-datos');
  // The form shows day, month and year, while the platform stores 2005-04-17. The check at the end
  // makes sure that the way back gives the same day.
  await expect(page.getByLabel('Fecha de nacimiento')).toHaveValue('17/04/2005');
  const guardar = boton(page, 'Guardar y registrarme');
  const dialogo = page.getByRole('alertdialog');

  // A telephone made of spaces counts as missing and is named in the alert.
  await page.getByLabel('Teléfono').fill('  ');
  await guardar.click();
  await expect(dialogo).toContainText('Para registrarte completa: Teléfono.');
  await dialogo.getByRole('button').click();

  await page.getByLabel('Teléfono').fill('600 111 333');
  // The letter of a DNI is fixed by its number modulo 23. For 12345678 the remainder is 14, which
  // gives Z, so A is refused here and Z is accepted below.
  await page.getByLabel('DNI / NIE').fill('12345678A');
  await guardar.click();
  await expect(dialogo).toContainText('El DNI/NIE no es válido.');
  await dialogo.getByRole('button').click();

  await page.getByLabel('DNI / NIE').fill('12345678Z');
  await guardar.click();
  await expect(dialogo).toContainText('Datos guardados');
  await boton(dialogo, 'OK').click();
  await expect(page).toHaveURL(/\/aprende$/);
  expect(lucia(platform).persona).toMatchObject({ telefono: '600 111 333', fecha_nacimiento: '2005-04-17' });
});

test('personal data that could not be read keep their birth date', async ({ app, page, platform }) => {
  // The fault has no limit, so the profile stays unreadable for the whole test. The form gets her
  // surname all the same, and saving must not overwrite the birth date that it could not read.
  platform.fault({ method: 'GET', path: '/mobile/aula/mi-perfil', answer: { status: 500 } });
  await app.prepare(ALUMNA);
  await app.open('/completar-datos');
  await expect(page.getByLabel('Apellidos')).toHaveValue('Marín Soto');
  await page.getByLabel('DNI / NIE').fill('12345678Z');
  // Losing and regaining the network halfway through the form must not undo the number already
  // typed.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await page.getByLabel('Teléfono').fill('600111222');
  await boton(page, 'Guardar y registrarme').click();
  await expect(page.getByRole('alertdialog')).toContainText('Datos guardados');
  expect(lucia(platform).persona.fecha_nacimiento).toContain('2005-04-17');
});

test('a save that is answered late leaves alone the test that was begun meanwhile', async ({
  app,
  page,
  platform,
}) => {
  const PERFIL = '/mobile/aula/mi-perfil';
  await app.prepare(ALUMNA);
  await app.open('/practicar');
  await boton(page, 'Tu cuenta').click();
  await boton(page, 'Completar mis datos').click();
  const nacimiento = page.getByLabel('Fecha de nacimiento');
  await nacimiento.fill('');
  // The keys are typed one by one so that the field puts in the slashes itself. The 31st of April
  // does not exist, so the date is refused on the device and no request goes out.
  await nacimiento.pressSequentially('31042005');
  await boton(page, 'Guardar y registrarme').click();
  await expect(page.getByText('Pon una fecha válida (DD/MM/AAAA).')).toBeVisible();
  expect(platform.sent('PUT', PERFIL)).toEqual([]);
  await nacimiento.fill('');
  await nacimiento.pressSequentially('18042005');
  await expect(nacimiento).toHaveValue('18/04/2005');
  // The save stays unanswered while she leaves the form and begins a test, which is the situation
  // that the rest checks.
  const silencio = platform.hold('PUT', PERFIL);
  await boton(page, 'Guardar y registrarme').click();
  await boton(page, 'Volver').click();
  await responder(page, 'Salir sin guardar', 'Salir');
  await boton(page, /^Examen DGT/).click();
  await expect(page.getByRole('timer')).toBeVisible();
  // The wait has to begin before the answer is released, or the event could pass before anyone
  // listened.
  const guardado = page.waitForEvent('requestfinished', (una) => una.method() === 'PUT');
  silencio.release();
  await guardado;
  expect(platform.sent('PUT', PERFIL)).toMatchObject([{ body: { fecha_nacimiento: '2005-04-18' } }]);
  // The late answer has arrived by now. The test must still move on to question 2, with no alert
  // about the saved data on top of it.
  await boton(page, 'Pregunta siguiente').click();
  await expect(page.getByText('2/30')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
