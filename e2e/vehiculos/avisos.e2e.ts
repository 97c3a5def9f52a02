/*
 * Follows the notices on the summary screen: each tap leads to the vehicle concerned, and closing
 * one is tried against a failing, a working and a refusing platform. The due date is changed
 * before the app opens, so that the first load already shows it.
 */
import { vehiculos } from '../../fake-api/areas/vehiculos';
import { expect, test } from '../support/test';
import { API, boton, PROFESOR, toast, vehiculo } from './pasos';

test("the platform's notices lead to their vehicle and are closed, unless they have become fixed", async ({
  app,
  page,
  platform,
}) => {
  const { dia } = platform.of(vehiculos);
  vehiculo(platform, 302).vto_seguro = dia(12);
  await app.prepare(PROFESOR);
  await app.open('/resumen');
  const cerrar = boton(page, 'Cerrar aviso, vuelve en una semana');
  // The second round starts with another vehicle left in front, and the notice must still bring
  // its own.
  for (let vez = 0; vez < 2; vez++) {
    await boton(page, 'Seguro 7350 LRT: 12 días').click();
    await expect(page.getByRole('heading', { name: 'Renault Clio' })).toBeVisible();
    await boton(page, 'Vehículo siguiente').click();
    await page.getByRole('tab', { name: 'Resumen' }).click();
  }

  platform.fault({ method: 'POST', path: `${API}/avisos`, times: 1, answer: { status: 503 } });
  await cerrar.first().click();
  await expect(toast(page)).toContainText('Cerrar avisos llegará con la próxima actualización del servidor');
  await cerrar.first().click();
  await expect(cerrar).toHaveCount(1);
  // The last request counts, as the first was answered with 503.
  expect(platform.sent('POST', `${API}/avisos`).at(-1)!.body).toEqual({
    vehiculo_id: 301,
    tipo: 'itv',
    fecha_vencimiento: '2026-03-29',
  });

  // Only the platform's clock moves on; the page still believes it is 10 March and offers the
  // button.
  platform.now = () => new Date('2026-03-16T10:00:00+01:00');
  await cerrar.click();
  await expect(toast(page)).toContainText('Este aviso ya no se puede cerrar');
  await expect(cerrar).toHaveCount(0);
});
