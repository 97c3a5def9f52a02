/*
 * Smoke test: one edition opens and shows its name.
 */
import { expect, test } from './support/test';

test('the app answers', async ({ app, page }) => {
  await app.prepare({ edition: 'tesk-pro' });
  await app.open();
  await expect(page.getByText('Kovri')).toBeVisible();
});
