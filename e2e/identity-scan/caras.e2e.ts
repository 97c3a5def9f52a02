/*
 * Covers attaching pictures or a PDF of both faces of a document to a person already chosen in the
 * route. Each test opens the screen with abrir and hands over files with subir. Faults, held
 * answers and stored faces are put into the fake platform before that, since the upload starts as
 * soon as files are chosen. Results are read from the screen, from the requests the platform
 * received, and from its map of faces, keyed by document number and face.
 */
import type { Page } from '@playwright/test';

import { identidad } from '../../fake-api/areas/identidad';
import { RETRATO } from '../../fake-api/areas/imagen';
import { boton } from '../support/locators';
import { type App, expect, test } from '../support/test';

const ADJUNTOS = '/mobile/identidad-adjuntos';
const JPEG = Buffer.from(RETRATO, 'base64');
const PDF = Buffer.from('%PDF-1.4 las dos caras');

async function abrir(app: App, page: Page, device = {}) {
  await app.prepare({ as: 'oficina@kovri.test', device });
  await app.open('/escanear-dni?identidadId=3&n=Luc%C3%ADa');
  // The name comes from the n parameter in the route, so seeing it proves that the link to the
  // person is in place before a caller goes on.
  await expect(page.getByText('Vinculando a: Lucía')).toBeVisible();
}

/** Chooses a source and gives the browser's file dialog its files. */
async function subir(
  page: Page,
  origen: string,
  ...files: [name: string, mimeType: string, buffer: Buffer][]
) {
  await boton(page, /^Escanear con cámara/).click();
  // The wait has to start, without await, before the click that opens the dialog, or the event
  // could pass unseen. It is awaited only once the click is done.
  const dialogo = page.waitForEvent('filechooser');
  await boton(page, new RegExp(`^${origen}`)).click();
  await (await dialogo).setFiles(files.map(([name, mimeType, buffer]) => ({ name, mimeType, buffer })));
}

test('two pictures from the gallery replace the faces stored before, once that was agreed', async ({
  app,
  page,
  platform,
}) => {
  // A face under this key makes the platform object to the first upload, which brings up the
  // question whether to replace it.
  platform.of(identidad).caras.set('12345678Z/anverso', Buffer.from('former'));
  await abrir(app, page);
  await subir(page, 'Desde galería', ['a.jpg', 'image/jpeg', JPEG], ['b.jpg', 'image/jpeg', JPEG]);
  await boton(page.getByRole('alertdialog', { name: 'Documento ya escaneado' }), 'Reemplazar').click();
  await expect(page.getByRole('alertdialog', { name: '✅ DNI guardado' })).toContainText(
    'Anverso y reverso subidos',
  );

  // There are two requests for one choice of files: the first meets the stored face, the second
  // repeats the form with reemplazar added. The field order is checked too, as the names are
  // compared as lists.
  const [first, second] = platform.sent('POST', ADJUNTOS);
  const faces = ['anverso', 'reverso'];
  expect(first!.form.map(({ name }) => name)).toEqual([...faces, 'identidad_id', 'documento_tipo']);
  expect(second!.form.map(({ name }) => name)).toEqual([
    ...faces,
    'identidad_id',
    'documento_tipo',
    'reemplazar',
  ]);
  // Index 1 is the reverso. Equal bytes mean that the agreed request carries the same picture as
  // the refused one.
  expect(second!.form[1]!.bytes.equals(first!.form[1]!.bytes)).toBe(true);
  expect(first!.form[0]).toMatchObject({
    type: 'image/jpeg',
    filename: expect.stringMatching(/^dni_\d+_0\.jpg$/),
  });
  // A JPEG begins with the bytes ff d8, while the seeded text "former" begins with 66 6f, so this
  // tells the new face from the old one.
  expect(platform.of(identidad).caras.get('12345678Z/anverso')!.subarray(0, 2).toString('hex')).toBe('ffd8');
});

test('a file above the limit is refused before anything is sent', async ({ app, page, platform }) => {
  await abrir(app, page);
  // One byte over the limit: 10 * 1024 * 1024 + 1 = 10485761 bytes, filled by repeating the short
  // PDF.
  await subir(page, 'Desde archivos', [
    'dni.pdf',
    'application/pdf',
    Buffer.alloc(10 * 1024 * 1024 + 1, PDF),
  ]);
  await expect(
    page.getByText('El fichero pasa de 10 MB. Prueba con una foto o un PDF más ligero.'),
  ).toBeVisible();
  // The refusal must also leave the screen usable, so another source can be chosen.
  await expect(boton(page, /^Escanear con cámara/)).toBeEnabled();
  expect(platform.sent('POST', ADJUNTOS)).toEqual([]);
});

test('faces that the platform cannot tell apart are scanned one by one', async ({ app, page, platform }) => {
  // With times set to 1 only the PDF gets this answer; the faces scanned afterwards reach the
  // platform's normal handling.
  platform.fault({
    path: ADJUNTOS,
    times: 1,
    answer: { status: 422, body: { error: 'caras_no_distinguidas' } },
  });
  await abrir(app, page, { 'document-scanner': { status: 'done', pages: [RETRATO] } });
  await subir(page, 'Desde archivos', ['dni.pdf', 'application/pdf', PDF]);
  await expect(page.getByText('No he distinguido las dos caras; hazle dos fotos')).toBeVisible();
  await expect(page.getByText('Anverso: la cara con la foto')).toBeVisible();
  await boton(page, 'Continuar').click();
  await expect(page.getByText('Reverso: la cara de atrás')).toBeVisible();
  await boton(page, 'Continuar').click();
  await boton(page.getByRole('alertdialog', { name: '✅ DNI guardado' }), 'OK').click();
  await expect(page.getByText('Escanear documento')).toBeHidden();
  // The simulated scanner hands out RETRATO and JPEG holds its decoded bytes, so equality shows
  // that the second scan was stored as the reverso, unchanged.
  expect(platform.of(identidad).caras.get('12345678Z/reverso')).toEqual(JPEG);
});

test('faces that arrive late do not close the document that is being typed', async ({
  app,
  page,
  platform,
}) => {
  // The delay leaves time to open the manual form and type into it before the upload is answered.
  platform.fault({ path: ADJUNTOS, times: 1, wait: 1500 });
  await abrir(app, page);
  await subir(page, 'Desde archivos', ['dni.pdf', 'application/pdf', PDF]);
  await boton(page, /^Entrada manual/).click();
  await page.getByLabel('Primer apellido').fill('Ruiz');
  await page.getByRole('alertdialog', { name: '✅ DNI guardado' }).getByRole('button').click();
  // Closing the same notice ends the screen in the test above; here the form and its typed value
  // must survive it.
  await expect(page.getByLabel('Primer apellido')).toHaveValue('Ruiz');
});

for (const [status, error] of [
  [422, 'caras_no_distinguidas'],
  [409, 'dni_ya_escaneado'],
] as const)
  test(`a ${status} for somebody whose screen has gone asks nothing of the next person`, async ({
    app,
    page,
    platform,
  }) => {
    // The hold must be in place before the upload, so that the answer arrives only at release,
    // after the screen was closed.
    const silencio = platform.hold('POST', ADJUNTOS, { status, body: { error } });
    await abrir(app, page);
    await subir(page, 'Desde archivos', ['dni.pdf', 'application/pdf', PDF]);
    // Closing before the request has left would test something else, so the test waits until the
    // platform has it.
    await expect.poll(() => platform.sent('POST', ADJUNTOS).length).toBe(1);
    await boton(page, 'Cerrar').click();
    await expect(page.getByText('Vinculando a: Lucía')).toBeHidden();
    silencio.release();
    await expect(page.getByText('No se pudieron subir las fotos del DNI de Lucía.')).toBeVisible();
    // Checked after the message on purpose: before the answer was handled no dialog would be open
    // either, and the check would pass without proving anything.
    await expect(page.getByRole('dialog').or(page.getByRole('alertdialog'))).toBeHidden();
  });
