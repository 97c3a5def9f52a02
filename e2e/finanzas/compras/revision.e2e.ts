/*
 * Follows a received invoice from its capture or the tray to the books, checking the review form
 * against the fake platform. Posting takes two requests, a PATCH that saves the form and a POST to
 * contabilizar, and many tests hold, drop or refuse one of them to see what the app does in
 * between. Others change the fake's records directly, as a colleague would, and check which values
 * the form takes over and which it keeps as typed. Records hold cents, whereas the form and the
 * request bodies use euros.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { RETRATO } from '../../../fake-api/areas/imagen';
import { ok, refuse } from '../../../fake-api/http';
import type { Platform } from '../../../fake-api/platform';
import { campo } from '../../support/locators';
import { expect, test } from '../../support/test';
import { abrirFinanzas, actualizar, boton, elegirSociedad, pestana, texto } from '../pasos';
import { escanear, FARO, lectura, VEGA } from './capturas';

const RECIBIDA = '/mobile/finanzas/recibidas/:id';
const PROVEEDORES = '/mobile/finanzas/proveedores';

/**
 * Both helpers hand out the fake's live objects: a write through them is what the app's next read
 * will find. They need an id that exists, as the result is not checked.
 */
const faro = (platform: Platform) => platform.of(finanzas).sociedad('FARO');
const factura = (platform: Platform, id: number) => faro(platform).recibidas.find((una) => una.id === id)!;

/**
 * Presses the named buttons in order. The last dialog is looked up again for each one, so when a
 * choice opens a confirmation on top, the next name is sought there: 'Repetir foto' and then
 * 'Repetir'.
 */
async function accion(page: Page, ...botones: string[]) {
  await boton(page, 'Más acciones').click();
  for (const nombre of botones) await boton(page.getByRole('dialog').last(), nombre).click();
}

test('a capture is given its supplier, corrected and posted, and the panel follows', async ({
  app,
  page,
  platform,
}) => {
  // The books know the garage by its account alone.
  faro(platform).terceros.find(({ id }) => id === 14)!.nif = null;
  // The reading must be in place before the capture is made, because it is what the fake will have
  // read from the photo.
  platform.of(finanzas).lecturas = [lectura({ proveedor: 'TALLERES ARGA' })];
  await abrirFinanzas(app);
  await expect(page.getByLabel('Gastos 1.900,00 €', { exact: true })).toBeVisible();
  await pestana(page, 'Compras').click();
  await boton(page, /^Escanear/).click();
  await expect(page).toHaveURL(/escaner/);
  await escanear(app, 'a');

  await expect(texto(page, 'Falta el proveedor')).toBeVisible();
  await expect(boton(page, 'Contabilizar')).toBeDisabled();
  await boton(page, 'Sí, es Talleres Arga, S.L.').click();
  // The books have no tax number for supplier 14 in this test, so the one shown, and later sent,
  // cannot be theirs.
  await expect(boton(page, 'Proveedor: Talleres Arga, S.L.')).toContainText('B31558109');

  await boton(page, 'Añadir línea').click();
  await expect(campo(page, 'Base de la línea 2')).toBeInViewport();
  // Typed key by key, so the field also has to cope with the half-written states of a number with
  // a thousands dot and a decimal comma.
  await campo(page, 'Base de la línea 2').pressSequentially('1.000,5');
  await page.getByLabel('IVA 10 por ciento').last().click();
  // The space is deliberate: '62 9' must still find account 6290000.
  await campo(page, 'Cuenta contable de la línea').last().fill('62 9');
  await boton(page, '6290000 Otros servicios').click();
  // 1.000,50 plus 10 % is 1.100,55, exactly what the new line adds beyond the total that was read.
  // Raising that total from 145,20 to 1.245,75 makes the form balance and allows posting.
  await expect(texto(page, 'No cuadra (+1100,55 €)')).toBeVisible();
  await campo(page, 'Total del documento').fill('1.245,75');
  await boton(page, 'Poner vencimiento').click();
  // Two quick taps must save once: the list of PATCH bodies below has a single entry.
  await boton(page, 'Contabilizar').dblclick();

  await expect(texto(page, `Contabilizada en Compras de ${FARO}`)).toBeVisible();
  await expect(page).toHaveURL(/compra\/\d+$/);
  // The whole form is sent, not just what changed. A line left without a concept goes as 'Sin
  // concepto', and an empty note goes as null.
  expect(platform.sent('PATCH', RECIBIDA).map(({ body }) => body)).toEqual([
    {
      empresa: 'FARO',
      numero: 'T-2000',
      fecha: '2026-03-10',
      vencimiento: '2026-03-10',
      fecha_registro: '2026-03-10',
      lineas: [
        {
          concepto: 'Pastillas de freno',
          base: 120,
          iva_pct: 21,
          retencion_pct: 0,
          cuenta_codigo: '6220000',
        },
        { concepto: 'Sin concepto', base: 1000.5, iva_pct: 10, retencion_pct: 0, cuenta_codigo: '6290000' },
      ],
      notas: null,
      proveedor: {
        contacto_id: 14,
        cuenta_codigo: '4100001',
        nombre: 'Talleres Arga, S.L.',
        nif: 'B31558109',
      },
      total: 1245.75,
    },
  ]);
  await page.goBack();
  await pestana(page, 'Inicio').click();
  // The panel counts bases without IVA: 1.900,00 plus 120,00 and 1.000,50 gives 3.020,50.
  await expect(page.getByLabel('Gastos 3.020,50 €', { exact: true })).toBeVisible();
});

test('a new supplier is created past the warning, after a search that failed', async ({
  app,
  page,
  platform,
}) => {
  // The fault stays until heal(), so the search keeps failing while its message is checked.
  platform.fault({ method: 'GET', path: PROVEEDORES, answer: refuse(403, 'sin_acceso') });
  await abrirFinanzas(app, '/recibida/211');
  await boton(page, 'No es ninguno').click();
  await boton(page, 'Proveedor: Gasóleos Norte (sin identificar)').click();
  await expect(texto(page, 'Este perfil no tiene acceso a finanzas.')).toBeVisible();
  // A failed search must not read as an empty one, or the user would create a supplier who may
  // already exist.
  await expect(texto(page, /^Ningún proveedor/)).toBeHidden();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Ningún proveedor con «Gasóleos Norte» en esta sociedad.')).toBeVisible();

  await boton(page, 'Crear proveedor').click();
  // One character short, so it is turned down on the form; the request list below shows that
  // nothing was sent for it. The valid one is typed in lower case and sent in upper case.
  await campo(page, 'NIF del proveedor').fill('b3100000');
  await boton(page, 'Crear proveedor').click();
  await expect(texto(page, 'El NIF no tiene un formato válido')).toBeVisible();
  await campo(page, 'NIF del proveedor').fill('b31000001');
  await boton(page, 'Crear proveedor').dblclick();
  await expect(texto(page, 'Ya hay un proveedor parecido. ¿Es este?')).toBeVisible();
  await texto(page, 'No, es otro: crear').click();
  await expect(boton(page, 'Proveedor: Gasóleos Norte')).toContainText('B31000001');
  const alta = { empresa: 'FARO', nombre: 'Gasóleos Norte', nif: 'B31000001' };
  // The first request is answered with the warning, and only the user's explicit choice adds
  // confirmar_nuevo. The double tap adds no third request.
  expect(platform.sent('POST', PROVEEDORES).map(({ body }) => body)).toEqual([
    alta,
    { ...alta, confirmar_nuevo: true },
  ]);

  // A lone space counts as no number: the app asks first, and what is finally stored is null.
  await campo(page, 'Número de factura').fill(' ');
  await boton(page, 'Contabilizar').click();
  await boton(page, 'Poner número').click();
  await expect(texto(page, 'Factura sin número')).toBeHidden();
  await expect(campo(page, 'Número de factura')).toBeFocused();
  await boton(page, 'Contabilizar').click();
  await boton(page, 'Contabilizar igualmente').click();
  await expect(page).toHaveURL(/compra\/211$/);
  // The supplier just created is the last one in the books, and the invoice must point to that
  // record.
  expect(factura(platform, 211)).toMatchObject({
    numero: null,
    terceroId: faro(platform).terceros.at(-1)!.id,
  });
});

test('posting needs the lines to add up here and on the platform', async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/bandeja');
  await boton(page, /T-0991/).click();
  await campo(page, 'Base de la línea 1').fill('21.50');
  // 21,50 with its IVA comes to 26,02, and 155,48 more would be needed to reach the document's
  // 181,50. The decimal dot typed above is read as a comma.
  await expect(texto(page, 'No cuadra: las líneas suman −155,48 € respecto al total')).toBeVisible();
  await expect(boton(page, 'Contabilizar')).toBeDisabled();
  // The form takes any account as typed; it is the platform that knows the plan and refuses 6999.
  // After the refusal the other edits must still be there.
  await campo(page, 'Cuenta contable de la línea').fill('6999');
  await boton(page, 'Dejar en borrador').click();
  await expect(texto(page, 'Alguna cuenta no existe en el plan de esta sociedad.')).toBeVisible();
  await expect(campo(page, 'Base de la línea 1')).toHaveValue('21,5');

  await boton(page, 'Quitar la cuenta').click();
  await boton(page, 'Usar la cuenta sugerida 6220000').click();
  await boton(page, 'Dejar en borrador').click();
  // A draft may be saved while it does not add up; only posting demands that.
  await expect(texto(page, 'Guardada en la bandeja, sin contabilizar (aún no cuadra)')).toBeVisible();
  await expect(campo(page, 'Concepto de la línea 1')).toHaveValue('Revisión de los dobles mandos');

  // 21 % of 21,50 is an exact half cent, which goes up.
  await campo(page, 'Total del documento').fill('26,02');
  await expect(texto(page, 'Corregido a mano')).toBeVisible();
  await boton(page, 'Dejar en borrador').click();
  await expect(texto(page, 'Guardada en la bandeja, sin contabilizar')).toBeVisible();
  // Somebody else corrects the total meanwhile.
  factura(platform, 210).total = 26_01;
  await boton(page, 'Contabilizar').click();
  await expect(texto(page, 'El servidor dice que no cuadra: revisa los importes')).toBeVisible();
  await expect(texto(page, 'Leído del documento')).toBeVisible();
  // The mismatch comes to light before the second step, so no posting request may have left the
  // app.
  expect(platform.sent('POST', `${RECIBIDA}/contabilizar`)).toEqual([]);
  await page.goBack();
  await expect(boton(page, /T-0991, 26,01 €/)).toBeVisible();
});

test('an invoice is posted at once and in its own company, whatever the lists and the user do', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/compras');
  await boton(page, /^Bandeja/).click();
  await boton(page, /T-0991/).click();
  // The lists are held so that a posting which waited for them would never reach the purchase
  // screen.
  const listas = platform.hold('GET', '/mobile/finanzas/recibidas');
  await boton(page, 'Contabilizar').click();
  await expect(page).toHaveURL(/compra\/210$/);
  listas.release();
  // On a slow line, a list that is asked for in between would hold the posting up.
  const enviadas = platform.requests.map(({ method, path }) => `${method} ${path}`);
  // Takes the request right after the first PATCH. Without any PATCH, findIndex gives -1 and the
  // very first request is compared instead, which fails the match as it should.
  expect(enviadas[enviadas.findIndex((una) => una.startsWith('PATCH')) + 1]).toMatch(/^POST .*contabilizar$/);

  await page.goBack();
  // One step back from the posted purchase has to reach the list with the next proposal, not the
  // review that is finished.
  await boton(page, /G-1302/).click();
  await boton(page, 'Sí, es Gasóleos del Norte, S.A.').click();
  const guardado = platform.hold('PATCH', RECIBIDA);
  await boton(page, 'Contabilizar').click();
  // The save is still held while the user leaves the review and switches company. The posting must
  // go on regardless, and in FARO, where the invoice belongs.
  await page.goBack();
  await page.goBack();
  await elegirSociedad(page, VEGA);
  guardado.release();
  await expect(texto(page, `Contabilizada en Compras de ${FARO}`)).toBeVisible();
  expect(factura(platform, 211).revision).toBe('validada');
});

test('a posting whose answer was lost is found in the books, and nothing typed meanwhile is lost', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/recibida/210');
  await campo(page, 'Nota').fill('Del Ibiza');
  const path = `${RECIBIDA}/contabilizar`;
  // The platform carries out the posting and only its answer is lost, so the app has to look for
  // the entry itself.
  platform.fault({ method: 'POST', path, drop: 'answer' });
  const guardado = platform.hold('PATCH', RECIBIDA);
  await boton(page, 'Contabilizar').click();
  // While a posting is under way the form is locked, so nothing can be typed that the save would
  // miss.
  await expect(campo(page, 'Nota')).not.toBeEditable();
  guardado.release();
  await expect(texto(page, 'No se sabe si se ha contabilizado')).toBeVisible();
  // The entry number proves that the invoice is in the books, and the button goes away so that it
  // cannot be posted again.
  await expect(texto(page, 'Asiento nº 42')).toBeVisible();
  await expect(boton(page, 'Contabilizar')).toBeHidden();
});

test("a supplier's corrected name is not overwritten by a review that was under way", async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/recibida/210');
  await campo(page, 'Nota').fill('Del Ibiza');
  await boton(page, 'Corregir datos del proveedor').click();
  await boton(page, 'Corregir datos').click();
  await campo(page, 'Nombre o razón social').fill('Talleres Arga y Ega, S.L.');
  await boton(page, 'Guardar').click();
  await expect(page.getByRole('heading', { name: 'Talleres Arga y Ega, S.L.' })).toBeVisible();
  // The note makes the form an edited one. On return it must keep that note and still take the new
  // supplier name, or the next save would put the old name back.
  await page.goBack();
  await expect(boton(page, 'Proveedor: Talleres Arga y Ega, S.L.')).toBeVisible();
  await boton(page, 'Dejar en borrador').click();
  await expect(texto(page, 'Guardada en la bandeja, sin contabilizar')).toBeVisible();
  expect(platform.sent('PATCH', RECIBIDA)[0]!.body).toMatchObject({
    notas: 'Del Ibiza',
    proveedor: { nombre: 'Talleres Arga y Ega, S.L.' },
  });
});

test('a proposal is moved, discarded or taken again', async ({ app, page, platform }) => {
  const { recibidas } = faro(platform);
  // Two more proposals, because 210 is moved away below. The copies are shallow: they have their
  // own id but share lines and other nested objects with 210.
  recibidas.push({ ...factura(platform, 210), id: 213 }, { ...factura(platform, 210), id: 214 });
  await abrirFinanzas(app, '/recibida/210');
  // This company can only be consulted, so the move is refused and the proposal stays where it
  // was, ready for the next attempt.
  await accion(page, 'Mover a otra sociedad', 'Faro Norte Formación, S.L.');
  await expect(texto(page, 'No se pudo mover')).toBeVisible();
  await accion(page, 'Mover a otra sociedad', VEGA);
  await expect(texto(page, `Movida a ${VEGA}`)).toBeVisible();
  await expect(page).toHaveURL(/bandeja$/);
  expect(platform.of(finanzas).sociedad('VEGA').recibidas.at(-1)).toMatchObject({ numero: 'T-0991' });

  await app.open('/recibida/211');
  // Taking the photo again discards the old proposal with a reason of its own, the first of the
  // two checked below.
  await accion(page, 'Repetir foto', 'Repetir');
  await expect(page).toHaveURL(/escaner/);
  await app.open('/recibida/213');
  await accion(page, 'Descartar');
  // The search is limited to the confirmation, as the menu has a button with the same name.
  await boton(page.getByLabel('Descartar la factura'), 'Descartar').click();
  await expect(page).toHaveURL(/bandeja$/);
  expect(platform.sent('POST', `${RECIBIDA}/descartar`).map(({ body }) => body.motivo)).toEqual([
    'Repetida desde el móvil',
    'Descartada desde el móvil',
  ]);

  // An answer that finds another screen in front leaves it there.
  await app.open('/recibida/214');
  // The answer to the move is held so that it arrives when the supplier's screen is already in
  // front.
  const linea = platform.hold('POST', `${RECIBIDA}/mover`);
  await accion(page, 'Mover a otra sociedad', VEGA);
  await boton(page, 'Corregir datos del proveedor').click();
  await expect(page).toHaveURL(/tercero\/14$/);
  linea.release();
  await expect(texto(page, `Movida a ${VEGA}`)).toBeVisible();
  // Checked again after the message: only then has the answer been handled, and a late jump to the
  // tray would show.
  await expect(page).toHaveURL(/tercero\/14$/);
});

test('an untouched form follows the platform, and an edited one stays as typed', async ({
  app,
  page,
  platform,
}) => {
  // Goes offline, changes the number on the platform meanwhile and comes back 31 seconds later by
  // the page's clock. The network must be cut before the change, so that the app can only learn of
  // it on its return.
  async function sinCobertura(numero: string) {
    await app.cutNetwork();
    await expect(texto(page, /^Sin conexión: las escrituras/)).toBeVisible();
    await expect(campo(page, 'Nota')).not.toBeEditable();
    await expect(boton(page, 'Contabilizar')).toBeHidden();
    factura(platform, 210).numero = numero;
    await page.clock.fastForward(31_000);
    await app.restoreNetwork();
  }

  await abrirFinanzas(app, '/recibida/210');
  await expect(texto(page, 'Original en PDF')).toBeVisible();
  await sinCobertura('T-1');
  await expect(campo(page, 'Número de factura')).toHaveValue('T-1');

  await campo(page, 'Nota').fill('Del Ibiza');
  factura(platform, 210).duplicadaDe = 207;
  await sinCobertura('T-2');
  // The notice shows that the new data did arrive. The edited form still keeps T-1, although the
  // platform now says T-2.
  await expect(texto(page, /^Posible duplicado de la factura nº 207/)).toBeVisible();
  await expect(campo(page, 'Nota')).toHaveValue('Del Ibiza');
  await expect(campo(page, 'Número de factura')).toHaveValue('T-1');

  await actualizar(page);
  // Reloading over edits asks first. Accepting takes the platform's values and drops the unsaved
  // note.
  await boton(page, 'Recargar').click();
  await expect(campo(page, 'Número de factura')).toHaveValue('T-2');
  await expect(campo(page, 'Nota')).toHaveValue('');
  // The invoice was read several times, but its file is downloaded just once.
  expect(platform.sent('GET', `${RECIBIDA}/archivo`)).toHaveLength(1);
});

test('an old copy is not saved over a newer invoice, nor an answer over what was typed since', async ({
  app,
  page,
  platform,
}) => {
  factura(platform, 210).numero = null;
  await abrirFinanzas(app, '/recibida/210');
  const nota = campo(page, 'Nota');
  await nota.fill('Del Ibiza');
  const guardado = platform.hold('PATCH', RECIBIDA);
  await boton(page, 'Dejar en borrador').click();
  // fill waits for an editable field and the save is released only afterwards, so saving a draft
  // must not lock the form as posting does.
  await nota.fill('');
  guardado.release();
  await expect(texto(page, 'Guardada en la bandeja, sin contabilizar')).toBeVisible();
  await expect(nota).toHaveValue('');
  await actualizar(page);
  await boton(page, 'Recargar').click();
  // The platform holds the note as it was when saved; clearing it later was a local edit, which
  // this reload gives up.
  await expect(nota).toHaveValue('Del Ibiza');

  // A colleague's correction arrives behind the question.
  await boton(page, 'Contabilizar').click();
  // The question about the missing number is open when the line is cut, and it stays open until it
  // is answered below.
  await app.cutNetwork();
  await expect(page.getByLabel('Nota', { exact: true })).not.toBeEditable();
  factura(platform, 210).numero = 'T-1';
  await page.clock.fastForward(31_000);
  const relectura = platform.hold('GET', RECIBIDA);
  await app.restoreNetwork();
  await expect(texto(page, 'Comprobando si ha cambiado…')).toBeVisible();
  // Role locators skip what is hidden from accessibility, and this button lies behind the
  // question; hence includeHidden.
  await expect(page.getByRole('button', { name: 'Dejar en borrador', includeHidden: true })).toBeDisabled();
  relectura.release();
  await expect(page.getByLabel('Número de factura')).toHaveValue('T-1');
  await boton(page, 'Contabilizar igualmente').click();
  await expect(page).toHaveURL(/compra\/210$/);
  // Posting with the null that the form held when the question came up would have wiped out T-1.
  expect(factura(platform, 210).numero).toBe('T-1');
});

test('the original is shown as what it turns out to be, and its failures are said', async ({
  app,
  page,
  platform,
}) => {
  const ARCHIVO = `${RECIBIDA}/archivo`;
  const { adjuntos } = factura(platform, 207);
  // A slash and a space in the id check that it is encoded in the address and arrives unchanged.
  // Without a name, the viewer falls back to the title 'Adjunto'.
  adjuntos.push({ ...adjuntos[0]!, fileId: 'a/b 1', nombre: null });
  // The original and the attachments come from the same path, so this one fault makes both fail,
  // each with its own message.
  platform.fault({ path: ARCHIVO, answer: refuse(404, 'no_encontrado') });
  await abrirFinanzas(app, '/recibida/207');
  await expect(texto(page, 'El original ya no está disponible')).toBeVisible();
  await expect(texto(page, 'Pagos registrados')).toBeVisible();
  await expect(campo(page, 'Base de la línea 1')).not.toBeEditable();
  await boton(page, 'Abrir adjunto').click();
  await expect(texto(page, 'No se pudo abrir el adjunto')).toBeVisible();

  platform.heal();
  // Just the next download is answered as a JPEG, and the app must go by that type to show an
  // image. The attachment opened afterwards gets the fake's usual answer.
  platform.fault({
    path: ARCHIVO,
    times: 1,
    answer: ok(Buffer.from(RETRATO, 'base64'), { 'content-type': 'image/jpeg' }),
  });
  await boton(page, 'Reintentar').click();
  await page.getByLabel('Original de la factura; desliza para recorrerlo').waitFor();
  await boton(page, 'Ver el original a pantalla completa').last().click();
  await expect(page.getByRole('img', { name: 'Factura T-0954' })).toBeVisible();
  await page.keyboard.press('Escape');
  await boton(page, 'Abrir adjunto').click();
  await expect(page.getByRole('heading', { name: 'Adjunto' })).toBeVisible();
  expect(platform.sent('GET', ARCHIVO).at(-1)?.query).toEqual({ empresa: 'FARO', file_id: 'a/b 1' });

  // All that the platform must say of an invoice.
  platform.fault({ method: 'GET', path: RECIBIDA, answer: ok({ id: 210, estado_revision: 'propuesta' }) });
  await app.open('/recibida/210');
  await expect(texto(page, /^No se pudo leer la factura/)).toBeVisible();
  // Saving a form that could not be filled would write blanks over the invoice, so it stays
  // disabled, while the original can still be opened.
  await expect(boton(page, 'Dejar en borrador')).toBeDisabled();
  await texto(page, 'Original en PDF').click();
  await expect(page.getByRole('heading', { name: 'Factura recibida' })).toBeVisible();
});
