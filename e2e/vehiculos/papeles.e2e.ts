import type { Page } from '@playwright/test';

import { RETRATO } from '../../fake-api/areas/imagen';
import { expect, test } from '../support/test';
import { API, boton, conFoto, partes, PROFESOR, retener, toast } from './pasos';

/** The names of the copies on the phone. */
const copias = (page: Page) =>
  page.evaluate(async () => {
    const guardadas = await (await caches.open('kovri-files')).keys();
    return guardadas.map(({ url }) => decodeURIComponent(url).split('papeles-vehiculo/')[1]).sort();
  });

const indice = (page: Page) =>
  page.evaluate(() => localStorage.getItem('kovri-mobile/profesor-papeles-vehiculo'));

test('papers are copied, shown after a restart without coverage, and gone after logout', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculo/301');
  await expect.poll(() => indice(page)).toContain('301:poliza');
  expect(await copias(page)).toEqual([
    '301/ficha_tecnica-file-101.pdf',
    '301/permiso_circulacion-file-102.jpg',
    '301/poliza-file-103.pdf',
  ]);

  platform.reach(false);
  await app.open('/vehiculos');
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  // The second of two taps opens no second record.
  await boton(page, 'Ver ficha completa del vehículo').evaluate(async (uno: HTMLElement) => {
    uno.click();
    await new Promise((resolve) => setTimeout(resolve, 80));
    uno.click();
  });
  await boton(page, 'Ver permiso de circulación').click();
  await expect(page.getByText('Sin conexión · guardado el 10/03')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Permiso de circulación' })).toHaveJSProperty(
    'naturalWidth',
    840,
  );
  await expect(boton(page, 'Sustituir este documento')).toBeHidden();
  await expect(page.getByText('Vencimientos')).toHaveCount(1);
  await boton(page, 'Cerrar').click();

  // The renderer comes from the platform: without it a PDF goes to another app.
  await boton(page, 'Ver seguro').click();
  await expect(page.getByText('No se puede mostrar el PDF aquí sin conexión.')).toBeVisible();
  await boton(page, 'Abrir con otra aplicación').last().click();
  await expect
    .poll(() => page.evaluate(() => (window as any).__KOVRI_SHARED__))
    .toEqual([
      {
        mimeType: 'application/pdf',
        uti: 'com.adobe.pdf',
        title: 'Abrir seguro con…',
        size: expect.any(Number),
      },
    ]);
  await app.device('sharing', { status: 'unavailable' });
  await boton(page, 'Abrir con otra aplicación').first().click();
  await expect(toast(page)).toContainText('Este teléfono no permite abrirlo con otra aplicación');
  await boton(page, 'Cerrar').click();

  await page.goBack();
  await boton(page, 'Tu cuenta').click();
  await boton(page, 'Cerrar sesión').click();
  await expect(page).toHaveURL(/\/login$/);
  await expect.poll(() => copias(page)).toEqual([]);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/file-10|4821/);
});

test('a PDF of two pages is drawn by the renderer, and only its own frame is listened to', async ({
  app,
  page,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculo/302');
  await boton(page, 'Ver ficha técnica').click();
  const paginas = page.frameLocator('iframe').locator('canvas');
  await expect(paginas).toHaveCount(2);
  await page.evaluate(() => window.postMessage('error', '*'));
  await expect(page.getByRole('dialog').getByRole('progressbar')).toHaveCount(0);
  const conTinta = (canvas: HTMLCanvasElement) =>
    canvas
      .getContext('2d')!
      .getImageData(0, 0, canvas.width, canvas.height)
      .data.some((tono, i) => i % 4 === 0 && tono > 0 && tono < 100);
  await expect.poll(() => paginas.last().evaluate(conTinta)).toBe(true);

  // A page that fails after the first one still gives way to the fallback.
  await paginas.first().evaluate(() => (window as any).say('error'));
  await expect(page.getByText('No se puede mostrar el PDF aquí sin conexión.')).toBeVisible();
});

test('a PDF is opened with script evaluation off, and given up when its first page takes too long', async ({
  app,
  page,
  platform,
}) => {
  const body = `var pdfjsLib = { GlobalWorkerOptions: {}, getDocument({ isEvalSupported }) {
    document.body.append('eval: ' + isEvalSupported);
    return { promise: new Promise(() => {}) };
  } };`;
  await app.prepare(PROFESOR);
  const headers = { 'content-type': 'text/javascript' };
  platform.fault({ path: /pdf\.min\.js$/, answer: { status: 200, headers, body: Buffer.from(body) } });
  await app.open('/vehiculo/302');
  await boton(page, 'Ver ficha técnica').click();
  await expect(page.frameLocator('iframe').getByText('eval: false')).toBeAttached();
  await page.clock.fastForward(20_000);
  await expect(page.getByText('No se puede mostrar el PDF aquí sin conexión.')).toBeVisible();
});

test('without a scanner a paper is replaced through the camera, and its pages outlast a failure', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculo/301');
  await boton(page, 'Ver permiso de circulación').click();
  await conFoto(page, 'Sustituir este documento');
  await expect(page.getByText('Página 1 guardada')).toBeVisible();
  await page.keyboard.press('Escape');
  await conFoto(page, 'Otra página');
  await boton(page, 'Terminar').click();
  await expect(page.getByText('Escáner no disponible: una foto por página')).toBeVisible();
  await expect(page.getByText('4821 KLM · sustituir')).toBeVisible();

  await app.device('document-scanner', { status: 'cancelled' });
  await boton(page, 'Repetir el escaneo').click();
  await expect(page.getByText('2 páginas · máximo 20')).toBeVisible();

  const falla = await retener(page, `${API}/301/documentos`, 'sin respuesta');
  await Promise.all([page.waitForRequest(`**${API}/301/documentos`), boton(page, 'Enviar').click()]);
  await page.keyboard.press('Escape');
  await falla();
  await expect(page.getByText('Sin conexión. Las páginas siguen aquí')).toBeVisible();
  await boton(page, 'Enviar').click();
  await expect(toast(page)).toContainText('Permiso de circulación guardado');
  expect(partes(platform.sent('POST', `${API}/301/documentos`).at(-1))).toEqual([
    'pages=pagina_0.jpg',
    'pages=pagina_1.jpg',
    'sustituir=1',
    'tipo=permiso_circulacion',
  ]);
  await expect
    .poll(() => copias(page))
    .toEqual([
      '301/ficha_tecnica-file-101.pdf',
      '301/permiso_circulacion-file-105.pdf',
      '301/poliza-file-103.pdf',
    ]);
});

test('a scanned policy replaces the one on file only when it is said to be new', async ({
  app,
  page,
  platform,
}) => {
  const scanner = { status: 'done', pages: Array.from({ length: 21 }, () => RETRATO) };
  await app.prepare({ ...PROFESOR, device: { 'document-scanner': scanner } });
  await app.open('/vehiculos');
  await boton(page, 'Seguro: subir la póliza').click();
  await expect(boton(page, 'Añadir páginas')).toBeDisabled();
  await boton(page, 'Quitar la página 1').click();
  await boton(page, 'Añadir páginas').click();
  await expect(page.getByText('20 páginas · máximo 20')).toBeAttached();
  await app.device('document-scanner', { pages: [RETRATO] });
  await boton(page, 'Repetir el escaneo').click();
  await expect(page.getByText('1 página · máximo 20')).toBeVisible();

  await boton(page, 'Enviar').click();
  await boton(page, 'Sí, es nueva').click();
  await expect(toast(page)).toContainText('Póliza del seguro guardado');
  expect(platform.sent('POST', `${API}/301/seguros/documento`).map(partes)).toEqual([
    ['pages=scan_0.jpg'],
    ['pages=scan_0.jpg', 'sustituir=1'],
  ]);
  await boton(page, 'Ver ficha completa del vehículo').click();
  await expect(boton(page, 'Ver seguro')).toContainText('Por completar');
});
