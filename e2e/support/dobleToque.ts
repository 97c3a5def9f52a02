import { expect, type Locator, type Page } from '@playwright/test';

/**
 * Taps one thing and, the moment it is there, what that brings up, which must not take the tap. The page's clock stands
 * still between the two, so that a busy machine cannot make the second one late. `pausa`: the ms after which a tap
 * takes effect.
 */
export async function dobleToque(page: Page, primero: Locator, segundo: Locator, pausa = 0) {
  await primero.click({ trial: true });
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 2000);
  await primero.click();
  await page.clock.runFor(pausa);
  await expect(segundo).toBeVisible();
  const { x, y, width, height } = (await segundo.boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2);
  await page.clock.runFor(pausa);
  await page.clock.resume();
  await segundo.click({ trial: true });
}
