import { expect, type Page } from '@playwright/test';
import { boton } from './locators';

/** Draws a stroke on the signature pad. */
export async function trazar(page: Page) {
  const canvas = page.getByRole('img', { name: 'Recuadro de firma' });
  // Waits until nothing lies over it.
  await canvas.hover();
  const { x, y } = (await canvas.boundingBox())!;
  await page.mouse.move(x + 60, y + 90);
  await page.mouse.down();
  await page.mouse.move(x + 120, y + 40, { steps: 8 });
  await page.mouse.move(x + 160, y + 120, { steps: 8 });
  await page.mouse.up();
}

/** Signs on the pad and hands the signature over, with the two taps of a hurried finger. */
export async function firmar(page: Page) {
  await expect(page.getByText('Dibuje su firma en el recuadro superior')).toBeVisible();
  await trazar(page);
  await boton(page, 'Firmar y Confirmar').dblclick();
}
