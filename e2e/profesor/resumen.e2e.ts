/*
 * Tests the instructor's home on a working day, with a failing agenda, and on a new day without
 * network. The page's clock is moved by hand, and the expected counts come from the demo agenda on
 * the platform. Today's part and the month's part load separately, so each can fail, recover or
 * fill in for the other.
 */
import { agenda } from '../../fake-api/areas/agenda';
import { CLASES, SESIONES } from '../../fake-api/areas/agenda/demo';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

test('a working day on the home: each card leads where it should, and the clock moves on', async ({
  app,
  page,
}) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open();
  await expect(page.getByText('Buenos días, Andrés')).toBeVisible();
  await expect(page.getByText('Hoy · 8 clases · 1 sesión · 1 evento')).toBeVisible();
  await expect(boton(page, /^HOY/)).toContainText('2 impartidasde 8 clases y 1 sesión y 1 evento');

  // Pairs each button with the address it must open. The addresses are strings turned into
  // patterns, so a question mark or `\d` needs a double backslash. Every round ends back on the
  // home, where the next button is looked up.
  for (const [nombre, destino] of [
    [/^En curso ahora.*Plaza del Faro, 3/, `/clase/${CLASES.enCurso}$`],
    [/^HOY/, '/clases-impartidas\\?periodo=hoy$'],
    [/^ESTE MES/, '/clases-impartidas\\?periodo=mes$'],
    ['Mi jornada, fichar entrada o salida', '/mi-jornada$'],
    ['1 firma pendiente', '/clases-impartidas\\?periodo=mes&pendientes=1$'],
    ['Fichaje de jornada del curso', '/fichaje-profesor$'],
    [/^11:00.*Confirmada/, `/clase/${CLASES.confirmada}$`],
    [/^18:00.*CAP Mercancías · 12 al\..*FIRMAR/, `/sesion-firma/${SESIONES.firmable}\\?`],
    ['Resumen facturable del mes', '/profesor-horas/\\d+\\?nombre=Andr'],
    [/^14:00.*Taller/, '/agenda$'],
    [/^Mis alumnos.*8 asignados.* y 5 más/, '/alumnos$'],
    [/^Mensajes/, '/mensajes$'],
  ] as const) {
    await boton(page, nombre).click();
    await expect(page).toHaveURL(new RegExp(destino));
    await page.goBack();
    await expect(page).toHaveURL(/\/resumen$/);
  }

  // Forty minutes pass. Either of two neighbouring minutes is accepted, so the check does not hang
  // on a few seconds.
  await page.clock.fastForward('40:00');
  await expect(boton(page, /^En (19|20) min/)).toBeVisible();
  await boton(page, 'Agendar clase').click();
  await expect(page.getByRole('dialog', { name: 'Agendar clase' })).toBeVisible();
});

test('an agenda that fails is no free day, and the working day comes with the network', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  // The agenda is refused until `heal`, whereas the clock-in records lose one request only. That
  // is why a return of the network below brings back `Mi jornada` but not the agenda.
  platform.fault({ path: '/mobile/profesor/agenda', answer: { status: 403 } });
  platform.fault({ path: '/mobile/personal/fichajes', times: 1, drop: 'request' });
  await app.open();
  await expect(page.getByText('No se pudo cargar tu agenda de hoy.')).toBeVisible();
  await expect(page.getByText('No se pudo cargar tu agenda del mes.')).toBeVisible();
  await expect(boton(page, /^Mis alumnos/)).toBeVisible();
  // A failed agenda must not be told as an empty one, so none of these texts may exist, not even
  // hidden.
  await expect(page.getByText(/Sin clases programadas|impartida|Mi jornada/)).toHaveCount(0);

  await app.cutNetwork();
  await app.restoreNetwork();
  await expect(boton(page, /^Mi jornada/)).toBeVisible();

  await expect(boton(page, 'Reintentar').and(page.locator(':enabled'))).toHaveCount(2);
  platform.heal();
  // The agenda is emptied before the retries, so the texts of a free day are now true. The first
  // retry mends only its own part, and the other keeps its error until it is retried too.
  Object.assign(platform.of(agenda), { clases: [], sesiones: [], eventos: [] });
  await boton(page, 'Reintentar').first().click();
  await expect(boton(page, /^HOY/)).toContainText('0 impartidas');
  await expect(page.getByText('Sin clases programadas')).toBeHidden();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Sin clases programadas')).toBeVisible();
});

test('on a new day without coverage, the home takes its classes from the month', async ({ app, page }) => {
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open();
  await expect(page.getByText('Hoy · 8 clases · 1 sesión · 1 evento')).toBeVisible();
  // The month must be loaded before the network goes, for it is the only source of the next day's
  // classes.
  await expect(page.getByText('ESTE MES')).toBeVisible();
  await app.cutNetwork();
  await page.getByRole('tab', { name: /Vehículos/ }).click();
  await page.clock.setSystemTime(new Date('2026-03-11T08:00:00+01:00'));
  await page.getByRole('tab', { name: 'Resumen' }).click();
  await expect(page.getByText('Hoy · 4 clases')).toBeVisible();
  // Screens of other tabs may stay in the page with the same message, so only the visible one is
  // looked at.
  await expect(page.getByText('No se pudo actualizar.').filter({ visible: true })).toBeVisible();
});
