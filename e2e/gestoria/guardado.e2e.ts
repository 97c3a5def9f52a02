/*
 * Breaks the saving of a new capture at different points and checks what is sent again, by whom
 * and how often. The captures begin in abrirConPartes; a test then drops, refuses or holds
 * requests and often leaves or reloads the page before going on. The rule behind the counts is
 * that a step known to have failed may be repeated by the app, while a creation that may have
 * succeeded is repeated by the user alone. Counts come from the platform's log, so a silent
 * duplicate fails the test.
 */
import type { Page } from '@playwright/test';

import { refuse } from '../../fake-api/http';
import { boton, texto } from '../gestion/pasos';
import { dobleToque } from '../support/dobleToque';
import { toast } from '../support/locators';
import { expect, test } from '../support/test';
import { abrirConPartes, campo, DOCUMENTOS, elegir, escanear, subidas, TRAMITES } from './pasos';

/**
 * Shown when the request is known not to have arrived, so the app may retry by itself. The next
 * text is for a creation that may have gone through, where a silent retry could make a second
 * procedure.
 */
const SIN_CONEXION = 'Sin conexión — la captura está guardada en el dispositivo y se reintentará';
const INCIERTO = 'No se sabe si el trámite llegó a crearse. Compruébalo en la web antes de reintentar.';

async function retomar(page: Page) {
  await boton(page, 'Retomar captura').click();
  await boton(page, 'Resumen').click();
}

test('coverage is lost among the uploads and the app restarts: one creation in all', async ({
  app,
  page,
  platform,
}) => {
  await abrirConPartes(app);
  await escanear(page, 'Foto DNI comprador');
  await escanear(page, 'Foto DNI vendedor');
  // This entry has neither answer nor drop, so it lets two uploads pass as normal; the next entry
  // then drops the rest. Of four pages, the buyer's two arrive and the seller's two do not.
  platform.fault({ method: 'POST', path: DOCUMENTOS, times: 2 });
  platform.fault({ method: 'POST', path: DOCUMENTOS, drop: 'request' });
  await boton(page, 'Resumen').click();
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(texto(page, SIN_CONEXION)).toBeInViewport();
  expect(subidas(platform)).toEqual(['dni_comprador', 'dni_comprador']);

  // The reload comes while uploads still fail, so what follows can rest only on the capture kept
  // on the device.
  await page.reload();
  platform.heal();
  await boton(page, 'Retomar captura').click();
  await expect(texto(page, 'Trámite guardado')).toBeVisible({ timeout: 15_000 });
  // The procedure already exists, so the resumed save goes on with the uploads: still one
  // creation, and the two buyer pages are not sent twice.
  expect(platform.sent('POST', TRAMITES)).toHaveLength(1);
  expect(subidas(platform)).toEqual(['dni_comprador', 'dni_comprador', 'dni_vendedor', 'dni_vendedor']);
});

test('a creation whose answer is lost is sent again only by the user', async ({ app, page, platform }) => {
  await abrirConPartes(app);
  // The platform handles the request but its reply is lost, so the app cannot tell whether the
  // procedure exists.
  platform.fault({ method: 'POST', path: TRAMITES, drop: 'answer' });
  await boton(page, 'Resumen').click();
  await dobleToque(page, boton(page, 'GUARDAR TRÁMITE'), boton(page, 'Reintentar'));
  await expect(texto(page, INCIERTO)).toBeVisible();
  platform.heal();

  // A minute passes before the reload and another after it, to give any automatic retry its chance
  // on both sides of a restart.
  await page.clock.fastForward(60_000);
  await page.reload();
  await retomar(page);
  await page.clock.fastForward(60_000);
  // A trial click waits until the button could be pressed but does not press it, so the count
  // below stays at one.
  await boton(page, 'Reintentar').click({ trial: true });
  await expect(texto(page, INCIERTO)).toBeVisible();
  expect(platform.sent('POST', TRAMITES)).toHaveLength(1);

  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Trámite guardado')).toBeVisible();
  expect(platform.sent('POST', TRAMITES)).toHaveLength(2);
});

test('a refusal, the duplicate question both ways, and a capture reopened during its save', async ({
  app,
  page,
  platform,
}) => {
  const duplicados = [{ nombre_completo: 'MANUEL ORTIZ', dni_nie: '28765432E' }];
  const duda = { requiere_confirmacion: true, parte: 'vendedor', duplicados };
  platform.fault({
    method: 'POST',
    path: TRAMITES,
    times: 1,
    answer: { status: 403, body: { error: 'Sin permiso' } },
  });
  // Used after the single 403 above: the next three creations get the duplicate question, and the
  // fifth reaches the platform's own handling.
  platform.fault({ method: 'POST', path: TRAMITES, times: 3, answer: { status: 409, body: duda } });
  await abrirConPartes(app);
  await app.open('/gestoria');
  await boton(page, /^Nuevo trámite/).click();
  await retomar(page);
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(texto(page, 'Sin permiso')).toBeVisible();

  await boton(page, 'Reintentar').click();
  const pregunta = texto(page, /^El VENDEDOR se parece a 1 contacto que ya existe /);
  await expect(pregunta).toContainText('• MANUEL ORTIZ (28765432E)');
  await expect(boton(page, 'GUARDAR TRÁMITE')).toBeHidden();
  // Going back to the data is not a yes. The question closes, and the next save goes out
  // unconfirmed and is asked again.
  await boton(page, 'Revisar datos').click();
  await expect(pregunta).toBeHidden();
  await boton(page, 'GUARDAR TRÁMITE').click();
  // Nobody has said yet whom the next seller resembles.
  await boton(page, 'Vendedor: Hecho').click();
  await elegir(page, 'vendedor', 'LUCÍA');
  await boton(page, 'Resumen').click();
  await expect(pregunta).toBeHidden();
  await boton(page, 'GUARDAR TRÁMITE').click();
  // Held before the yes is given, so the page can be left and reopened while the confirmed
  // creation runs.
  const creacion = platform.hold('POST', TRAMITES);
  await boton(page, 'Sí, continuar').click();
  await expect(boton(page, 'Comprador: Hecho')).toBeDisabled();

  await page.goBack();
  await boton(page, /^Nuevo trámite/).click();
  // Starting afresh during a save would discard the capture being saved, so the button is locked,
  // and the resumed capture shows the save still running.
  await expect(boton(page, 'Empezar de nuevo')).toBeDisabled();
  await boton(page, 'Retomar captura').click();
  await expect(boton(page, /Guardando…/)).toBeDisabled();
  creacion.release();
  await expect(texto(page, 'Trámite guardado')).toBeVisible();
  // Five creations: the 403, three times the question, and the confirmed one. Choosing another
  // seller drops the question, so only the last carries confirmed_action.
  const confirmadas = platform.sent('POST', TRAMITES).map(({ body }) => body.confirmed_action);
  expect(confirmadas).toEqual([undefined, undefined, undefined, undefined, true]);
});

test('neither a retry nor the saved page takes a step away in which something was entered', async ({
  app,
  page,
  platform,
}) => {
  await abrirConPartes(app);
  await boton(page, 'Resumen').click();
  await app.cutNetwork();
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(texto(page, SIN_CONEXION)).toBeVisible();
  await boton(page, 'Datos del vehículo: Pendiente').click();
  await campo(page, 'Matrícula del vehículo').fill('4821LMN');
  await app.restoreNetwork();
  // The network is back and a minute of timers runs, yet nothing is sent: a plate typed but not
  // handed in holds the retry back, and the field keeps its value.
  await page.clock.runFor(60_000);
  await expect(campo(page, 'Matrícula del vehículo')).toHaveValue('4821LMN');
  expect(platform.sent('POST', TRAMITES)).toEqual([]);

  // Handed in, it goes along. While that save runs, a paper is scanned.
  const creacion = platform.hold('POST', TRAMITES);
  await boton(page, 'Continuar').click();
  await expect.poll(() => platform.sent('POST', TRAMITES), { timeout: 15_000 }).toHaveLength(1);
  await boton(page, /^Escanear contrato en papel/).click();
  await boton(page, 'Escanear').click();
  await expect(boton(page, 'Aceptar')).toBeVisible();
  // Waits for the read of the single procedure, whose address ends in its number. The wait must
  // begin before the release, or a quick answer would be missed.
  const detalle = page.waitForResponse((una) => /tramites\/\d+$/.test(una.url()));
  creacion.release();
  await (await detalle).finished();
  // The save has ended, but a scan awaits acceptance. The saved page must not replace it however
  // much time passes.
  await page.clock.runFor(60_000);
  await boton(page, 'Aceptar').click();
  await expect(texto(page, 'Trámite guardado')).toBeVisible({ timeout: 15_000 });
  // One creation carries the plate, and the three pages accepted after it still go up, so the late
  // paper joins the same procedure.
  expect(platform.sent('POST', TRAMITES)).toMatchObject([{ body: { matricula: '4821LMN' } }]);
  expect(subidas(platform)).toEqual(['contrato', 'contrato', 'contrato']);
});

test('a save that fails after its capture was left is told', async ({ app, page, platform }) => {
  await abrirConPartes(app);
  await app.open('/gestoria');
  await boton(page, /^Nuevo trámite/).click();
  await retomar(page);
  const creacion = platform.hold('POST', TRAMITES, refuse(403, 'Sin permiso'));
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(boton(page, /Guardando…/)).toBeDisabled();
  // The capture was entered from /gestoria, so going back lands there with the creation still
  // pending. The refusal must then appear as a toast, since the capture's own page is gone.
  await page.goBack();
  await expect(boton(page, /^Nuevo trámite/)).toBeVisible();
  creacion.release();
  await toast(page, 'Sin permiso');
});
