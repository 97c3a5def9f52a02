import type { Page } from '@playwright/test';

import { ALUMNA } from './support/alumna';
import { CLASES } from '../fake-api/areas/agenda/demo';
import type { SentRequest } from '../fake-api/platform';
import { dobleToque } from './support/dobleToque';
import { trazar } from './support/firma';
import { boton, campo, responder } from './support/locators';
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

test('a link into an area that the edition leaves out leads home', async ({ app, page }) => {
  await app.prepare({ edition: 'tesk-pro', as: 'profesor@kovri.test' });
  for (const path of ['/panel', '/inicio', '/aprende']) {
    await app.open(path);
    await expect(page).toHaveURL(/\/resumen$/);
  }
});

const cuenta = (page: Page) => boton(page, 'Tu cuenta');

test('the account sheet shows who works as what, and changes the profile', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'varios@kovri.test' });
  await app.open();
  await expect(cuenta(page).locator('img')).toBeVisible();
  await cuenta(page).click();
  const sheet = page.getByRole('dialog', { name: 'Tu cuenta' });
  for (const text of ['Inés Robles Luna', 'varios@kovri.test', 'Cambiar de perfil', 'Pumo App 1.4.21 · APK'])
    await expect(sheet.getByText(text)).toBeVisible();

  await boton(sheet, /^Profesor/).click();
  await expect(page).toHaveURL(/\/resumen$/);
  await expect
    .poll(() => platform.sent('POST', '/mobile/auth/select-identidad').map(({ body }) => body))
    .toEqual([{ identidadId: 106 }]);
  await cuenta(page).click();
  await expect(boton(sheet, 'Configuración')).toBeVisible();
});

test('a swipe on the avatar changes the profile at once', async ({ app, page }) => {
  await app.prepare({ as: 'varios@kovri.test' });
  await app.open();
  await cuenta(page).click();
  await expect(page.getByText('Cambiar de perfil')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Cambiar de perfil')).toBeHidden();

  const { x, y } = (await cuenta(page).boundingBox())!;
  await page.mouse.move(x + 20, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 20, y + 60, { steps: 5 });
  await page.mouse.up();
  await expect(page).toHaveURL(/\/resumen$/);
});

test('signing out takes the phone off the list of messages, and leaves what waits to be sent', async ({
  app,
  page,
  platform,
}) => {
  const waiting = JSON.stringify({
    state: { pendingActions: [{ id: 1, type: 'nota', retries: 3 }] },
    version: 0,
  });
  await app.prepare({ as: 'oficina@kovri.test' });
  platform.fault({ path: '/mobile/sync', answer: { status: 503 } });
  await page.addInitScript(
    (text) => localStorage.setItem('kovri-mobile-secure-queue/sync-storage', text),
    waiting,
  );
  await app.open();
  await expect.poll(() => platform.sent('POST', '/mobile/push-tokens').length).toBe(1);
  const [registered] = platform.sent('POST', '/mobile/push-tokens');
  expect(registered!.body).toEqual({ token: 'token-del-movil', platform: 'web', tipo: 'fcm' });

  await cuenta(page).click();
  await boton(page, 'Cerrar sesión').click();
  await expect(page).toHaveURL(/\/login$/);
  await expect.poll(() => platform.sent('DELETE', '/mobile/push-tokens').length).toBe(1);
  const [removed] = platform.sent('DELETE', '/mobile/push-tokens');
  // The token is theirs, though it may have been renewed meanwhile.
  const quien = ({ headers }: SentRequest) => headers.authorization?.replace(/\d+$/, '');
  expect(quien(removed!)).toBe(quien(registered!));
  const left = await page.evaluate(() => localStorage.getItem('kovri-mobile-secure-queue/sync-storage'));
  expect(JSON.parse(left!).state.pendingActions).toHaveLength(1);
});

test('a new version found at the start is offered at once, and later from the pill', async ({
  app,
  page,
}) => {
  await app.prepare({
    as: 'oficina@kovri.test',
    device: { updates: { enabled: true, available: true, checkMs: 300, downloadMs: 2_000 } },
  });
  await app.open();
  await expect(page.getByText('Descargando actualización…')).toBeVisible();
  const alert = page.getByRole('alertdialog', { name: 'Hay una versión nueva' });
  await boton(alert, 'Ahora no').click();
  await expect(page.getByText('Hay una versión nueva lista')).toBeVisible();
  await boton(page, 'Actualizar más tarde').click();
  await expect(page.getByText('Hay una versión nueva lista')).toBeHidden();

  const pill = boton(page, /^Hay novedades listas/);
  await expect(pill).toBeVisible();
  await boton(page, 'Descartar el aviso de novedades').click();
  await expect(pill).toBeHidden();
});

const PROFESOR = { as: 'profesor@kovri.test' } as const;

const A_MEDIAS = [
  [
    'a running exam',
    '/test/player?categoria=1&modo=examen_dgt&n=3',
    (page: Page) => expect(page.getByRole('radiogroup')).toBeVisible(),
    ALUMNA,
  ],
  ['a half-drawn signature', `/asistencia/${CLASES.enCurso}`, trazar],
  [
    'a new job offer',
    '/bolsa/nueva-oferta',
    (page: Page) => campo(page, 'Precio por clase en euros').fill('32'),
  ],
  [
    'what was entered for a vehicle',
    '/vehiculos',
    async (page: Page) => {
      await boton(page, 'Registrar paso por el taller').click();
      // The alert would lie above the sheet.
      await page.clock.runFor(20_000);
      await campo(page, 'Taller').fill('Talleres Soto');
      await boton(page, 'Cerrar').click();
    },
  ],
] as const;

for (const [what, path, enter, whose = PROFESOR] of A_MEDIAS)
  test(`a new version asks before it takes ${what}`, async ({ app, page }) => {
    await app.prepare({
      ...whose,
      device: { updates: { enabled: true, available: true, checkMs: 20_000 } },
    });
    await app.open(path);
    await enter(page);
    await page.clock.runFor(20_000);
    await boton(page, /^Hay novedades listas/).click();
    await responder(page, 'Hay cambios sin guardar', 'Ahora no');
  });

test('a second tap reaches neither the screen that was opened nor the one gone back to', async ({
  app,
  page,
}) => {
  const primero = (name: RegExp) => boton(page, name).first();
  const [temas, tema, salir] = [
    primero(/^Test por temas/),
    primero(/\d preguntas$/),
    primero(/^(Salir|Volver)$/),
  ];
  await app.prepare(ALUMNA);
  await app.open('/practicar');
  await temas.click();
  await expect(page.getByRole('heading', { name: 'Test por temas' })).toBeVisible();
  await dobleToque(page, salir, temas);
  await expect(page).toHaveURL(/\/practicar$/);
  await dobleToque(page, temas, tema);
  await expect(page).toHaveURL(/\/test\/temas/);
});

test("a home's script does not wait for those of the layouts around it", async ({ app, page }) => {
  await app.prepare({ as: 'oficina@kovri.test' });
  const home = page.waitForRequest('**/inicio-*.js');
  await page.route('**/GestionTabs-*.js', (route) => home.then(() => route.continue()));
  await app.open();
  await expect(page.getByText('Citas de gestoría hoy')).toBeVisible();
});
