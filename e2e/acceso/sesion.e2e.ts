import type { Route } from '@playwright/test';

import { boton } from '../support/locators';
import { expect, test } from '../support/test';

test('a stored session opens its home with one refresh, and survives the next restart', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'tesk-pro', as: 'profesor@kovri.test' });
  await app.open();
  await expect(page.getByRole('heading', { name: 'Hoy', exact: true })).toBeVisible();
  await expect
    .poll(() => platform.sent('POST', '/mobile/auth/refresh').map(({ status }) => status))
    .toEqual([200]);

  await page.reload();
  await expect(page.getByRole('heading', { name: 'Hoy', exact: true })).toBeVisible();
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
  for (const path of ['/seleccionar-identidad', '/inicio']) {
    await app.open(path);
    await expect(page).toHaveURL(/\/login$/);
  }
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
  await expect(page.getByRole('heading', { name: 'Resumen' })).toBeVisible();

  platform.sessions.clear();
  await app.restoreNetwork();
  await expect(page).toHaveURL(/\/login$/);
});

test('while the platform is down the stored person stays, and goes on once it is back', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: /./, answer: { status: 502 } });
  await app.prepare({ as: 'oficina@kovri.test' });
  await app.open();
  await expect(page.getByText('No se pudieron cargar las citas')).toBeVisible({ timeout: 15_000 });
  await expect(page).toHaveURL(/\/inicio$/);
  platform.heal();
  await boton(page, 'Reintentar').first().click();
  await expect(page.getByText('No se pudieron cargar las citas')).toBeHidden();
});

test('calls refused together are all repeated after one refresh', async ({ app, page, platform }) => {
  await app.prepare({ as: 'varios@kovri.test' });
  const both = ['/mobile/identidades/mis', '/mobile/auth/foto'];
  for (const path of both) platform.fault({ path, times: 1, answer: { status: 401 } });
  await app.open();
  await boton(page, 'Tu cuenta').click();
  await expect(page.getByText('Cambiar de perfil')).toBeVisible();
  for (const path of both)
    await expect
      .poll(() => platform.sent('GET', path).map(({ status }) => status))
      .toEqual([401, expect.not.stringMatching('401')]);
  // One at the start, one for both.
  expect(platform.sent('POST', '/mobile/auth/refresh')).toHaveLength(2);
});

test('what could not be loaded without coverage comes by itself when it returns', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'varios@kovri.test', device: { network: { connected: false, reachable: false } } });
  platform.reach(false);
  await app.open();
  await boton(page, 'Tu cuenta').click();
  await expect(page.getByText('Cerrar sesión')).toBeVisible();
  await page.clock.runFor(10_000);
  await expect(page.getByText('Cambiar de perfil')).toBeHidden();
  await app.restoreNetwork();
  await expect(page.getByText('Cambiar de perfil')).toBeVisible();
});

test('a last try that fails only after coverage has returned is made again', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({
    as: 'oficina@kovri.test',
    device: { network: { connected: false, reachable: false } },
  });
  const tries: Route[] = [];
  await page.route('**/citas?*', (route) => void (tries.push(route) < 3 && route.abort()), { times: 3 });
  await app.open();
  await expect.poll(() => tries.length).toBe(3);
  await app.restoreNetwork();
  await tries[2]!.abort();
  await expect.poll(() => platform.sent('GET', /\/citas$/).length).toBe(1);
  await expect(page.getByText('No se pudieron cargar las citas')).toBeHidden();
});
