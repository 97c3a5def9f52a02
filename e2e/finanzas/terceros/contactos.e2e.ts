/*
 * Drives the contact list and the contact card in a browser, against a fake platform whose data
 * and answers each test can alter, delay or refuse. Every test enters through abrirFinanzas, acts
 * on what is on screen, and checks the visible text; some also check the requests that
 * platform.sent has recorded. A request caught by platform.hold waits for its release, so the hold
 * has to be set before the tap that causes the request, and whatever belongs to the waiting time
 * is checked before the release.
 */
import { finanzas } from '../../../fake-api/areas/finanzas';
import { campo } from '../../support/locators';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, elegirSociedad, texto } from '../pasos';

const LISTA = '/mobile/finanzas/terceros';
/**
 * The :id stays a pattern, so hold, fault and sent reach the card of whichever contact is open.
 */
const FICHA = `${LISTA}/:id`;

test('the list is searched, filtered and grown, and never stands under another company', async ({
  app,
  page,
  platform,
}) => {
  const { terceros } = platform.of(finanzas).sociedad('FARO');
  // The loop stops on the length and not on i, so the company ends with 45 contacts however many
  // it began with. A first page of 40 then leaves the 5 that the button below offers.
  for (let i = 0; terceros.length < 45; i++)
    terceros.push({ id: 900 + i, nombre: `Zubiri ${i}`, nif: null, tipo: 'fisica', cuentas: {} });
  // Takes the latest list request only. Before there is one it gives undefined, and the polls
  // simply try again.
  const pedido = () => platform.sent('GET', LISTA).at(-1)?.query;
  await abrirFinanzas(app, '/terceros');
  await expect(boton(page, /(Cliente|Proveedor)$/).first()).toHaveAccessibleName(
    'Begoña Ochoa Ruiz, 15840327C, Proveedor',
  );
  await boton(page, 'Cargar más (5)').click();
  // Growing the list asks again with a limit of 80, 40 more than before, and not for a second
  // page.
  await expect.poll(pedido).toEqual({ empresa: 'FARO', limit: '80' });

  await boton(page, 'Clientes').click();
  // A new filter brings the limit back from 80 to 40.
  await expect.poll(pedido).toEqual({ empresa: 'FARO', rol: 'cliente', limit: '40' });
  // Typed with spaces on both sides, yet the message quotes the word without them.
  await campo(page, 'Buscar contactos').fill(' obra ');
  await expect(texto(page, 'Nadie coincide con «obra»')).toBeVisible();
  await campo(page, 'Buscar contactos').fill('arga');
  const arga = boton(page, 'Talleres Arga, S.L., B31558109, Cliente y Proveedor');
  await expect(arga).toBeVisible();

  // The hold opens a gap between leaving one company and hearing about the next. The old row must
  // go within that gap, and not only once the 403 arrives.
  const linea = platform.hold('GET', LISTA, { status: 403 });
  await elegirSociedad(page, 'Andrés Vega Ríos');
  await expect(arga).toBeHidden();
  linea.release();
  await expect(texto(page, 'Este perfil no tiene acceso a finanzas.')).toBeVisible();
  await expect(boton(page, 'Reintentar')).toBeVisible();
});

test('a card: its figures by period, its IBAN, and the way to its invoices', async ({
  app,
  page,
  platform,
  context,
}) => {
  // Needed because the test reads back what the card has copied.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await abrirFinanzas(app, '/terceros');
  await boton(page, /^Talleres Arga/).click();
  // The clutch: 500 € and its VAT, of which 205 € are paid.
  for (const cifra of ['Facturado 605,00 €', 'Pagado 205,00 €', 'Pendiente 400,00 €'])
    await expect(boton(page, cifra)).toBeVisible();
  await expect(page.getByLabel('Comprado por mes: 3 meses, total 605,00 €')).toBeVisible();

  // While the new period is on its way the earlier figures stay, marked as being updated. Without
  // the hold that moment could pass before it is checked.
  const linea = platform.hold('GET', FICHA);
  await page.getByRole('tab', { name: 'Hoy' }).click();
  await expect(texto(page, / · actualizando…$/)).toBeVisible();
  await expect(boton(page, 'Pendiente 400,00 €')).toBeVisible();
  linea.release();
  await expect(texto(page, 'Sin documentos en este periodo')).toBeVisible();

  // A period that fails shows no other period's figures, and leaves the way back.
  platform.heal();
  platform.fault({ path: FICHA, answer: { status: 403 } });
  await page.getByRole('tab', { name: 'Mes' }).click();
  await expect(texto(page, 'No se pudo cargar')).toBeVisible();
  await expect(texto(page, 'Sin documentos en este periodo')).toBeHidden();
  // Takes the refusal away, since the year is opened again further down and must load.
  platform.heal();

  await page.getByRole('link', { name: /^Mapa: Avenida de Villava/ }).click();
  await expect(texto(page, 'No hay ninguna app de mapas disponible')).toBeVisible();
  // The IBAN is shown in groups of four, but it has to reach the clipboard without spaces.
  const iban = boton(page, 'IBAN ES91 2100 0418 4502 0005 1332');
  await iban.click();
  await expect(texto(page, 'IBAN copiado')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('ES9121000418450200051332');
  // Makes every later copy on this page fail. The void keeps the callback from returning the
  // function it has just assigned.
  await page.evaluate(() => void (navigator.clipboard.writeText = () => Promise.reject(new Error('denied'))));
  await iban.click();
  await expect(texto(page, 'No se pudo copiar el IBAN')).toBeVisible();

  // The period chosen here travels to the purchases: the year runs from 1 January to 10 March, not
  // to 31 December.
  await page.getByRole('tab', { name: 'Año 2026' }).click();
  await boton(page, 'Pendiente 400,00 €').click();
  await expect(page).toHaveURL(/\/compras/);
  await expect
    .poll(() => platform.sent('GET', '/mobile/finanzas/recibidas').map(({ query }) => query))
    .toContainEqual(
      expect.objectContaining({
        tercero: '14',
        pendiente_pago: '1',
        desde: '2026-01-01',
        hasta: '2026-03-10',
      }),
    );

  // The card waits below the tabs, where the company can be changed.
  await elegirSociedad(page, 'Andrés Vega Ríos');
  // The card of contact 14 was opened under FARO. Coming back to it under another company must not
  // show the old data.
  await page.goBack();
  await expect(texto(page, 'Este contacto no está en la sociedad activa.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Contacto', exact: true })).toBeVisible();
});

test('a correction is refused, and then sends only what has changed, once', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/tercero/14');
  await boton(page, 'Corregir datos').click();
  await boton(page, 'Guardar').click();
  await expect(texto(page, 'No has cambiado nada.')).toBeVisible();

  // The space in front and the double one inside are both gone in the name that is sent: «Arga
  // Motor, S.L.».
  await campo(page, 'Nombre o razón social').fill(' Arga  Motor, S.L.');
  await campo(page, 'NIF / CIF').fill('12345678-z');
  await boton(page, 'Guardar').click();
  await expect(texto(page, /^Ese NIF ya es de otro contacto/)).toBeVisible();

  // This is the contact's own NIF in lower case. It counts as unchanged, so the body below has no
  // NIF.
  await campo(page, 'NIF / CIF').fill('b31558109');
  // An emptied field is a change like any other: it is sent as an empty string, and the link to
  // call goes away.
  await campo(page, 'Teléfono').fill('');
  // Keeps the saving unfinished, so that the second click and the Escape both fall while it is
  // under way.
  const linea = platform.hold('PATCH', FICHA);
  await boton(page, 'Guardar').dblclick();
  await page.keyboard.press('Escape');
  await expect(boton(page, 'Cancelar')).toBeDisabled();
  linea.release();
  await expect(
    texto(page, 'Datos corregidos · 3 facturas actualizadas · 1 en periodo cerrado sin tocar'),
  ).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Arga Motor, S.L.' })).toBeVisible();
  await expect(page.getByRole('link', { name: /^Llamar/ })).toBeHidden();
  // Dropping the first leaves out the PATCH refused for its NIF. One body remains, so neither the
  // unchanged form nor the second click sent its own.
  expect(
    platform
      .sent('PATCH', FICHA)
      .slice(1)
      .map(({ body }) => body),
  ).toEqual([{ empresa: 'FARO', actualizar_documentos: true, nombre: 'Arga Motor, S.L.', telefono: '' }]);

  await app.cutNetwork();
  await expect(boton(page, 'Corregir datos')).toBeHidden();
});

test("a card of nothing but an id, and another company's", async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/tercero/21');
  await expect(texto(page, 'Este contacto no está en la sociedad activa.')).toBeVisible();

  // Lists that are null and fields that are absent must give the texts for missing data, not a
  // broken card.
  platform.fault({ path: FICHA, answer: { status: 200, body: { id: '21', roles: null, resumen: null } } });
  await page.reload();
  for (const text of ['Sin NIF', 'Sin documentos todavía', 'Sin teléfono, email ni dirección.'])
    await expect(texto(page, text)).toBeVisible();
  // The card was opened by its address, with no screen to return to, so the way back is the panel.
  await boton(page, 'Volver').click();
  await expect(page).toHaveURL(/\/panel$/);
});
