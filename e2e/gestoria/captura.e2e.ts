/*
 * Tests the capture of a vehicle transfer: parties, identity photos, vehicle papers, price,
 * phones, summary and saving. Scanned pages are copied to the browser's cache storage and the
 * draft survives a reload; the copies have to disappear once the transfer is saved or the capture
 * is begun anew. `copias` counts them, while the request log shows what was sent. The scanner is a
 * fake device whose answer a test can swap, and held or refused answers play the bad line.
 */
import type { Page } from '@playwright/test';

import { RETRATO } from '../../fake-api/areas/imagen';
import { boton, OFICINA, texto } from '../gestion/pasos';
import { dobleToque } from '../support/dobleToque';
import { pulsar, responder } from '../support/locators';
import { expect, test } from '../support/test';
import {
  abrirCaptura,
  abrirConPartes,
  campo,
  DOCUMENTOS,
  elegir,
  ESCANER,
  escanear,
  subidas,
  TRAMITES,
} from './pasos';

const BUSQUEDA = '/mobile/contactos/search';
const LECTURA = '/mobile/gestoria/leer-vehiculo';

/**
 * Opening a cache that does not exist creates it, so before any scan the count is 0 and not an
 * error.
 */
const copias = (page: Page) =>
  page.evaluate(async () => (await (await caches.open('kovri-files')).keys()).length);

test('a whole transfer, from the hub to what the platform was sent', async ({ app, page, platform }) => {
  // One side of a passport is enough to drop the seller's photo step, which takes the total from
  // 11 steps to 10.
  const adjuntos = [{ id: 1, documento_tipo: 'pasaporte', subtipo: 'anverso' }];
  platform.fault({ path: '/mobile/contactos/504/adjuntos', answer: { status: 200, body: { adjuntos } } });
  await app.prepare({ ...OFICINA, device: ESCANER });
  await app.open('/gestoria');
  await boton(page, /^Nuevo trámite/).click();
  await expect(boton(page, 'Renta')).toBeDisabled();
  await boton(page, 'Transferencia').click();
  await expect(texto(page, 'Paso 1 de 11')).toBeVisible();
  await expect(boton(page, 'Paso anterior')).toBeDisabled();
  await elegir(page, 'comprador', 'TERESA');
  await elegir(page, 'vendedor', 'MANUEL');

  // His passport is on file: only her photo is asked for.
  await expect(texto(page, 'Paso 3 de 10')).toBeVisible();
  await escanear(page, 'Foto DNI comprador');
  await app.device('document-scanner', { status: 'unavailable' });
  await boton(page, 'Escanear').click();
  await expect(texto(page, 'Escáner no disponible en este dispositivo')).toBeVisible();
  // The scanner is first absent, then gives one page, then its usual set. The repeat replaces the
  // earlier scan, so 3 pages are announced, not 1 + 3 = 4.
  await app.device('document-scanner', { status: 'done', pages: [RETRATO] });
  await boton(page, 'Escanear').click();
  await expect(texto(page, '1 página capturada — revisa antes de aceptar')).toBeVisible();
  await app.device('document-scanner', ESCANER['document-scanner']);
  await boton(page, 'Repetir escaneo').click();
  await expect(texto(page, '3 páginas capturadas — revisa antes de aceptar')).toBeVisible();
  await boton(page, 'Aceptar').click();

  // The reading is held so that the plate can be typed while it runs. Its answer then fills the
  // brand, and also the chassis number in the body below, which no step types.
  const lectura = platform.hold('POST', LECTURA);
  await escanear(page, 'Permiso de circulación');
  await expect(texto(page, 'Leyendo el permiso de circulación…')).toBeVisible();
  await campo(page, 'Matrícula del vehículo').fill('5566 jkl');
  lectura.release();
  await expect(campo(page, 'Marca y modelo')).toHaveValue('SEAT LEÓN');
  await campo(page, 'Kilómetros').fill('120.000');
  // A price with a thousands dot is refused, though kilometres take one: 120.000 is sent as
  // 120000. Written as 3500,5 the price is sent as 3500.5 and shown as 3.500,50 €.
  await campo(page, 'Importe de la compraventa en euros').fill('3.500,50');
  await expect(boton(page, 'Continuar')).toBeDisabled();
  await campo(page, 'Importe de la compraventa en euros').fill('3500,5');
  await boton(page, 'Continuar').click();
  await boton(page, /^Saltar/).click();

  await expect(campo(page, 'Teléfono comprador')).toHaveValue('956221408');
  await campo(page, 'Teléfono vendedor').fill('622-418-930');
  await expect(texto(page, /^Revisa el formato/)).toBeInViewport();
  await expect(boton(page, 'Continuar')).toBeDisabled();
  // Outer spaces are cut and inner ones kept, so `622 418 930` is sent; the hyphens above were
  // refused.
  await campo(page, 'Teléfono vendedor').fill(' 622 418 930 ');
  // The second tap is aimed at the save button of the summary. The single request below, with the
  // note typed later, proves that nothing was saved early.
  await dobleToque(page, boton(page, 'Continuar'), boton(page, 'GUARDAR TRÁMITE'));
  await expect(texto(page, 'SEAT LEÓN · 5566 JKL · 120.000 km · 3.500,50 €')).toBeVisible();
  await expect(boton(page, 'Contrato: Saltado')).toBeVisible();
  await campo(page, 'Notas').fill('Recoge el viernes');
  // 2 pages of the buyer's photo, 3 of the technical sheet and 2 of the permit make 7.
  expect(await copias(page)).toBe(7);
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(texto(page, 'Trámite guardado')).toBeVisible();

  expect(platform.sent('POST', TRAMITES).map(({ body }) => body)).toEqual([
    {
      comprador: { persona_id: 606, nombre: 'TERESA MARÍN AGUILAR', dni: '44556677L', telefono: '956221408' },
      vendedor: {
        persona_id: 604,
        nombre: 'MANUEL ORTIZ CABRERA',
        dni: '28765432E',
        telefono: '622 418 930',
      },
      matricula: '5566 JKL',
      marca: 'SEAT LEÓN',
      bastidor: 'VSSZZZ5FZHR045812',
      kilometros: 120000,
      precio: 3500.5,
      notas: 'Recoge el viernes',
    },
  ]);
  // Keeps the parts whose bytes equal the scanned image, so a damaged upload would be missing from
  // the list. The 13 digits between kind and page number give way to a space, which makes the
  // names comparable.
  const archivos = (ruta: string) =>
    platform
      .sent('POST', ruta)
      .flatMap(({ form }) =>
        form.filter(({ name, bytes }) => name === 'file' && bytes.toString('base64') === RETRATO),
      )
      .map(({ filename }) => filename!.replace(/_\d{13}_/, ' '));
  const ficha = ['ficha_tecnica 0.jpg', 'ficha_tecnica 1.jpg', 'ficha_tecnica 2.jpg'];
  const permiso = ['permiso_circulacion 0.jpg', 'permiso_circulacion 1.jpg'];
  // The reading gets the permit first and then two pages of the technical sheet; the third goes up
  // with the documents alone.
  expect(archivos(LECTURA)).toEqual([...permiso, ...ficha.slice(0, 2)]);
  expect(archivos(DOCUMENTOS)).toEqual(['dni_comprador 0.jpg', 'dni_comprador 1.jpg', ...ficha, ...permiso]);
  await expect.poll(() => copias(page)).toBe(0);

  await boton(page, 'Volver a gestoría').click();
  await boton(page, /^Nuevo trámite/).click();
  await expect(texto(page, '¿Qué trámite quieres hacer?')).toBeVisible();
});

test('a party that is changed after its photo leaves nothing of the former person', async ({
  app,
  page,
  platform,
}) => {
  await abrirConPartes(app);
  await escanear(page, 'Foto DNI comprador');
  await escanear(page, 'Foto DNI vendedor');
  await boton(page, 'Resumen').click();
  await boton(page, 'Vendedor: Hecho').click();
  await pulsar(page, 'Dar de alta al vendedor', /^Teclear los datos/);
  await campo(page, 'Nombre').fill('Luis');
  await boton(page, 'Resumen').click();
  // A half-filled form asks before it is left. Staying keeps the name; leaving drops it, and the
  // seller chosen before is still there to go on with.
  await responder(page, 'Salir sin guardar', 'Seguir aquí');
  await expect(campo(page, 'Nombre')).toHaveValue('LUIS');
  await boton(page, 'Paso anterior').click();
  await responder(page, 'Salir sin guardar', 'Salir');
  await expect(texto(page, '¿Quién es el comprador?')).toBeVisible();
  await boton(page, 'Resumen').click();
  await boton(page, 'Vendedor: Hecho').click();
  await boton(page, 'Seguir con MANUEL ORTIZ CABRERA').click();
  await expect(page.getByRole('heading', { name: 'Ficha técnica' })).toBeVisible();

  await boton(page, 'Resumen').click();
  await boton(page, 'Comprador: Hecho').click();
  await campo(page, 'Buscar comprador').fill('11111111H');
  await expect(texto(page, 'Nadie con «11111111H». Dalo de alta abajo.')).toBeVisible();
  await boton(page, 'Dar de alta al comprador').click();
  await boton(page, /^Teclear los datos/).click();
  await campo(page, 'Nombre').fill('Ana');
  await page.getByLabel('Apellido 1').fill('Ruiz');
  await boton(page, 'Continuar').click();
  // The earlier photo belonged to the former buyer, so the step comes back for the new one.
  await expect(page.getByRole('heading', { name: 'Foto DNI comprador' })).toBeVisible();

  await boton(page, 'Resumen').click();
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(texto(page, 'Trámite guardado')).toBeVisible();
  // The DNI was typed only in the search and is carried into the sign-up.
  expect(platform.sent('POST', TRAMITES)[0]!.body.comprador).toEqual({
    persona_id: 801,
    nombre: expect.stringMatching(/^Ana Ruiz$/i),
    dni: '11111111H',
  });
  // The former buyer's pages were scanned but must not go up, so the seller's two are the whole
  // list.
  expect(subidas(platform)).toEqual(['dni_vendedor', 'dni_vendedor']);
});

test('the search for a party on a bad line, and a capture that is begun anew', async ({
  app,
  page,
  platform,
}) => {
  await abrirCaptura(app);
  const buscar = campo(page, 'Buscar comprador');
  await buscar.fill('ZZZ');
  await expect(texto(page, 'Nadie con «ZZZ». Dalo de alta abajo.')).toBeVisible();
  // Held first and refused on release, so that the busy sign and the failure can both be seen.
  const busqueda = platform.hold('GET', BUSQUEDA, { status: 403 });
  await buscar.fill('NOELIA');
  await expect(page.getByLabel('Buscando')).toBeVisible();
  await expect(texto(page, /^Nadie con/)).toHaveCount(0);
  busqueda.release();
  await expect(texto(page, 'No se pudo buscar.')).toBeVisible();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await boton(page, /^Elegir a NOELIA/).click();
  await expect(texto(page, /^Esta ficha no tiene persona asociada/)).toBeVisible();

  platform.fault({ path: '/mobile/contactos/506', times: 1, answer: { status: 403 } });
  await elegir(page, 'comprador', 'TERESA');
  await expect(texto(page, 'No se ha podido abrir la ficha. Inténtalo de nuevo.')).toBeVisible();

  // Her record comes after the step was left, and chooses nobody.
  const ficha = platform.hold('GET', '/mobile/contactos/506');
  await boton(page, /^Elegir a TERESA/).click();
  await boton(page, 'Resumen').click();
  // The wait is registered before the release, or a quick response would be missed. Once it ends,
  // the late record has had its chance to choose someone.
  const ultima = page.waitForResponse(/506\/adjuntos/);
  ficha.release();
  await ultima;
  await boton(page, 'Ficha técnica: Pendiente').click();
  await escanear(page, 'Ficha técnica');

  await page.reload();
  await expect(texto(page, /^Quedó a medias el 10\/3\/2026 a las 10:0\d\./)).toBeVisible();
  await boton(page, 'Retomar captura').click();
  await expect(texto(page, '¿Quién es el comprador?')).toBeVisible();
  await page.reload();
  // `Transferencia` is on the next screen, where a second tap could start another capture at once.
  await dobleToque(page, boton(page, 'Empezar de nuevo'), boton(page, 'Transferencia'));
  await expect.poll(() => copias(page)).toBe(0);
});

test('a full device, papers that cannot be read and locked drafts lose nothing', async ({
  app,
  page,
  platform,
}) => {
  // On a screen this small a message may lie out of view unless the app scrolls to it, which gives
  // the viewport checks their point.
  await page.setViewportSize({ width: 320, height: 568 });
  await abrirCaptura(app);
  await boton(page, 'Resumen').click();
  await boton(page, 'Permiso de circulación: Pendiente').click();
  await boton(page, 'Escanear').click();
  // There is no room for the second page, once.
  await page.evaluate(() => {
    const { put } = Cache.prototype;
    // Counts the writes so that the second alone fails: page 1 is stored, page 2 is refused, and
    // the retry passes with writes 3 and 4.
    let paginas = 0;
    Cache.prototype.put = function (...args) {
      return ++paginas === 2 ? Promise.reject(new Error('full')) : put.apply(this, args);
    };
  });
  await boton(page, 'Aceptar').click();
  await expect(texto(page, /^No se pudieron guardar las páginas/)).toBeInViewport();
  // The page already stored is removed again, so no half set is left behind.
  await expect.poll(() => copias(page)).toBe(0);

  platform.fault({ path: LECTURA, times: 1, answer: { status: 403 } });
  await boton(page, 'Aceptar').click();
  await expect(texto(page, /^No se ha podido leer el permiso de circulación/)).toBeVisible();
  const importe = campo(page, 'Importe de la compraventa en euros');
  await importe.fill('3.500,50');
  await expect(texto(page, /^Importe no válido/)).toBeInViewport({ ratio: 1 });
  await importe.fill('3500');
  await boton(page, 'Continuar').click();

  // The answer has a brand, but `es_documento` is 0, so the brand must not reach the field.
  const body = { es_documento: 0, marca: 'SEAT' };
  platform.fault({ path: LECTURA, times: 1, answer: { status: 200, body } });
  // The first reading failed, so coming back to the step asks for it again.
  await boton(page, 'Paso anterior').click();
  await expect(texto(page, /^No se ha reconocido el permiso de circulación/)).toBeVisible();
  await expect(campo(page, 'Marca y modelo')).toHaveValue('');

  // Runs ahead of the app's own scripts at each later load. Reading the draft throws until
  // `abierto` is set on the window, as if the storage were still locked.
  await page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      if (key.includes('tramite-captura') && !('abierto' in window)) throw new Error('locked');
      return getItem.call(this, key);
    };
  });
  await page.reload();
  // A draft that cannot be read has to be told apart from having none, or the capture would seem
  // lost.
  await expect(texto(page, 'No se pudo cargar')).toBeVisible();
  await page.evaluate(() => void Object.assign(window, { abierto: true }));
  await boton(page, 'Reintentar').click();
  await boton(page, 'Retomar captura').click();
  await boton(page, 'Resumen').click();
  await expect(texto(page, '3.500 €')).toBeVisible();
  expect(await copias(page)).toBe(2);
});
