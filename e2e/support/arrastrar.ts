import { expect, type Locator, type Page } from '@playwright/test';

/** Puts the mouse on the middle of something, once all of it has slid into sight, and tells where that is. */
export async function centroDe(algo: Locator) {
  await algo.scrollIntoViewIfNeeded();
  await algo.hover();
  await expect(algo).toBeInViewport({ ratio: 0.99 });
  const { x, y, width, height } = (await algo.boundingBox())!;
  const centro = { x: x + width / 2, y: y + height / 2 };
  await algo.page().mouse.move(centro.x, centro.y);
  return centro;
}

/** Swipes sideways with the mouse, from the middle of something. */
export async function deslizar(page: Page, algo: Locator, dx: number) {
  const { x, y } = await centroDe(algo);
  await page.mouse.down();
  await page.mouse.move(x + dx, y, { steps: Math.ceil(Math.abs(dx) / 10) });
  await page.mouse.up();
}
