/*
 * Starts the app with a session already on the device and checks where it lands. A refresh that
 * the platform accepts leads home, a refused one to the login, and without network the stored
 * person gets in unchecked. `prepare` opens the session at the platform, so `sessions.clear()` has
 * to come after it.
 */
import { expect, test } from './support/test';

test('a stored session opens its home with one refresh, and survives the next restart', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'tesk-pro', as: 'profesor@kovri.test' });
  await app.open();
  await expect(page.getByText('Resumen')).toBeVisible();
  await expect
    .poll(() => platform.sent('POST', '/mobile/auth/refresh').map(({ status }) => status))
    .toEqual([200]);

  // A reload does not write the stored entry again, so this second refresh depends on what the app
  // itself kept.
  await page.reload();
  await expect(page.getByText('Resumen')).toBeVisible();
  await expect
    .poll(() => platform.sent('POST', '/mobile/auth/refresh').map(({ status }) => status))
    .toEqual([200, 200]);
});

test('nobody is let in without a session, nor with one that the platform refuses', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'oficina@kovri.test' });
  platform.sessions.clear();
  await app.open('/inicio');
  await expect(page).toHaveURL(/\/login$/);
  await app.open('/inicio');
  await expect(page).toHaveURL(/\/login$/);
  // Two openings but one request: the refused token is not tried a second time.
  expect(platform.sent('POST', '/mobile/auth/refresh')).toHaveLength(1);
});

test('without coverage the stored person goes on, and is checked when it returns', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({
    as: 'oficina@kovri.test',
    device: { network: { connected: false, reachable: false } },
  });
  platform.reach(false);
  await app.open();
  await expect(page).toHaveURL(/\/inicio$/);
  await expect(page.getByText('Inicio')).toBeVisible();

  platform.sessions.clear();
  await app.restoreNetwork();
  await expect(page).toHaveURL(/\/login$/);
});
