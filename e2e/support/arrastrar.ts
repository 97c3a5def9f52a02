import type { Locator, Page } from '@playwright/test';

/** The middle of something, once it is in sight and stands still. */
export async function centroDe(algo: Locator) {
  await algo.hover();
  const { x, y, width, height } = (await algo.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Swipes sideways with the mouse, from the middle of something. */
export async function deslizar(page: Page, algo: Locator, dx: number) {
  const { x, y } = await centroDe(algo);
  await page.mouse.down();
  await page.mouse.move(x + dx, y, { steps: Math.ceil(Math.abs(dx) / 10) });
  await page.mouse.up();
}
