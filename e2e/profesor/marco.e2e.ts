/*
 * Checks the frame around the instructor's screens: the tab bar, the account dialog,
 * notifications, location sharing and the settings. Most tests sign in through `app.prepare`, open
 * the app and then feed it device events with `app.device`. `platform` is the server's side: tests
 * change its data, hold its answers and read the requests it got. A tapped notification is a `tap`
 * with an id and data, given either before the start or while the app runs.
 */
import type { Page } from '@playwright/test';

import { agenda } from '../../fake-api/areas/agenda';
import { vehiculos } from '../../fake-api/areas/vehiculos';
import { entrar } from '../support/entrar';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

const PRESENCIA = '/mobile/profesor/presencia';
const ESTADO_BOLSA = '/mobile/profesor/bolsa/estado';
/**
 * More digits than the app sends: the sharing test expects 43.385932, -8.406495 and a precision of
 * 8.
 */
const EN_EL_FARO = { latitude: 43.3859321, longitude: -8.4064953, accuracy: 8.4 };

/**
 * The second button is looked up inside the dialog, so one of the same name on the page behind
 * cannot be hit.
 */
async function enLaCuenta(page: Page, name: string | RegExp) {
  await boton(page, 'Tu cuenta').click();
  await boton(page.getByRole('dialog', { name: 'Tu cuenta' }), name).click();
}

test('the tabs show what waits, and the vehicles tab goes to the most urgent notice', async ({
  app,
  page,
  platform,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const { alumnos } = platform.of(agenda);
  // One student is taken out before the first load, which therefore counts 7. Put back later, he
  // is new to the app and must mark the tab.
  const nuevo = alumnos.shift()!;
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open();
  await expect(page.getByText('7 asignados')).toBeVisible();
  await expect(tab('Alumnos')).toBeVisible();
  // The accessible name puts the count after the word, while the visible text has the badge's
  // digit before it.
  await expect(page.getByRole('tab', { name: /^Bolsa, \d candidatos$/ })).toHaveText(/\dBolsa$/);
  await tab('Vehículos').click();
  await expect(page).toHaveURL(/\/vehiculos$/);

  alumnos.push(nuevo);
  const flota = platform.of(vehiculos);
  // Only vehicle 302 has its date changed, so the tab's address must carry 302. The `t` at its end
  // is a number that differs from run to run, hence the pattern.
  flota.vehiculos.find(({ id_vehiculo }) => id_vehiculo === 302)!.vto_itv = flota.dia(3);
  await app.open();
  await expect(tab('Alumnos, Tienes alumnos nuevos')).toBeVisible();
  await tab('Vehículos, Hay un aviso de ITV o seguro').click();
  await expect(page).toHaveURL(/\/vehiculos\?vehiculo=302&t=\d+$/);
});

test('the notification that started the app is opened once, and not again after a change of profile', async ({
  app,
  page,
}) => {
  // Given with the device before the start, this tap is the one that launched the app.
  const tap = { id: 'a', data: { tipo: 'solicitud_resuelta' } };
  await app.prepare({ as: 'varios@kovri.test', identidad: 'profesor', device: { 'push-messages': { tap } } });
  await app.open();
  await expect(page).toHaveURL(/\/mis-solicitudes$/);
  await boton(page, 'Atrás').click();

  // Changing to the other profile and back builds the instructor's area again while the launching
  // tap is still the device's last one. Ending at `/resumen` instead of `/mis-solicitudes` shows
  // that it was not opened twice.
  await enLaCuenta(page, /^Administrador/);
  await expect(page).toHaveURL(/\/inicio$/);
  await enLaCuenta(page, /^Profesor/);
  await expect(page.getByText('Buenos días, Inés')).toBeVisible();
  await expect(page).toHaveURL(/\/resumen$/);

  // A tap with another id must still be followed, so the app may not simply stop listening after
  // the first.
  await app.device('push-messages', {
    tap: { id: 'b', data: { tipo: 'mensaje_alumno', alumnoPersonaId: '511' } },
  });
  await expect(page).toHaveURL(/\/mensajes\/511$/);
});

test('a notification that nobody has taken up does not wait for the next person who signs in', async ({
  app,
  page,
}) => {
  await app.prepare({ as: 'varios@kovri.test', identidad: 'profesor' });
  await app.open();
  await enLaCuenta(page, /^Administrador/);
  await expect(page).toHaveURL(/\/inicio$/);
  // The message is meant for an instructor but arrives under the administrator's profile, where it
  // stays unopened until the sign-out.
  await app.device('push-messages', {
    tap: { id: 'a', data: { tipo: 'mensaje_alumno', alumnoPersonaId: '511' } },
  });
  await enLaCuenta(page, 'Cerrar sesión');
  await entrar(page, 'profesor@kovri.test');
  await expect(page.getByText('Buenos días, Andrés')).toBeVisible();
  // Moving to another tab gives a leftover notification one more chance to show itself; it would
  // lead to `/mensajes/511` instead.
  await page.getByRole('tab', { name: 'Agenda' }).click();
  await expect(page).toHaveURL(/\/agenda$/);
});

test("the job board's tab is for those who have joined, and its notification opens it in the one tab bar", async ({
  app,
  page,
  platform,
}) => {
  // While this answer is held, the app cannot know whether the instructor has joined. The
  // notification must open the board even so, with the tab hidden, and the tab must appear already
  // selected once the answer is there.
  const estado = platform.hold('GET', ESTADO_BOLSA);
  const tap = { id: 'a', data: { tipo: 'bolsa_candidatura' } };
  await app.prepare({ as: 'profesor@kovri.test', device: { 'push-messages': { tap } } });
  await app.open();
  await expect(page).toHaveURL(/\/bolsa\?seccion=candidatos/);
  await expect(page.getByRole('tab', { name: 'Vehículos' })).toBeVisible();
  const bolsa = page.getByRole('tab', { name: /^Bolsa/ });
  await expect(bolsa).toBeHidden();
  estado.release();
  await expect(bolsa).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('tab', { name: 'Resumen' }).click();
  await boton(page, 'Ver agenda completa').click();
  await expect(page).toHaveURL(/\/agenda$/);
  // Hidden tabs count as well, because a second tab bar lying under the visible one would
  // otherwise go unnoticed.
  await expect(page.getByRole('tab', { name: 'Resumen', includeHidden: true })).toHaveCount(1);
});

test('the notification of a class that is gone leads to its day, in the one tab bar', async ({
  app,
  page,
}) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open();
  await expect(boton(page, 'Ver agenda completa')).toBeVisible();
  // Class 999 does not exist in the agenda, so the app has to fall back on `fecha` and show that
  // day.
  await app.device('push-messages', {
    tap: { id: 'a', data: { tipo: 'clase_estado', claseId: 999, fecha: '2026-03-12' } },
  });
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-12&t=\d+/);
  await expect(page.getByRole('tab', { name: 'Agenda' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('tab', { name: 'Agenda', includeHidden: true })).toHaveCount(1);
});

const DE_BOLSA = { tipo: 'bolsa_candidatura' };
const DE_MENSAJE = { tipo: 'mensaje_alumno', alumnoPersonaId: 502 };
const DE_CLASE_QUITADA = { tipo: 'clase_estado', claseId: 999, fecha: '2026-03-12' };
test('the notification of a class that is gone leads down to the one tab bar', async ({ app, page }) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open();
  // Unlike the test before, this one starts from a screen that lies above the tabs. The
  // notification must go back down to the existing bar, not put another on top.
  await boton(page, /^Mi jornada/).click();
  await expect(page).toHaveURL(/\/mi-jornada$/);
  await app.device('push-messages', { tap: { id: 'a', data: DE_CLASE_QUITADA } });
  await expect(page.getByRole('tab', { name: /^Agenda/ })).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-12/);
  await expect(page.getByRole('tab', { name: 'Resumen', includeHidden: true })).toHaveCount(1);
});

// Registers one test per notification, so each starts with a fresh app and an empty thread.
for (const [data, url] of [
  [DE_BOLSA, /\/bolsa\?seccion=candidatos/],
  [DE_CLASE_QUITADA, /\/agenda\?dia=2026-03-12/],
] as const)
  test(`a notification "${data.tipo}" leaves a thread's unsent reply where it is`, async ({ app, page }) => {
    await app.prepare({ as: 'profesor@kovri.test' });
    await app.open();
    // The tab shows only after the board's state has loaded, so waiting for it keeps that load
    // from mixing with the taps below.
    await expect(page.getByRole('tab', { name: /^Bolsa/ })).toBeVisible();
    await app.device('push-messages', { tap: { id: 'a', data: DE_MENSAJE } });
    const respuesta = page.locator('textarea');
    await respuesta.fill('Mañana a las');
    await app.device('push-messages', { tap: { id: 'b', data } });
    await expect(page).toHaveURL(url);
    // Reads the same text field after the address has changed. The value can only be there if the
    // thread's screen has stayed mounted beneath the new one.
    await expect(respuesta).toHaveValue('Mañana a las');
  });

test('no notification closes a form that is being filled in', async ({ app, page }) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open('/bolsa');
  await boton(page, 'Nueva oferta').click();
  const precio = page.getByLabel('Precio por clase en euros');
  await precio.fill('31');
  // Both notifications hit the same open form one after the other, so the second also has to cope
  // with what the first has left. Taking `tipo` as the id keeps the two taps apart.
  for (const [data, url] of [
    [DE_BOLSA, /\/bolsa\?seccion=candidatos/],
    [DE_CLASE_QUITADA, /\/agenda\?dia=2026-03-12/],
  ] as const) {
    await app.device('push-messages', { tap: { id: data.tipo, data } });
    await expect(page).toHaveURL(url);
    await expect(precio).toHaveValue('31');
  }
});

test('a notification that is tapped outside the area leaves the instructor on the map', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({
    as: 'profesor@kovri.test',
    device: { location: { permission: 'granted', position: EN_EL_FARO } },
  });
  await app.open();
  await boton(page, /^Mi jornada/).click();
  await expect(page).toHaveURL(/\/mi-jornada$/);
  await app.device('push-messages', {
    tap: { id: 'a', data: { tipo: 'mensaje_alumno', alumnoPersonaId: 502 } },
  });
  const mensaje = page.getByText('Buenos días, Andrés.');
  await expect(mensaje).toBeVisible();
  await boton(page, 'Volver').click();
  // Being gone from the page, and not just covered, proves that the message's screen was closed
  // and the map's screen is back.
  await expect(mensaje).not.toBeAttached();

  const pings = () => platform.sent('POST', PRESENCIA).length;
  // Counted after the return, so pings sent before or during the visit to the message do not help.
  // The 30 seconds that follow must bring at least one more.
  const antes = pings();
  await page.clock.fastForward(30_000);
  await expect.poll(pings).toBeGreaterThan(antes);
});

test('whoever is no instructor is asked for a profile, and is not put on the map', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({
    as: 'varios@kovri.test',
    device: { location: { permission: 'granted', position: EN_EL_FARO } },
  });
  // This person has several profiles and none is chosen yet. A direct address must lead to the
  // choice first, and although the device would give a position at once, none may be sent.
  await app.open('/configuracion');
  await expect(page).toHaveURL(/\/seleccionar-identidad$/);
  await expect(boton(page, /Profesora de teórica/)).toBeVisible();
  expect(platform.sent('POST', PRESENCIA)).toEqual([]);
});

test('sharing is switched off during a slow fix and on again; signing out takes the instructor off the map', async ({
  app,
  page,
  platform,
}) => {
  // Permission is granted but no position is given, so the first request for a fix stays open
  // while sharing is switched off.
  await app.prepare({ as: 'profesor@kovri.test', device: { location: { permission: 'granted' } } });
  await app.open();
  await enLaCuenta(page, 'Configuración');
  const compartir = page.getByRole('switch', { name: 'Compartir ubicación con la oficina' });
  await compartir.click();
  await expect(page.getByText('Has dejado de compartir tu ubicación.')).toBeVisible();
  // This position answers the request that is still open. It comes after sharing was switched off
  // and must never be sent; the exact list of one ping below would show it.
  await app.device('location', { position: { latitude: 1, longitude: 1 } });
  await app.device('location', { position: EN_EL_FARO });

  await compartir.click();
  await expect
    .poll(() => platform.sent('POST', PRESENCIA).map(({ body }) => body))
    .toEqual([{ lat: 43.385932, lng: -8.406495, precision_m: 8, fuente: 'foreground' }]);

  await boton(page, 'Volver').click();
  await enLaCuenta(page, 'Cerrar sesión');
  await expect(page).toHaveURL(/\/login$/);
  // Sharing is switched off once and the instructor signs out once, which makes two DELETEs. Both
  // must succeed, so the one at sign-out has to go out before the session ends; a 401 would leave
  // the instructor on the map.
  await expect.poll(() => platform.sent('DELETE', PRESENCIA).map(({ status }) => status)).toEqual([200, 200]);
  expect(platform.requests.filter(({ status }) => status === 401)).toEqual([]);
});

test('the settings keep a view without coverage and a switch over a restart, and look for an update', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'profesor@kovri.test', device: { updates: { enabled: true } } });
  await app.open('/configuracion');
  await expect(page.getByText('Código de fábrica (APK), sin actualizaciones aplicadas')).toBeVisible();
  await page.getByRole('radio', { name: /lunes a viernes/ }).click();
  await expect(page.getByText('Tipo de agenda guardado.')).toBeVisible();

  // The second choice is made offline: the page must say that it is kept on the phone, and the
  // server must get it when the network returns.
  await app.cutNetwork();
  await page.getByRole('radio', { name: /lunes a sábado/ }).click();
  await expect(page.getByText(/^Guardado en este móvil/)).toBeVisible();
  await app.restoreNetwork();
  // The first choice has already sent a PATCH, so only the last one is looked at, again and again
  // until it carries the new value.
  await expect
    .poll(() => JSON.stringify(platform.sent('PATCH', '/mobile/profesor/preferencias').at(-1)?.body))
    .toContain('semanal_ls');

  const escaner = page.getByRole('switch', { name: 'Escanear documentos en la ficha del alumno' });
  // The expected state is the opposite of the present one, so the test does not depend on the
  // switch's default.
  const checked = !(await escaner.isChecked());
  await escaner.click();
  await page.reload();
  await expect(escaner).toBeChecked({ checked });
  await expect(page.getByRole('radio', { name: /lunes a sábado/ })).toBeChecked();

  await boton(page, 'Buscar actualización').click();
  await expect(page.getByText('Ya tienes la última versión.')).toBeVisible();
  await app.device('updates', { available: true });
  // The wait is set up before the click, since the restart could otherwise load the page before
  // anyone listens for it.
  const reiniciada = page.waitForEvent('load');
  await boton(page, 'Buscar actualización').click();
  await reiniciada;
});
