/*
 * Drives the contact list as an office user: a search that leads to a sheet or to a new contact,
 * the tablet layout, and answers that carry almost nothing but ids. Each test prepares the office
 * session and then opens the list, and answers that must differ are planted with `platform.fault`
 * before the step that asks for them. The outcome is read from the page and, in the first test,
 * also from the requests the platform received.
 */
import { boton } from '../support/locators';
import { expect, TABLET, test } from '../support/test';
import { BUSCADOR, fila, OFICINA } from './oficina';

test('a search leads to the sheet, and one without a match to a new contact', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(OFICINA);
  await app.open('/contactos');
  await page.getByLabel(BUSCADOR).fill('ma');
  await expect(fila(page, 'NOELIA SERRANO')).toBeVisible();
  await page.getByLabel(BUSCADOR).fill('marin');
  await expect(page.getByText('Resultados (2)')).toBeVisible();
  // A single entry proves that 'ma' sent no request: two letters leave the list as it was, and
  // only 'marin' is searched.
  expect(platform.sent('GET', '/mobile/contactos/search').map(({ query }) => query)).toEqual([
    { q: 'marin', limit: '20' },
  ]);
  await fila(page, 'LUCÍA MARÍN SOTO').click();
  await expect(page.getByText('alumna@kovri.test')).toBeVisible();
  await page.goBack();

  // A search that failed has not said that nobody has this name.
  platform.fault({ path: '/mobile/contactos/search', answer: { status: 403 }, times: 1 });
  await page.getByLabel(BUSCADOR).fill('eva mesa');
  const crear = boton(page, 'Crear "eva mesa"');
  await expect(page.getByText('No se pudo cargar')).toBeVisible();
  // Checked after the error text, because before the answer arrives the button would be hidden
  // anyway and prove nothing.
  await expect(crear).toBeHidden();
  await boton(page, 'Reintentar').click();
  await crear.click();

  // The gestoría has one centre.
  await boton(page, 'Gestoría').click();
  await expect(page.getByLabel('Nombre completo')).toHaveValue('EVA MESA');
  // The second tap must not save again; the list of POST bodies below holds exactly one.
  await boton(page, 'Guardar contacto').dblclick();
  await page.getByRole('alertdialog', { name: 'Contacto creado' }).getByRole('button').click();
  await expect(fila(page, 'EVA MESA')).toBeVisible();
  expect(platform.sent('POST', '/mobile/contactos').map(({ body }) => body)).toEqual([
    {
      ...{ nombre_completo: 'EVA MESA', tipo_documento: 'DNI', servicio: 'gestoria', id_centro: 12 },
      ...{ dni_nie: '', telefono: '', email: '', notas: '' },
    },
  ]);
});

test('on a tablet the sheet stands beside the list', async ({ app, page }) => {
  await page.setViewportSize(TABLET);
  await app.prepare(OFICINA);
  await app.open('/contactos');
  await expect(page.getByText('Selecciona un contacto')).toBeVisible();
  await fila(page, 'LUCÍA MARÍN SOTO').click();
  await expect(page.getByText('alumna@kovri.test')).toBeVisible();
  await fila(page, 'RAFAEL DOMÍNGUEZ').click();
  await expect(page.getByText('rafael.dominguez@correo.test')).toBeVisible();
  // The sheet opens without navigation here, so the address stays that of the list.
  await expect(page).toHaveURL(/\/contactos$/);
});

test('answers that hold nothing but ids leave no blank row', async ({ app, page, platform }) => {
  const responder = (path: string, body: object) => platform.fault({ path, answer: { status: 200, body } });
  responder('/mobile/contactos/recientes', { contacts: [{ id_contacto: '501' }] });
  responder('/mobile/contactos/501', {});
  // Centre 1 has no name and must be shown as 'Centro 1', while centre 2 shows its own.
  responder('/mobile/centros', {
    centros: [{ id_centro: 1 }, { id_centro: 2, nombre_comercial: 'Faro Sur' }],
  });
  await app.prepare(OFICINA);
  await app.open('/contactos');
  await fila(page, 'Sin nombre').click();
  await expect(page.getByRole('heading', { name: 'Sin nombre' })).toBeVisible();
  await page.goBack();
  await boton(page, 'Nuevo contacto').click();
  await boton(page, 'Autoescuela').click();
  await expect(fila(page, 'Centro 1')).toBeVisible();
  await expect(fila(page, 'Faro Sur')).toBeVisible();
});
