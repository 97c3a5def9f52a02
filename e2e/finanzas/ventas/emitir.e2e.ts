/*
 * Goes through the form that issues a sales invoice, from its lines and totals to the preview, the
 * confirmation and the place it leads to afterwards. Several tests hold, refuse or lose the answer
 * to the POST, because an issued invoice takes a number and must be neither repeated nor
 * forgotten. The results are checked on screen, in the bodies sent, and in some tests in the fake
 * platform's own data.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { refuse } from '../../../fake-api/http';
import { type App, expect, test } from '../../support/test';
import { abrirFinanzas, boton, elegirSociedad, pestana, texto } from '../pasos';
import { campo, elegirCliente, escribirLinea, linea, PUEDE_QUE_YA, totales, VENTAS } from './pasosEmitir';

const LUCIA = 'Lucía Marín Soto';

/**
 * Opens the form by its address. Tests that go back to the sales afterwards use nuevaConLinea,
 * which leaves the list behind the form.
 */
async function abrirConLinea(app: App, page: Page) {
  await abrirFinanzas(app, '/venta/nueva');
  await elegirCliente(page, LUCIA);
  await escribirLinea(page, 1, 'Clase práctica', '100');
}

/** From the list of sales. */
async function nuevaConLinea(page: Page) {
  await boton(page, /^Nueva factura/).click();
  await elegirCliente(page, LUCIA);
  await escribirLinea(page, 1, 'Clase práctica', '100');
}

test('an invoice with a discount, two rates and an exempt line has one total all the way', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/ventas');
  await boton(page, /^Nueva factura/).click();
  // Approving the empty form shows all that is missing at once, and asks for no confirmation.
  await boton(page, 'Aprobar').click();
  await expect(texto(page, 'Falta el cliente')).toBeVisible();
  await expect(texto(page, 'Este campo es obligatorio')).toBeVisible();
  await expect(linea(page, 1).getByRole('alert')).toHaveText('Falta el concepto');

  await elegirCliente(page, LUCIA);
  await escribirLinea(page, 1, 'Clase práctica', '19,99');
  await campo(page, 'Cantidad de la línea 1').fill('3');
  await campo(page, 'Descuento en porcentaje de la línea 1').fill('10');
  // 3 × 19,99 = 59,97, and less 10 % that is 53,973, rounded to 53,97. The discount has no field
  // of its own in what is sent, so it goes into the text of the line.
  await expect(texto(page, 'Base neta 53,97 € · el concepto llevará «(dto 10 %)»')).toBeVisible();
  await boton(page, 'Categoría sin elegir').click();
  await page.getByRole('radio', { name: 'Clases y matrículas 7050000' }).click();

  await boton(page, 'Añadir línea').click();
  // Written with a point where the first line had a comma: both are read as decimals.
  await escribirLinea(page, 2, 'Manual', '25.45');
  await linea(page, 2).getByLabel('IVA 4 por ciento').click();
  await boton(page, 'Añadir línea').click();
  // A new line must scroll into view, or on a small screen the button would seem to do nothing.
  await expect(campo(page, 'Concepto de la línea 3')).toBeInViewport();
  await linea(page, 3).getByLabel('Buscar en recientes').click();
  await campo(page, 'Filtrar conceptos recientes').fill('zz');
  await expect(texto(page, 'Nada facturado con «zz».')).toBeVisible();
  await campo(page, 'Filtrar conceptos recientes').fill('cap');
  await boton(page, 'Curso CAP de formación continua').click();
  // The bases add up to 53,97 + 25,45 + 200,00 = 279,42. VAT is rounded for each rate: 11,3337
  // gives 11,33 and 1,018 gives 1,02. Together that is 291,77. The array also fixes the number of
  // rows and their order.
  await expect(totales(page)).toHaveText([
    'Base imponible279,42 €',
    'IVA 21 % (53,97 €)11,33 €',
    'IVA 4 % (25,45 €)1,02 €',
    'Exento (200,00 €)0,00 €',
    'Total291,77 €',
  ]);

  await expect(page.getByRole('dialog')).toHaveCount(0);
  await campo(page, 'Precio de la línea 1').fill('');
  // On a screen this small, scrolled to the totals, the first line is out of sight. The error has
  // to bring it back, and the ratio of 1 asks for the whole message to be visible.
  await page.setViewportSize({ width: 320, height: 568 });
  await totales(page).last().scrollIntoViewIfNeeded();
  await boton(page, 'Aprobar').click();
  await expect(linea(page, 1).getByText('Falta el precio')).toBeInViewport({ ratio: 1 });
  await campo(page, 'Precio de la línea 1').fill('19,99');

  await boton(page, 'Volver').click();
  await expect(texto(page, 'Si sales ahora, la factura no se emitirá.')).toBeVisible();
  // Going on with the form must keep everything typed, since the same 291,77 € are approved next.
  await boton(page, 'Seguir editando').click();

  await boton(page, 'Aprobar').click();
  await expect(
    texto(
      page,
      `La factura de 291,77 € a ${LUCIA} recibirá el siguiente número de la serie y se contabilizará.`,
    ),
  ).toBeVisible();
  // The second click must not issue a second invoice: the list of bodies below has one.
  await boton(page, 'Emitir').dblclick();
  await expect(texto(page, 'Factura F2026-006 emitida')).toBeVisible();
  await expect(page).toHaveURL(/\/venta\/\d+$/);
  // Waits until the form has gone, so that the total found next is the one on the detail.
  await expect(boton(page, 'Aprobar')).toHaveCount(0);
  await expect(texto(page, '291,77 €').first()).toBeVisible();
  const clases = { exenta: false, categoria: 'Clases y matrículas' };
  // The price stays as typed, 19.99, while the base is already net of the discount. No totals are
  // sent.
  expect(platform.sent('POST', VENTAS).map(({ body }) => body)).toEqual([
    {
      empresa: 'FARO',
      contacto_facturacion_id: 11,
      fecha_emision: '2026-03-10',
      // prettier-ignore
      lineas: [
        { concepto: 'Clase práctica (dto 10 %)', cantidad: 3, precio: 19.99, base: 53.97, iva_pct: 21, ...clases },
        { concepto: 'Manual', cantidad: 1, precio: 25.45, base: 25.45, iva_pct: 4, ...clases },
        { concepto: 'Curso CAP de formación continua', cantidad: 1, precio: 200, base: 200, iva_pct: 0, exenta: true, categoria: 'Cursos profesionales' },
      ],
    },
  ]);

  await boton(page, 'Volver').click();
  // From the detail the way back leads to the list, not to the form that has already been used.
  await expect(page).toHaveURL(/\/ventas$/);
  await expect(page.getByText(/F2026-006 · /)).toBeVisible();
});

test('a self-employed issuer withholds on the whole base, and invoices a new client', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/ventas');
  await elegirSociedad(page, 'Andrés Vega Ríos');
  await boton(page, /^Nueva factura/).click();
  await boton(page, /^Cliente: /).click();
  // The spaces around the name are dropped. The search text also becomes the name of the new
  // client, which is never typed again.
  await campo(page, 'Buscar cliente').fill(' Autoescuela Sol ');
  await expect(texto(page, 'Ningún cliente con «Autoescuela Sol» en esta sociedad.')).toBeVisible();
  await boton(page, 'Nuevo cliente').click();
  await campo(page, 'NIF del cliente').fill('b12345674');
  // The form itself stops this address: only one POST is found below, the one sent after the field
  // was emptied.
  await campo(page, 'Email del cliente').fill('sol@sol');
  await boton(page, 'Crear cliente').click();
  await expect(texto(page, 'El email no tiene un formato válido')).toBeVisible();
  await campo(page, 'Email del cliente').fill('');
  await boton(page, 'Crear cliente').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The NIF goes out in capitals, and an e-mail left empty is not sent at all.
  expect(platform.sent('POST', `${VENTAS}/clientes`).map(({ body }) => body)).toEqual([
    { empresa: 'VEGA', nombre: 'Autoescuela Sol', nif: 'B12345674' },
  ]);

  await escribirLinea(page, 1, 'Práctica de mañana', '10,10');
  await boton(page, 'Añadir línea').click();
  await escribirLinea(page, 2, 'Práctica de tarde', '10,10');
  // The 15 % is taken on the whole base: 20,20 gives exactly 3,03. Line by line, 1,515 rounded to
  // 1,52 twice would give 3,04. The total is 20,20 + 4,24 − 3,03 = 21,41.
  await expect(totales(page)).toHaveText([
    'Base imponible20,20 €',
    'IVA 21 % (20,20 €)4,24 €',
    'Retención IRPF 15 %−3,03 €',
    'Total21,41 €',
  ]);
  await boton(page, 'Aprobar').click();
  await expect(texto(page, /^La factura de 21,41 € a Autoescuela Sol /)).toBeVisible();
  await boton(page, 'Emitir').click();
  await expect(page).toHaveURL(/\/venta\/\d+$/);
  await expect(boton(page, 'Aprobar')).toHaveCount(0);
  await expect(texto(page, '21,41 €').first()).toBeVisible();
});

test('a client created late does not replace the one chosen meanwhile', async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/venta/nueva');
  // Asks for a new client and closes the sheet before the answer has come. The held request is
  // returned, so the caller chooses when the client comes into being.
  async function crearYCerrar(nombre: string, nif: string) {
    const alta = platform.hold('POST', `${VENTAS}/clientes`);
    await boton(page, /^Cliente: /).click();
    await boton(page, 'Nuevo cliente').click();
    await campo(page, 'Nombre del cliente').fill(nombre);
    await campo(page, 'NIF del cliente').fill(nif);
    await boton(page, 'Crear cliente').click();
    await boton(page, 'Cerrar').click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    return alta;
  }
  // Nobody else was chosen in the meantime, so the late client does take the place.
  (await crearYCerrar('Nora Vidal', '44556677L')).release();
  await expect(boton(page, 'Cliente: Nora Vidal')).toBeVisible();

  // Clears the first hold before crearYCerrar sets another on the same address.
  platform.heal();
  const tardia = await crearYCerrar('Iker Sanz', '11223344B');
  await elegirCliente(page, LUCIA);
  tardia.release();
  // The notice shows that the late answer has arrived. Only then does it mean something that Lucía
  // is still the client.
  await expect(texto(page, 'Cliente Iker Sanz listo')).toBeVisible();
  await expect(boton(page, `Cliente: ${LUCIA}`)).toBeVisible();
});

test('each preview shows the form as it is now, and a refused one says why', async ({
  app,
  page,
  platform,
}) => {
  // Takes the run of base64 out of the page given to the iframe and decodes it one character for
  // each byte, so that the total can be looked for as plain text. If there is no such run the
  // result is an empty string, and the poll tries again.
  async function pdfEnPantalla() {
    const pagina = await page.locator('iframe').getAttribute('srcdoc');
    return Buffer.from(/JVBER[\w+/=]+/.exec(pagina ?? '')?.[0] ?? '', 'base64').toString('latin1');
  }
  await abrirConLinea(app, page);
  await boton(page, 'Vista previa').click();
  await expect(texto(page, 'BORRADOR · Vista previa')).toBeVisible();
  await expect.poll(pdfEnPantalla).toContain('Total: 121,00');
  await boton(page, 'Cerrar').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await campo(page, 'Precio de la línea 1').fill('200');
  // While the preview is being made the form is locked, so the PDF cannot differ from the fields
  // behind it.
  const lenta = platform.hold('POST', `${VENTAS}/vista-previa`);
  await boton(page, 'Vista previa').click();
  await expect(boton(page, 'Aprobar')).toBeDisabled();
  await expect(campo(page, 'Precio de la línea 1')).not.toBeEditable();
  lenta.release();
  // 200 € and 21 % are 242. If the first PDF were shown again, it would still say 121,00.
  await expect.poll(pdfEnPantalla).toContain('Total: 242,00');
  await boton(page, 'Cerrar').click();

  await boton(page, /^Fecha: /).click();
  // The exact match matters: otherwise 14 and 24 would fit as well.
  await page.getByRole('dialog').getByText('4', { exact: true }).click();
  await boton(page, 'Aceptar la fecha').click();
  await boton(page, 'Vista previa').click();
  await expect(texto(page, 'No se pudo generar la vista previa')).toBeVisible();
  await expect(texto(page, /^La fecha es anterior a la última factura de la serie/)).toBeVisible();

  // The message comes with its own remedy, and the invoice can be approved without opening the
  // calendar again.
  await boton(page, 'Poner la fecha de hoy').click();
  await boton(page, 'Aprobar').click();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'Factura F2026-006 emitida')).toBeVisible();
  // The second preview, at index 1, had the new price and today's date. The first had the old
  // price and the third the refused date. What is issued must equal what was last seen as a good
  // PDF.
  expect(platform.sent('POST', VENTAS)[0]!.body).toEqual(
    platform.sent('POST', `${VENTAS}/vista-previa`)[1]!.body,
  );
});

test('after a lost answer the form warns of a second invoice, and the list has the first', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/ventas');
  await nuevaConLinea(page);
  // A refusal is an answer: nothing was issued, so the next question must be the plain one, with
  // no warning.
  platform.fault({ method: 'POST', path: VENTAS, times: 1, answer: refuse(403, 'sin_permiso_facturar') });
  await boton(page, 'Aprobar').click();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'No se pudo emitir')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // A refusal leaves no doubt.
  platform.fault({ method: 'POST', path: VENTAS, drop: 'answer' });
  await boton(page, 'Aprobar').click();
  await expect(texto(page, /^La factura de 121,00 €/)).toBeVisible();
  await boton(page, 'Emitir').click();
  // Waits for the question to close, so that the next tap reaches the form and opens a new one.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await boton(page, 'Aprobar').click();
  await expect(texto(page, PUEDE_QUE_YA)).toBeVisible();
  // The button turns red because issuing again may now make a second invoice.
  await expect(boton(page, 'Emitir')).toHaveCSS('background-color', 'rgb(220, 38, 38)');
  await boton(page, 'Cancelar').click();

  await boton(page, 'Volver').click();
  // Leaving warns as well: the usual text would say that the invoice will not be issued, which may
  // no longer be true.
  await expect(texto(page, /^Puede que ya se haya emitido: .* Si sales ahora/)).toBeVisible();
  await boton(page, 'Descartar').click();
  await expect(page.getByText(/F2026-006 · /)).toBeVisible();
  // Counted in the platform's own data, where an invoice issued twice would show whatever the list
  // displays.
  expect(platform.of(finanzas).sociedad('FARO').emitidas).toHaveLength(13);
});

test('an issued invoice is told although its form has gone, or the lists never come', async ({
  app,
  page,
  platform,
}) => {
  // Ends at the tap and does not wait for the outcome, so each caller can leave or be held up
  // while the POST is under way.
  async function emitirUna() {
    await nuevaConLinea(page);
    await boton(page, 'Aprobar').click();
    await boton(page, 'Emitir').click();
  }
  await abrirFinanzas(app, '/ventas');
  const lenta = platform.hold('POST', VENTAS);
  await emitirUna();
  // The form is gone before the answer comes, so the notice and the refreshed list cannot depend
  // on it.
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  lenta.release();
  await expect(texto(page, 'Factura F2026-006 emitida')).toBeVisible();
  await expect(page.getByText(/F2026-006 · /)).toBeVisible();
  await expect(page).toHaveURL(/\/ventas$/);

  // This hold is never released. Opening the new invoice must not wait for the list to be read
  // again.
  platform.hold('GET', VENTAS);
  await emitirUna();
  await expect(texto(page, 'Factura F2026-007 emitida')).toBeVisible();
  await expect(page).toHaveURL(/\/venta\/\d+$/);
  expect(platform.sent('POST', VENTAS)).toHaveLength(2);
});

test('an invoice that was on its way when the app ended is in the list after a restart', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/ventas');
  await nuevaConLinea(page);
  // Keeps the platform's own array and not a copy, so the poll after the restart sees it grow.
  const { emitidas } = platform.of(finanzas).sociedad('FARO');
  const antes = emitidas.length;
  const emision = platform.hold('POST', VENTAS);
  await boton(page, 'Aprobar').click();
  await boton(page, 'Emitir').click();
  // Reloading before the request has left would cancel it, and there would be no invoice to find.
  await expect.poll(() => platform.sent('POST', VENTAS)).toHaveLength(1);

  await page.reload();
  // The page that asked is gone, yet the platform still books the invoice. No answer can tell the
  // app about it.
  emision.release();
  await expect.poll(() => emitidas).toHaveLength(antes + 1);
  await boton(page, 'Volver').click();
  await pestana(page, 'Ventas').click();
  // A list kept from before the restart would lack this invoice, so it has to be read again.
  await expect(page.getByText(/F2026-006 · /)).toBeVisible();
});

test('an invoice from a credit says when it misses the amount, and leads back to the matched movement', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/movimiento/306');
  await boton(page, 'Nuevo documento').click();
  await expect(
    texto(page, 'Nace de un abono del banco de 181,50 €: al aprobar queda casada con él.'),
  ).toBeVisible();
  // The price is proposed without VAT: 181,50 / 1,21 = 150.
  await expect(campo(page, 'Precio de la línea 1')).toHaveValue('150');
  const parcial = texto(page, 'El total no coincide con el abono de 181,50 €: el casado quedará parcial.');
  await expect(parcial).toHaveCount(0);
  // One cent less is enough: 149,99 and its VAT of 31,50 make 181,49, not 181,50.
  await campo(page, 'Precio de la línea 1').fill('149,99');
  await expect(parcial).toBeVisible();
  await elegirCliente(page, LUCIA);

  await app.cutNetwork();
  await expect(
    texto(page, 'Sin conexión: las escrituras se desactivan hasta que vuelva la red.'),
  ).toHaveCount(2);
  await expect(boton(page, 'Aprobar')).toBeDisabled();
  await app.restoreNetwork();
  // Back to the exact amount, so that the match will be complete.
  await campo(page, 'Precio de la línea 1').fill('150');

  await boton(page, 'Aprobar').click();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'Factura F2026-006 emitida y casada con el movimiento')).toBeVisible();
  // An invoice born from a movement returns to that movement, not to its own detail as the others
  // do.
  await expect(page).toHaveURL(/\/movimiento\/306$/);
  await expect(boton(page, 'Aprobar')).toHaveCount(0);
  // The notice also names the invoice, followed by «emitida». The pattern leaves it out, so only
  // the movement's own mention counts.
  await expect(page.getByText(/F2026-006(?! emitida)/)).toBeVisible();
  await expect(boton(page, 'Nuevo documento')).toHaveCount(0);
  // The date is 9 March, although the other invoices here are dated the 10th, and nobody has typed
  // it. The movement's id is what ties the invoice to the credit.
  expect(platform.sent('POST', VENTAS)[0]!.body).toMatchObject({
    banco_mov_id: 306,
    fecha_emision: '2026-03-09',
  });
});
