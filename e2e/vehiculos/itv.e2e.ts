/*
 * Registers ITV reports from a photo, first one whose data contradict the vehicle and then one
 * that cannot be read. A wrong plate is stopped in the app, an earlier date by the platform, and
 * each needs its own checkbox before the report goes through. The second test also lets the
 * reading of an abandoned photo arrive late. The uploaded form parts show what was confirmed,
 * typed or left out.
 */
import { vehiculos } from '../../fake-api/areas/vehiculos';
import { expect, test } from '../support/test';
import { API, boton, campo, conFoto, partes, PROFESOR, retener, toast } from './pasos';

test('a report of another plate and an earlier day needs both confirmations', async ({
  app,
  page,
  platform,
}) => {
  const informe = {
    matricula: '4821 KLN',
    fecha_inspeccion: '2024-03-12',
    km: 0,
    defectos: [{ grado: 'leve' }],
  };
  // Merged over the platform's report before the photo is read; fields not named here, such as the
  // report number 2804417 sent later, keep their values.
  Object.assign(platform.of(vehiculos).informeItv, informe);
  // On so small a screen the date checkbox may lie out of sight, which gives the `toBeInViewport`
  // below its point.
  await page.setViewportSize({ width: 320, height: 568 });
  await app.prepare(PROFESOR);
  await app.open('/vehiculo/301');
  await boton(page, 'Subir ITV').click();
  await conFoto(page, 'Galería');
  await expect(page.getByText('revisa el AÑO de la inspección.')).toBeVisible();
  await expect(page.getByText('Kilómetros del cuentakilómetros revisar')).toBeVisible();
  // This press sends nothing: the plate is checked in the app. The first request leaves with the
  // next press and comes back as 409.
  await boton(page, 'Registrar ITV').click();
  await expect(toast(page)).toContainText('La matrícula del informe no es la de este vehículo');

  await page.getByRole('checkbox', { name: 'Sí, es de este vehículo' }).click();
  await page.getByRole('radio', { name: 'Favorable', exact: true }).click();
  // The spaces around the name are trimmed before sending: `estacion=ITV Norte`.
  await campo(page, 'Estación').fill(' ITV Norte ');
  // Whoever thinks better of another photo goes on with the first.
  await boton(page, 'Repetir foto').click();
  await boton(page, 'Cancelar').click();
  await boton(page, 'Registrar ITV').click();
  await expect(page.getByText(/^No se registró: .+ \(HTTP 409 · itv_anterior_a_ultima\)$/)).toBeVisible();
  await expect(page.getByText('registrada es del 2025-03-29 y esta (2024-03-12) es anterior.')).toBeVisible();
  const anterior = page.getByRole('checkbox', { name: 'Sí, es una inspección anterior' });
  await expect(anterior).toBeInViewport();
  await anterior.click();
  await boton(page, 'Registrar ITV').click();
  await expect(toast(page)).toContainText('ITV registrada');
  await expect(page.getByRole('dialog')).toBeHidden();

  const [primera, segunda] = platform.sent('POST', `${API}/301/itv`);
  expect(partes(primera)).not.toContain('confirmar_fecha=1');
  // The last part is the whole reading as JSON, compared on its own below. `km=0` stands in the
  // list because a reading of zero is still sent.
  expect(partes(segunda)!.slice(0, -1)).toEqual([
    'file=itv_301.jpg',
    'fecha_inspeccion=2024-03-12',
    'fecha_vencimiento=2027-03-10',
    'km=0',
    'estacion=ITV Norte',
    'num_informe=2804417',
    'matricula_leida=4821 KLN',
    'confirmar_matricula=1',
    'confirmar_fecha=1',
  ]);
  expect(JSON.parse(segunda!.form.at(-1)!.text)).toMatchObject(informe);
});

test('from the tab: the reading of a photo that was given up is dropped, and an unread report is typed', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  const llega = await retener(page, `${API}/301/itv/extraer`, {
    es_informe_valido: true,
    estacion: 'De otra foto',
  });
  // From 10 to 29 March are 19 days.
  await expect(page.getByText('ITV en 19 días')).toBeVisible();
  await boton(page, 'ITV: subir el informe de ITV').click();
  await Promise.all([page.waitForRequest('**/itv/extraer'), conFoto(page, 'Cámara')]);
  await expect(page.getByText('Leyendo el informe…')).toBeVisible();
  await boton(page, 'Cerrar').click();

  platform.fault({
    path: `${API}/301/itv/extraer`,
    times: 1,
    answer: { status: 200, body: { es_informe_valido: false } },
  });
  // Both faults are for the same address: the one limited to a single use answers the first photo,
  // and this one the repeated photo.
  platform.fault({ path: `${API}/301/itv/extraer`, answer: { status: 500 } });
  await boton(page, 'Subir informe de ITV').click();
  await conFoto(page, 'Cámara');
  await expect(page.getByText('No parece un informe de ITV.')).toBeVisible();
  await boton(page, 'Repetir foto').click();
  await conFoto(page, 'Cámara');
  await expect(toast(page)).toContainText('No se pudo leer el informe; rellena los datos a mano');
  // Let through while the form for typing is open. Its station, De otra foto, must not get in, and
  // the upload below indeed has no `estacion`.
  await llega();
  await campo(page, 'Fecha de inspección *').fill('2026-03-10');
  await campo(page, 'Próxima inspección').fill('2027-03-10');
  await boton(page, 'Registrar ITV').click();
  // The typed dates lie exactly one year apart, with no 29 February between them.
  await expect(page.getByText('en 365 días')).toBeVisible();
  expect(platform.sent('POST', `${API}/301/itv`).map(partes)).toEqual([
    ['file=itv_301.jpg', 'fecha_inspeccion=2026-03-10', 'fecha_vencimiento=2027-03-10'],
  ]);
});
