/*
 * Journeys through the first part of the enrolment wizard, where a person is photographed, read
 * from a QR or typed, and then given a contact or a gestoría sheet. Each one shapes the fake
 * platform first, with a fault, a held answer or another extracted number, then drives the page
 * and compares what was posted. The uploads of the faces run beside the wizard, so several
 * journeys hold them back and release them only once the page has moved on.
 */
import { identidad } from '../../fake-api/areas/identidad';
import { expect, test } from '../support/test';
import { abrirAlta, ADJUNTOS, boton, dialogo, ESCANER, responder } from './pasos';

test('by photo to a plain contact, with a face that fails once', async ({ app, page, platform }) => {
  platform.of(identidad).extracted!.documento_numero = 'Y1234567X';
  // Only the first upload fails. The second face has to be sent all the same, and the retry then
  // finds a working platform.
  platform.fault({ method: 'POST', path: ADJUNTOS, times: 1, answer: { status: 500 } });
  await abrirAlta(app, '?q=Pepe', ESCANER);
  await boton(page, /Foto del documento/).click();
  await expect(page.getByLabel('Codigo postal')).toHaveValue('28001');
  const anverso = await page.locator('img[src^="blob:"]').getAttribute('src');
  // Fetching a blob: address succeeds until the address is revoked and rejects afterwards, so this
  // tells whether the page still keeps the picture. It has to run inside the page, where the
  // address was made.
  const existe = () => page.evaluate((uri) => fetch(uri!).then(Boolean, () => false), anverso);
  await boton(page, 'Continuar').click();

  await expect(dialogo(page, 'Fotos del documento')).toContainText(
    'No se pudieron subir las fotos del documento Y1234567X.',
  );
  // The picture must survive the failure because the retry needs it. Its release after the retry
  // takes a moment, hence the poll below.
  expect(await existe()).toBe(true);
  await responder(page, 'Fotos del documento', 'Reintentar');
  await expect.poll(existe).toBe(false);
  // Three posts: the front is refused, the back goes through, and the retry repeats the front
  // alone.
  expect(platform.sent('POST', ADJUNTOS).map(({ form }) => `${form[1]!.text} ${form[2]!.text}`)).toEqual([
    'anverso NIE',
    'reverso NIE',
    'anverso NIE',
  ]);
  expect(platform.sent('POST', '/mobile/identidad/scan')).toMatchObject([
    { body: { origen: 'ocr', documento: { tipo: 'NIE', nombre: 'CARMEN' } } },
  ]);

  await boton(page, /Solo crear el contacto/).click();
  // The answer is held so that the page can be looked at while the sheet is being created: the
  // other centre must not be clickable then.
  const ficha = platform.hold('POST', '/mobile/personas/:id/ficha');
  await boton(page, 'Faro Norte').click();
  await expect(boton(page, 'Faro Centro')).toBeDisabled();
  ficha.release();
  await expect(page.getByText('Contacto creado.')).toBeVisible();
  await expect(page).toHaveURL(/\/contacto\/601$/);
  expect(platform.sent('POST', '/mobile/personas/801/ficha')).toMatchObject([
    {
      body: { servicio: 'contacto', centro_id: 13, dni_nie: 'Y1234567X', datos: { codigo_postal: '28001' } },
    },
  ]);
});

test('faces that fail after the wizard has ended are only told', async ({ app, page, platform }) => {
  // The refusal stays pending until the release, which comes after the contact page has opened.
  // The only button must then be Aceptar, as no retry is offered any more.
  const subida = platform.hold('POST', ADJUNTOS, { status: 500 });
  await abrirAlta(app, '', ESCANER);
  await boton(page, /Foto del documento/).click();
  await boton(page, 'Continuar').click();
  await boton(page, /Un trámite de gestoría/).click();
  await expect(page).toHaveURL(/\/contacto\/601$/);
  subida.release();
  await expect(dialogo(page, 'Fotos del documento').getByRole('button')).toHaveText(['Aceptar']);
});

test('faces that fail after a logout are not told to whoever is next, and no other follows', async ({
  app,
  page,
  platform,
}) => {
  const subida = platform.hold('POST', ADJUNTOS, { status: 500 });
  await abrirAlta(app, '', ESCANER);
  await boton(page, /Foto del documento/).click();
  // The address is read now, while the form with the picture is still on screen.
  const anverso = await page.locator('img[src^="blob:"]').getAttribute('src');
  await boton(page, 'Continuar').click();
  await boton(page, /Un trámite de gestoría/).click();
  await boton(page, 'Volver').click();
  await boton(page, 'Tu cuenta').click();
  await boton(page, 'Cerrar sesión').click();
  await expect(page).toHaveURL(/\/login$/);
  subida.release();
  // Given up, without a dialog that waits for an answer.
  await expect
    .poll(() => page.evaluate((uri) => fetch(uri!).then(Boolean, () => false), anverso))
    .toBe(false);
  // Two pages were scanned, but only the first was posted. The count is taken after the picture
  // has been revoked, since before that a second post could still be on its way.
  expect(platform.sent('POST', ADJUNTOS)).toHaveLength(1);
});

test('faces that arrive after the wizard has ended show on the open sheet', async ({
  app,
  page,
  platform,
}) => {
  platform.of(identidad).extracted!.documento_numero = 'Y1234567X';
  const subida = platform.hold('POST', ADJUNTOS);
  await abrirAlta(app, '', ESCANER);
  await boton(page, /Foto del documento/).click();
  await boton(page, 'Continuar').click();
  // The wait is set up before the click, or a quick answer could be missed. Once it has finished,
  // the sheet has loaded its attachments without the faces, so the button below can only come from
  // a later update.
  const sinCaras = page.waitForResponse('**/601/adjuntos');
  await boton(page, /Un trámite de gestoría/).click();
  await (await sinCaras).finished();
  subida.release();
  await expect(boton(page, 'Ver reverso a pantalla completa')).toBeVisible();
});

test('photos of one document are not filed under the QR of another', async ({ app, page, platform }) => {
  platform.of(identidad).extracted!.documento_numero = 'Y1234567X';
  platform.of(identidad).photosWithoutQr = 0;
  await abrirAlta(app, '', ESCANER);
  await boton(page, /Foto del documento/).click();
  await expect(page.getByLabel('Numero')).toHaveValue('Y1234567X');
  await boton(page, 'Cancelar').click();
  await boton(page, /App MiDNI \(QR\)/).click();
  // The field held the photographed number before, so this waits until the QR has replaced it.
  await expect(page.getByLabel('Numero')).toHaveValue('99999999R', { timeout: 15_000 });
  await expect(page.getByText('Documento capturado.')).toBeHidden();
  await boton(page, 'Continuar').click();
  await boton(page, /Un trámite de gestoría/).click();
  await expect(page).toHaveURL(/\/contacto\/601$/);
  // An array in toMatchObject must also match in length: exactly one scan was filed, the one from
  // the QR.
  expect(platform.sent('POST', '/mobile/identidad/scan')).toMatchObject([{ body: { origen: 'qr_midni' } }]);
  expect(platform.sent('POST', ADJUNTOS)).toEqual([]);
});

test('an existing person, then another number, which takes nothing of hers', async ({
  app,
  page,
  platform,
}) => {
  await abrirAlta(app);
  await boton(page, /Teclear los datos/).click();
  // Eight digits without their letter are enough to find her, and her mobile number is filled in.
  await page.getByLabel('Numero').fill('12345678');
  await expect(page.getByText('Faro Centro · 612345678')).toBeVisible();
  await expect(page.getByLabel('Móvil')).toHaveValue('612345678');

  // 11111111 leaves 18 when divided by 23, which calls for the letter H. With A the number is
  // refused, and with H it passes.
  await page.getByLabel('Numero').fill('11111111A');
  await expect(boton(page, 'Usar esta persona')).toBeHidden();
  await page.getByLabel('Nombre', { exact: true }).fill('Ana');
  await page.getByLabel('Apellido 1').fill('Ruiz');
  await boton(page, 'Continuar').click();
  await expect(page.getByText('El DNI no es válido: 8 cifras y la letra.')).toBeInViewport();
  await page.getByLabel('Numero').fill('11111111H');
  // While the creation is pending, neither the mobile number nor the type of document may be
  // changed.
  const creacion = platform.hold('POST', '/mobile/personas');
  await boton(page, 'Continuar').click();
  await expect(page.getByLabel('Móvil')).not.toBeEditable();
  await expect(page.getByRole('radio', { name: 'NIE' })).toBeDisabled();
  creacion.release();

  // Only one centre has a gestoría: it is taken unasked, and offered when that fails.
  platform.fault({ path: '/mobile/personas/:id/ficha', method: 'POST', times: 1, answer: { status: 403 } });
  await boton(page, /Un trámite de gestoría/).click();
  await expect(dialogo(page, 'Contacto')).toContainText('No se pudo crear la ficha.');
  await responder(page, 'Contacto', 'Aceptar');
  await boton(page, 'Faro Centro').click();
  await expect(page.getByText('Ficha lista. El trámite se abre desde Gestoría o la web.')).toBeVisible();
  // The telephone is null although the field had shown 612345678: what came from the other person
  // left with her number.
  expect(platform.sent('POST', '/mobile/personas')).toMatchObject([
    { body: { dni_nie: '11111111H', telefono: null, email: null, origen: 'manual' } },
  ]);
  // The first post was answered with 403, so the second is the one made by choosing the centre by
  // hand.
  expect(platform.sent('POST', '/mobile/personas/801/ficha')[1]!.body).toEqual({
    servicio: 'gestoria',
    centro_id: 12,
    dni_nie: '11111111H',
    datos: {},
  });
});

test('the Pumo edition is sent home', async ({ app, page }) => {
  await app.prepare({ as: 'oficina@kovri.test' });
  await app.open('/alta');
  await expect(page).toHaveURL(/\/inicio$/);
});
