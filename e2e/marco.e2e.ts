import { expect, test } from './support/test';

test('a public link opens without a session and stays open', async ({ app, page, platform }) => {
  await app.prepare();
  await app.open('/id/abc');
  await expect(page.getByRole('heading', { name: 'Tus datos' })).toBeVisible();
  await page.clock.fastForward(5_000);
  await expect(page).toHaveURL(/\/id\/abc$/);
  expect(platform.sent('POST', '/mobile/auth/refresh')).toEqual([]);
});

test('an address that leads nowhere leads home', async ({ app, page }) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open('/donde-sea');
  await expect(page.getByText('Esta pantalla no existe.')).toBeVisible();
  await page.getByRole('link', { name: 'Volver al inicio' }).click();
  await expect(page).toHaveURL(/\/resumen$/);
});
