/*
 * Walks through one sheet of the gallery page, opening a menu, a question and a failing action on
 * top of it, and checks that the text typed at the start outlives them until the sheet is
 * confirmed.
 */
import { expect, test } from './support/test';

test('a sheet keeps what was typed while it asks, warns and reports a failure', async ({ app, page }) => {
  await app.prepare();
  await app.open('/galeria?pieza=hojas');
  await page.getByRole('button', { name: 'Abrir hoja' }).click();
  await page.getByLabel('Motivo').fill('Lluvia');

  await page.getByRole('button', { name: 'Adjuntar justificante' }).click();
  // A locator looks the dialog up at each use, so it also serves the second opening.
  const opciones = page.getByRole('dialog', { name: 'Añadir documento' });
  await opciones.getByRole('button', { name: 'Hacer una foto. Con la cámara del teléfono' }).click();
  await expect(opciones).toBeHidden();
  await expect(page.getByText('Opción: camara').last()).toBeVisible();

  await page.getByRole('button', { name: 'Adjuntar justificante' }).click();
  await expect(opciones).toBeVisible();
  await page.keyboard.press('Escape');
  // Dismissing the menu still reports a result, "ninguna".
  await expect(page.getByText('Opción: ninguna').last()).toBeVisible();

  await page.getByRole('button', { name: 'Anular del todo' }).click();
  const pregunta = page.getByRole('alertdialog', { name: '¿Anular la clase?' });
  // Escape closes only the question on top; the sheet below keeps its text.
  await page.keyboard.press('Escape');
  await expect(pregunta).toBeHidden();
  await expect(page.getByLabel('Motivo')).toHaveValue('Lluvia');

  await page.getByRole('button', { name: 'Cancelar la clase' }).click();
  const toast = page.getByRole('alert').filter({ hasText: 'Sin conexión' });
  await expect(toast).toHaveCount(1);
  await toast.click();
  await expect(toast).toBeHidden();

  await page.getByRole('button', { name: 'Anular del todo' }).click();
  await pregunta.getByRole('button', { name: 'Anular' }).click();
  // Confirming closes the question and the sheet together.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
