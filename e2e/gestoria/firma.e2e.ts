/*
 * Follows signature links and drafts from the end of a capture into the review that sends them.
 * abrirContrato leaves procedure 58 with the contract as its one pending step, and the tests then
 * either choose the signers there or skip it with guardarSinContrato and go on from the saved
 * page. Answers are held or refused at chosen moments to look at the page while links are on their
 * way. What was really sent is read from the platform's log through enlaces, in the order of
 * sending.
 */
import type { Page } from '@playwright/test';

import { tramites } from '../../fake-api/areas/tramites';
import { ok, refuse } from '../../fake-api/http';
import type { Platform } from '../../fake-api/platform';
import { boton, OFICINA } from '../gestion/pasos';
import { dobleToque } from '../support/dobleToque';
import { toast as aviso } from '../support/locators';
import { type App, expect, test } from '../support/test';
import { TRAMITES } from './pasos';

const ENLACES = `${TRAMITES}/:id/enlaces`;
const BORRADOR = `${TRAMITES}/:id/borrador/:doc`;

const casilla = (page: Page, name: string) => page.getByRole('checkbox', { name });
/**
 * Joins the values of each request body into one line, such as "firma_legal transmisor contrato",
 * so a single comparison covers kind, party, document and order. The text follows the order of the
 * body's properties.
 */
const enlaces = (platform: Platform) =>
  platform.sent('POST', ENLACES).map(({ body }) => Object.values(body).join(' '));

/** Procedure 58, lacking its contract alone. */
async function abrirContrato(app: App, platform: Platform) {
  // The platform's own record is changed before the app opens, so the capture starts at the
  // contract. Callers get the same object back and can alter later answers through it.
  const tramite = platform.of(tramites).find(({ id }) => id === 58)!;
  tramite.pasos = ['contrato'];
  await app.prepare(OFICINA);
  await app.open('/gestoria/tramite/58/captura');
  return tramite;
}

/**
 * Waits for the saved page, so faults that a test sets afterwards fall to the review and not to
 * the save.
 */
async function guardarSinContrato(page: Page) {
  await boton(page, 'Saltar — quedará pendiente').click();
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(page.getByText('Trámite guardado')).toBeVisible();
}

test('links go one by one in the order chosen, and one that failed is sent again alone', async ({
  app,
  page,
  platform,
}) => {
  await abrirContrato(app, platform);
  await boton(page, /^Enviar firma por WhatsApp/).click();
  // Both parties start ticked, so these two clicks clear them and the button must lock. Ticking
  // the seller again before the buyer sets the order expected at the end: transmisor first, then
  // adquirente.
  await casilla(page, 'Comprador').click();
  await casilla(page, 'Vendedor').click();
  await expect(boton(page, 'Revisar al guardar')).toBeDisabled();
  await casilla(page, 'Vendedor').click();
  await casilla(page, 'Comprador').click();
  await boton(page, 'Revisar al guardar').click();
  await boton(page, 'GUARDAR TRÁMITE').click();

  await dobleToque(
    page,
    boton(page, 'Revisar y enviar a firmar'),
    page.getByText('Volver', { exact: true }).last(),
  );
  await expect(
    page.getByText('9021KDM · TOYOTA YARIS · bastidor VNKKD3D350A312645 · 64.300 km'),
  ).toBeVisible();
  await expect(page.getByText('Precio: 9800 €')).toBeVisible();
  const delVendedor = casilla(page, 'Enviar contrato de compraventa al vendedor');
  await expect(delVendedor).toContainText('Vendedor · TERESA MARÍN AGUILAR');
  await expect(delVendedor).toContainText('656 22 14 08');
  // Opening the review sends nothing by itself; links leave on the button below.
  expect(enlaces(platform)).toEqual([]);

  // The promise's executor runs at once, so soltar is the real resolver before anyone calls it.
  // Until then the first link stays unanswered, and then it is refused; times: 1 spares the other
  // three.
  let soltar = () => {};
  const until = new Promise<void>((resolve) => (soltar = resolve));
  platform.fault({ path: ENLACES, times: 1, until, answer: refuse(403, 'sin_permiso') });
  await boton(page, 'Enviar a firmar (4)').dblclick();
  await expect(casilla(page, 'Enviar mandato del comprador al comprador')).toBeDisabled();
  // With the first answer held, one request is out although four links are marked and the button
  // was clicked twice. The other links wait for their turn.
  await expect.poll(() => enlaces(platform)).toHaveLength(1);
  soltar();
  await aviso(page, '3 enlaces enviados por WhatsApp');
  await expect(delVendedor).toContainText('No se ha podido enviar');
  // The failed link belongs to the first row, so its notice must be on screen without scrolling.
  await expect(page.getByText('1 enlace no se ha podido enviar')).toBeInViewport();
  await expect(page.getByText('Enviado', { exact: true })).toHaveCount(3);

  await boton(page, 'Enviar a firmar (1)').click();
  await aviso(page, '1 enlace enviado por WhatsApp');
  await expect(boton(page, 'Nada marcado para enviar')).toBeDisabled();
  await expect(delVendedor).toBeDisabled();
  // Four links and one repeat make five requests. The contract for the transmisor was refused
  // first and comes again last; the three that went through are not repeated.
  expect(enlaces(platform)).toEqual([
    'firma_legal transmisor contrato',
    'firma_legal transmisor mandato-transmisor',
    'firma_legal adquirente contrato',
    'firma_legal adquirente mandato-adquirente',
    'firma_legal transmisor contrato',
  ]);
});

test('links that fail after the review was closed are still told', async ({ app, page, platform }) => {
  await abrirContrato(app, platform);
  await guardarSinContrato(page);
  await boton(page, 'Revisar y enviar a firmar').click();
  // Nothing is marked when the signers were never chosen, so these clicks tick two links and the
  // button counts (2).
  await casilla(page, 'Enviar contrato de compraventa al comprador').click();
  await casilla(page, 'Enviar mandato del comprador al comprador').click();
  // The answer is an HTTP success whose body says ok: false, which has to count as a failure. It
  // is held so that the review can be closed and reopened while the links are pending.
  const linea = platform.hold('POST', ENLACES, ok({ ok: false }));
  await boton(page, 'Enviar a firmar (2)').click();
  await page.getByText('Volver', { exact: true }).last().click();

  // A review that is opened meanwhile shows them on their way, and offers no second run.
  await boton(page, 'Revisar y enviar a firmar').click();
  await expect(boton(page, 'Enviar a firmar (2)')).toBeDisabled();
  await expect(casilla(page, 'Enviar mandato del comprador al comprador')).toBeChecked();
  await page.getByText('Volver', { exact: true }).last().click();
  await expect(page.getByText('Trámite guardado')).toBeVisible();
  // Released on the saved page, with the review closed: the outcome must reach the user from
  // there. Both links fail, so the notice counts 2.
  linea.release();
  await aviso(page, '2 enlaces no se han podido enviar');
  expect(enlaces(platform)).toHaveLength(2);

  // A failed run leaves no marks behind, so the next review starts with nothing to send.
  await boton(page, 'Revisar y enviar a firmar').click();
  await expect(boton(page, 'Nada marcado para enviar')).toBeDisabled();
});

test('a draft is read with its gaps, after a renewed session too; a refused one says why', async ({
  app,
  page,
  platform,
}) => {
  const tramite = await abrirContrato(app, platform);
  await guardarSinContrato(page);
  // The fields are removed after the save and before the review loads, so the review reads a
  // vehicle with two gaps and names them under the draft.
  Object.assign(tramite, { bastidor: undefined, kilometros: undefined });
  platform.fault({ method: 'GET', path: `${TRAMITES}/:id`, times: 1, answer: refuse(403, 'sin_permiso') });
  await boton(page, 'Revisar y enviar a firmar').click();
  await expect(page.getByText('No se ha podido cargar el trámite.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(boton(page, 'Nada marcado para enviar')).toBeDisabled();

  // One expired token: the app has to renew the session and ask for the draft again, and the
  // canvas in the frame shows that the second answer was drawn.
  platform.fault({ path: BORRADOR, times: 1, answer: refuse(401, 'token_expired') });
  await boton(page, 'Ver borrador de contrato de compraventa').click();
  await expect(page.frameLocator('iframe').locator('canvas')).toHaveCount(1);
  await boton(page, 'Cerrar').click();
  await expect(page.getByText('Le falta: bastidor, kilómetros')).toBeVisible();

  // The seller's data vanish after the review was loaded, so the refusal comes with the draft
  // request itself. Its reason is shown and no frame opens.
  tramite.partes.vendedor = {};
  await boton(page, 'Ver borrador de mandato del vendedor').click();
  await expect(page.getByText('Faltan los datos del vendedor.')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);

  await page.getByText('Volver', { exact: true }).last().click();
  // Null in place of the procedure and its parties must still give a page with placeholders, and
  // no list of gaps.
  platform.fault({ method: 'GET', path: `${TRAMITES}/:id`, answer: ok({ tramite: null, partes: null }) });
  await boton(page, 'Revisar y enviar a firmar').click();
  await expect(page.getByText('Vehículo: —')).toBeVisible();
  await expect(casilla(page, 'Enviar mandato del vendedor al vendedor')).toContainText(
    /Vendedor · sin datos\s*Sin domicilio\s*Sin teléfono: no se le puede enviar/,
  );
  await expect(page.getByText('Le falta:')).toBeHidden();
});

test('a link for a party’s own details is called sent only when it was', async ({ app, page, platform }) => {
  await abrirContrato(app, platform);
  await guardarSinContrato(page);
  // A bare ok: false shows the general message, a warning replaces it, and an answer without ok
  // counts as sent.
  for (const [respuesta, texto] of [
    [{ ok: false }, 'No se pudo enviar el enlace. Inténtalo de nuevo.'],
    [{ ok: false, warning: 'El número no tiene WhatsApp.' }, 'El número no tiene WhatsApp.'],
    [{}, 'Enlace de autorrelleno enviado al vendedor'],
  ] as const) {
    // Clears the platform before each round, so the answer held in the round before does not serve
    // this one.
    platform.heal();
    const linea = platform.hold('POST', ENLACES, ok(respuesta));
    await boton(page, 'Datos del vendedor').click();
    // While one party's link is pending, the other party's button is locked too.
    await expect(boton(page, 'Datos del comprador')).toBeDisabled();
    linea.release();
    await aviso(page, texto);
  }
  // One request per round, three in all. This kind of link names no document, so its line has two
  // words.
  expect(enlaces(platform)).toEqual(Array(3).fill('autorrelleno transmisor'));
});
