/*
 * Follows the inspection report of one course from a failed first load to a report of four pages,
 * with the platform and the scanner failing along the way. Faults are laid down just before the
 * step that should meet them, so the order of the steps matters. The page count shown on screen is
 * the thread: uploads that succeed raise it, and neither a refused upload nor a failed scan may
 * lower it.
 */
import { RETRATO } from '../../fake-api/areas/imagen';
import { ok, refuse } from '../../fake-api/http';
import { expect, test } from '../support/test';
import { aceptar, boton } from './pasos';

const DOCUMENTOS = '/formacion/cursos/:id/documentos';
const CURSO = '/mobile/formacion/cursos/:id';

test('a report is scanned and extended, and no failure can replace it', async ({ app, page, platform }) => {
  await app.prepare({
    as: 'oficina@kovri.test',
    device: { 'document-scanner': { status: 'done', pages: [RETRATO, RETRATO] } },
  });
  // Each of these faults is used up by one request. The first spoils the course and the second the
  // state of its report, which is why the screen needs two separate retries.
  platform.fault({ path: CURSO, answer: refuse(403, 'x'), times: 1 });
  platform.fault({ path: DOCUMENTOS, answer: refuse(403, 'x'), times: 1 });
  await app.open('/curso/301');
  await expect(page.getByText('No se pudo cargar el curso')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('09 de marzo de 2026')).toBeVisible();
  await expect(page.getByLabel('Facturado: 1137€')).toBeVisible();

  await expect(page.getByText('No se pudo consultar el informe.')).toBeVisible();
  // While nobody knows whether a report exists, scanning stays disabled.
  await expect(boton(page, 'Escanear informe')).toBeDisabled();
  await boton(page, 'Reintentar').click();
  await expect(boton(page, 'Escanear informe')).toBeEnabled();

  // From here on the status cannot be read: the upload's own answer says that there is a report.
  platform.fault({ method: 'GET', path: DOCUMENTOS, answer: refuse(403, 'x') });
  await boton(page, 'Escanear informe').dblclick();
  await aceptar(page, 'Informe escaneado', 'Documento subido correctamente (2 pag.)', 'OK');
  await boton(page, 'Escanear mas paginas').click();
  await aceptar(page, 'Informe escaneado', 'Documento subido correctamente (4 pag.)', 'OK');
  // The scanner hands over two pages each time, and their index starts again at 0 with each
  // upload, so both uploads expect the same pair of names.
  const paginas = [0, 1].map((i) => ['files', expect.stringMatching(`^scan_\\d+_${i}\\.jpg$`)]);
  // Two entries in all, so the double click on the scan button sent one upload. The second carries
  // append, which is how 2 pages become 4 instead of being replaced by 2.
  expect(
    platform
      .sent('POST', DOCUMENTOS)
      .map(({ form }) => form.map(({ name, filename, text }) => [name, filename ?? text])),
  ).toEqual([
    [...paginas, ['tipo', 'informe_inspeccion']],
    [...paginas, ['tipo', 'informe_inspeccion'], ['append', '1']],
  ]);

  platform.heal();
  // Healing comes first, to remove the fault on reading the status. The held answer then keeps the
  // upload under way long enough to see its disabled button, and turns into a 500 on release.
  const linea = platform.hold('POST', DOCUMENTOS, refuse(500, 'x'));
  await boton(page, 'Escanear mas paginas').click();
  await expect(boton(page, 'Subiendo informe...')).toBeDisabled();
  linea.release();
  await aceptar(page, 'Error', 'La plataforma ha respondido con un error (500)');
  await app.device('document-scanner', { status: 'failed' });
  await boton(page, 'Escanear mas paginas').click();
  await aceptar(page, 'Error', 'Error al escanear');
  await expect(page.getByText('Informe de inspeccion (4 pag.)')).toBeVisible();

  // The course comes back with empty statistics, and the missing debt must read as 0€.
  platform.fault({ path: CURSO, answer: ok({ id_curso: 301, estadisticas: {} }) });
  await boton(page, 'Actualizar').press('Enter');
  await expect(page.getByLabel('Deuda: 0€')).toBeVisible();
});
