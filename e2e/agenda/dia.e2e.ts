import type { Page } from '@playwright/test';

import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { abrirProfesor } from '../support/abrirProfesor';
import { deslizar } from '../support/arrastrar';
import { boton } from '../support/locators';
import { type App, expect, TABLET, test } from '../support/test';

const AGENDA = '/mobile/profesor/agenda';
const HOY = /^HOY · Mar, 10 mar/;

const fila = (page: Page, hora: string) => boton(page, new RegExp(`^${hora} `));
const cabecera = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });

const abrir = (app: App, ruta = '/agenda') => abrirProfesor(app, ruta);

async function irYVolver(page: Page) {
  await page.getByRole('tab', { name: /Vehículos/ }).click();
  await expect(page).toHaveURL(/vehiculos/);
  await page.getByRole('tab', { name: /Agenda/ }).click();
}

test('a day lists classes, events and sessions in order, each in its state', async ({
  app,
  page,
  platform,
}) => {
  await page.setViewportSize({ width: 390, height: 1400 });
  await abrir(app);
  await expect(cabecera(page, 'HOY · Mar, 10 mar · 8 clases · 1 sesión · 1 evento')).toBeVisible();
  await expect(boton(page, /^\d\d:\d\d /)).toHaveText([
    /08:0008:45Carmen Ortega Díaz.?Impartida· 4821 KLM/u,
    /Marcos.*No presentado/,
    /Lucía.*En curso/,
    /Hugo.*Confirmada/,
    /Daniel.*Planificada/,
    /Paula.*Hueco libre · toca para asignar/,
    /Taller.*Programado/,
    /Ex\.BAitana/,
    /Hugo.*Planificada/,
    /CAP MercancíasPendiente de firma· 12 alumnos· Faro Centro/,
  ]);
  expect(platform.sent('GET', AGENDA).map(({ query }) => query)).toContainEqual({
    desde: '2026-03-09T23:00:00.000Z',
    hasta: '2026-04-06T22:00:00.000Z',
  });
  await expect(boton(page, 'Recordatorio enviado, reenviar por WhatsApp')).toHaveCount(1);

  // The class of eleven begins while the list is open.
  await expect(boton(page, 'Firmar asistencia')).toHaveCount(2);
  await page.clock.fastForward('01:01:00');
  await expect(fila(page, '11:00')).toContainText('En curso');
  await boton(page, 'Firmar asistencia').nth(2).click();
  await expect(page).toHaveURL(new RegExp(`asistencia/${CLASES.confirmada}\\?alumnoNombre=Hugo`));
  await page.goBack();

  await boton(page, 'Cerrar aviso').click();
  await page.reload();
  await expect(cabecera(page, HOY)).toBeVisible();
  await expect(boton(page, 'Cerrar aviso')).toBeHidden();
  await fila(page, '18:00').click();
  await expect(page).toHaveURL(/sesion-firma\/802\?cursoNombre=CAP/);
});

test('days are paged by the strip and by a swipe, which takes only what a row leaves', async ({
  app,
  page,
}) => {
  await abrir(app);
  // A signed class takes no swipe.
  await deslizar(page, fila(page, '08:00'), -120);
  await expect(cabecera(page, 'Mié, 11 mar · 4 clases')).toBeVisible();

  await deslizar(page, fila(page, '08:30'), 50);
  await deslizar(page, fila(page, '10:00'), -120);
  await expect(page.getByRole('dialog', { name: 'Cancelar clase' })).toContainText('Paula Navarro Gil');
  await expect(page).toHaveURL(/agenda/);
  await page.keyboard.press('Escape');

  await boton(page, '14 de mar').click();
  await expect(page.getByText('Sin clases este día')).toBeVisible();
  await deslizar(page, boton(page, /13 de mar/), -120);
  await expect(page.getByText('Semana que viene')).toBeVisible();
  await expect(cabecera(page, /^Lun, 16 mar/)).toBeVisible();
  await boton(page, 'Ir a hoy').click();

  await deslizar(page, fila(page, '09:45'), 120);
  await expect(page).toHaveURL(new RegExp(`asistencia/${CLASES.enCurso}`));
});

test('a day that is asked for is shown once, and kept after a class but not after another tab', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/agenda?dia=2026-03-09&t=1');
  await expect(fila(page, '10:00')).toContainText('Cierre incompleto');
  await expect(fila(page, '13:00')).toContainText('Anulada');

  await fila(page, '09:00').dblclick();
  await expect(page).toHaveURL(new RegExp(`clase/${CLASES.sinFirmar}`));
  platform.of(agenda).clases.find(({ id }) => id === CLASES.sinFirmar)!.estado = 'cancelada';
  await page.goBack();
  await expect(fila(page, '09:00')).toContainText('Cancelada');

  platform.of(agenda).clases.find(({ id }) => id === CLASES.confirmada)!.estado = 'cancelada';
  await irYVolver(page);
  await expect(cabecera(page, HOY)).toBeVisible();
  await expect(fila(page, '11:00')).toContainText('Cancelada');

  await app.open('/agenda?dia=2026-13-09&t=2');
  await expect(cabecera(page, HOY)).toBeVisible();
});

test('a day that was not loaded is not a free day, and costs no other its list', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: AGENDA, answer: { status: 403 } });
  await abrir(app);
  await expect(page.getByText('No se pudo cargar este día')).toBeVisible();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await expect(cabecera(page, HOY)).toBeVisible();

  const linea = platform.hold('GET', AGENDA, { status: 403 });
  await boton(page, 'Semana anterior').click();
  await expect(page.getByRole('progressbar', { name: 'Cargando' })).toBeVisible();
  linea.release();
  await expect(page.getByText('No se pudo cargar este día')).toBeVisible();

  await boton(page, 'Ir a hoy').click();
  await expect(cabecera(page, HOY)).toBeVisible();
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
});

test('without coverage, the agenda shows the days that the home has loaded', async ({ app, page }) => {
  await abrir(app, '/resumen');
  await expect(page.getByText('ESTE MES')).toBeVisible();
  await app.cutNetwork();
  await page.getByRole('tab', { name: 'Agenda' }).click();
  await expect(fila(page, '11:00')).toContainText('Hugo');
  await boton(page, /13 de mar/).click();
  await expect(cabecera(page, /^Vie, 13 mar/)).toBeVisible();
  await boton(page, 'Semana siguiente').click();
  await boton(page, 'Semana siguiente').click();
  await boton(page, 'Semana siguiente').click();
  await boton(page, '1 de abr').click();
  await expect(page.getByText('No se pudo cargar este día')).toBeVisible();
});

test('on a tablet a class opens beside the list', async ({ app, page }) => {
  await page.setViewportSize(TABLET);
  await abrir(app);
  await expect(page.getByText('Selecciona una clase')).toBeVisible();
  await fila(page, '09:45').click();
  await expect(page.getByText('Plaza del Faro, 3')).toBeVisible();
  await expect(fila(page, '09:45 10:30').locator('..')).toHaveCSS('background-color', 'rgb(238, 242, 255)');
  await expect(page).toHaveURL(/agenda/);
});

test.describe('in the Canary Islands', () => {
  test.use({ timezoneId: 'Atlantic/Canary' });

  test("classes show the phone's time, and events the time that was written", async ({ app, page }) => {
    await page.setViewportSize({ width: 390, height: 1400 });
    await abrir(app);
    await expect(fila(page, '08:45')).toContainText(/Lucía.*En curso/);
    await expect(fila(page, '14:00')).toContainText('Taller');
  });
});
