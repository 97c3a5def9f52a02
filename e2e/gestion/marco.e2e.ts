/*
 * Tests the frame around the office screens: which tabs a profile gets, which edition it may use,
 * how hubs and lists lead to each other, and what the login screen downloads. The first test edits
 * the person held by the fake API in place, so permissions and identities have to be set before
 * the sign-in or the switch of profile that reads them.
 */
import { sesion } from '../../fake-api/areas/sesion';
import { dobleToque } from '../support/dobleToque';
import { expect, test } from '../support/test';
import { boton, OFICINA, texto } from './pasos';

test('the tabs follow the permissions of each profile, and a hidden route is left to the platform', async ({
  app,
  page,
  platform,
}) => {
  const marta = platform.of(sesion).people.find(({ email }) => email === OFICINA.as)!;
  // `personal.nominas` alone opens a tab beyond Resumen: `Gestoria` with its capital and
  // `formaciones` match nothing.
  marta.permisos = ['personal.nominas', 'Gestoria', 'formaciones'];
  marta.identidades.push({ ...marta.identidades[0]!, id: 199, tipo: 'admin', descripcion: 'Dirección' });
  await app.prepare(OFICINA);
  await app.open('/flota');
  await expect(page.getByRole('tab')).toHaveText([/Resumen/, /RRHH/]);
  // The fleet has no tab here, yet its route opens and asks; the refusal shows as a failed load.
  await expect(texto(page, 'No se pudo cargar')).toBeVisible();

  marta.permisos = ['*'];
  await boton(page, 'Tu cuenta').click();
  await boton(page.getByRole('dialog'), /^Admin/).click();
  await expect(page.getByRole('tab')).toHaveText([/Resumen/, /Gestoría/, /Autoescuela/, /Formación/, /RRHH/]);
});

test('an office profile in an edition for instructors is told that it has the wrong app', async ({
  app,
  page,
}) => {
  await app.prepare({ ...OFICINA, edition: 'tesk-pro' });
  await app.open('/autoescuela');
  await expect(page).toHaveURL(/\/wrong-app$/);
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('each hub opens its lists, and each list leads back to its hub', async ({ app, page }) => {
  await app.prepare(OFICINA);
  await app.open();
  await page.getByRole('tab', { name: 'Gestoría' }).click();
  await expect(boton(page, 'Tramites')).toBeDisabled();
  await expect(boton(page, 'Tramites')).toContainText('Próximamente');

  for (const [hub, card, title] of [
    ['Autoescuela', 'Vehículos', 'Vehículos'],
    ['Formación', 'Alumnos', 'Inscripciones'],
    ['RRHH', 'Nóminas', 'Nóminas'],
  ] as const) {
    await page.getByRole('tab', { name: hub }).click();
    await boton(page, card).click();
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    // Five unselected tabs are the whole bar, so none is marked while a list is open.
    await expect(page.getByRole('tab', { selected: false })).toHaveCount(5);
    await boton(page, `Volver a ${hub}`).click();
    await expect(page.getByRole('tab', { selected: true })).toContainText(hub);
  }
});

test('the login screen loads nothing of the office', async ({ app, page }) => {
  const scripts: Promise<string>[] = [];
  // Listening starts before the first page load, or the earliest scripts would be missed. The
  // bodies are kept as promises and awaited together later.
  page.on('response', (response) => response.url().includes('.js') && scripts.push(response.text()));
  await app.prepare();
  await app.open();
  await expect(page).toHaveURL(/\/login$/);
  await expect(page.getByRole('textbox').first()).toBeVisible();
  const loaded = (await Promise.all(scripts)).join('');
  // Proves that scripts were really collected; with none, the empty result below would pass for
  // nothing.
  expect(loaded).toContain('umbrella-tabs');
  expect(
    ['gestoria_icon2', 'Flota de la autoescuela', 'Cargando profesores'].filter((text) =>
      loaded.includes(text),
    ),
  ).toEqual([]);
});

test("a double tap on a hub's card opens no row of its list", async ({ app, page }) => {
  await app.prepare({ as: 'oficina@kovri.test' });
  await app.open('/profesores');
  const fila = boton(page, /Andrés Vega/);
  // The list must have a row before the double tap, or the second tap would have nothing to open.
  await expect(fila).toBeVisible();
  await boton(page, 'Volver a Autoescuela').click();
  await dobleToque(page, boton(page, 'Profesores'), fila);
  await expect(page).toHaveURL(/\/profesores$/);
});
