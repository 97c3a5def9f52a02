/*
 * Covers the form for a new contact: duplicates, filling it from a photo or a chip, saving without
 * coverage, an unrenewed session and leaving while a save is under way. Every test starts through
 * `empezar`, which prepares the device, opens the list and goes on to the form with its service
 * and centre chosen. New contacts can wait on the phone and be sent later, whereas an update of a
 * known one needs the network. The tests provoke this by cutting the app's network, by making the
 * platform unreachable, or by planting answers.
 */
import type { Page } from '@playwright/test';

import { contactos } from '../../fake-api/areas/contactos';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { boton, pulsar } from '../support/locators';
import { type App, expect, test } from '../support/test';
import { fila, OFICINA } from './oficina';

const CARMEN = {
  can: '482915',
  mrz: 'IDESPBAA000589199999999R<<<<<<8001014F3106028ESP<<<<<<<<<<<1ESPANOLA<ESPANOLA<<CARMEN<<<<<<',
};

/**
 * Waits for the dialog with this name and taps its button. It must have just one, since Playwright
 * refuses to click a locator that matches several.
 */
const aceptar = (page: Page, name: string) =>
  page.getByRole('alertdialog', { name }).getByRole('button').click();
const campo = (page: Page, name: string) => page.getByRole('textbox', { name });

async function abrirFormulario(page: Page) {
  await pulsar(page, 'Nuevo contacto', 'Formación', 'Faro Norte');
}

/**
 * The device goes in with `prepare`, before the app opens, so that a card is already in place when
 * the form uses the reader.
 */
async function empezar(app: App, page: Page, device = {}) {
  await app.prepare({ ...OFICINA, device });
  await app.open('/contactos');
  await abrirFormulario(page);
}

test('a duplicate is shown, never written over, and created only when the user insists', async ({
  app,
  page,
  platform,
}) => {
  await empezar(app, page);
  await pulsar(page, 'Guardar contacto');
  await expect(page.getByText('Nombre es obligatorio')).toBeVisible();
  await campo(page, 'Nombre completo').fill('PEDRO MARÍN');
  await campo(page, 'Telefono').fill('612 345 678');
  await pulsar(page, 'Guardar contacto');
  await expect(page.getByText('Ya existe un contacto con este teléfono')).toBeVisible();
  await pulsar(page, 'Ver ficha');
  await expect(page.getByText('alumna@kovri.test')).toBeVisible();
  await page.goBack();
  await pulsar(page, 'Guardar contacto');
  await pulsar(page, 'Crear de todas formas');
  await aceptar(page, 'Contacto creado');
  await expect(fila(page, 'PEDRO MARÍN')).toBeVisible();
  // Three requests: the first is refused as a duplicate, the second repeats it after the visit to
  // the sheet, and the third carries `force`. The save of the empty form is not among them,
  // because the missing name stopped it on the phone.
  expect(platform.sent('POST', '/mobile/contactos').map(({ body }) => body.force)).toEqual([
    undefined,
    undefined,
    true,
  ]);
  // Insisting creates a second contact and leaves the existing one unchanged.
  expect(platform.sent('PATCH', '/mobile/contactos/:id')).toEqual([]);
});

test('the chip of a known person updates their contact, and only with coverage', async ({
  app,
  page,
  platform,
}) => {
  // Kept as a reference to the platform's own record, so the check after the save sees what the
  // update did to it. The number set on the next line is the one on the card, which is how the
  // chip finds this contact.
  const carmen = platform.of(contactos).contactos.find(({ id_contacto }) => id_contacto === 509)!;
  Object.assign(carmen, { dni_nie: '99999999R', notas: 'Prefiere las tardes' });
  await empezar(app, page, { nfc: { card: CARMEN } });
  // Typed before either reader is used, to show that neither the photo nor the chip wipes it: it
  // must reach the record at the end.
  await campo(page, 'Email').fill('carmen@correo.test');

  await pulsar(page, 'Foto');
  await pulsar(page, 'Hacer la foto');
  await campo(page, 'Numero de documento').fill('X1234567L');
  await pulsar(page, /^Confirmar/);
  // The number X1234567L moves the type to NIE. The chip read afterwards must move it back, as the
  // final 'DNI' shows.
  await expect(page.getByRole('radio', { name: 'NIE' })).toBeChecked();
  // One photo was taken and none may remain on the phone once its data are confirmed.
  expect(await fotosGuardadas(page)).toEqual({ taken: 1, kept: 0 });

  await pulsar(page, 'NFC');
  await page.getByLabel('Codigo CAN').fill(CARMEN.can);
  await pulsar(page, 'Iniciar escaneo NFC');
  await aceptar(page, 'Contacto ya registrado');
  // Nobody typed this phone number; it comes in with the contact that was recognised.
  await expect(campo(page, 'Telefono')).toHaveValue('600112233');

  // An update is not queued: without network it ends in an error, the form stays open, and the
  // same save succeeds once the network is back.
  await app.cutNetwork();
  await pulsar(page, 'Guardar contacto');
  await expect(page.getByText('No hay conexión con la plataforma')).toBeVisible();
  await aceptar(page, 'Error');
  await app.restoreNetwork();
  await pulsar(page, 'Guardar contacto');
  await aceptar(page, 'Contacto actualizado');
  expect(carmen).toMatchObject({
    email: 'carmen@correo.test',
    notas: 'Prefiere las tardes',
    tipo_documento: 'DNI',
  });
  await expect(page.getByLabel('Pendiente de enviar')).toBeHidden();
});

test('contacts made without coverage arrive with every field, or stay in red', async ({
  app,
  page,
  platform,
}) => {
  await empezar(app, page);
  // The line is dead, and the phone does not know it yet.
  platform.reach(false);
  await campo(page, 'Nombre completo').fill('Eva Mesa');
  await campo(page, 'Email').fill('eva@correo.test');
  await page.getByRole('radio', { name: 'CAP' }).click();
  await pulsar(page, 'Guardar contacto');
  await aceptar(page, 'Guardado offline');

  // Now the app's own network is cut as well, so both ways of losing coverage must lead to the
  // same queue, which holds 2 contacts below.
  await app.cutNetwork();
  await abrirFormulario(page);
  await campo(page, 'Nombre completo').fill('Luci');
  // This document already belongs to a contact, which the phone cannot know offline. The refusal
  // comes only when the queue is sent.
  await campo(page, 'Documento de identidad').fill('12345678Z');
  await pulsar(page, 'Guardar contacto');
  await aceptar(page, 'Guardado offline');
  await expect(page.getByLabel('Pendiente de enviar')).toHaveCount(2);

  // They are sent after a restart, from any screen of the office.
  platform.reach(true);
  await app.open('/inicio');
  // Sending happens in the background, hence the poll. The newest contact stands first in the
  // platform's list.
  await expect
    .poll(() => platform.of(contactos).contactos[0], { timeout: 15_000 })
    .toMatchObject({
      nombre_completo: 'EVA MESA',
      email: 'eva@correo.test',
      vertical: 'cap',
      servicio: 'formacion',
      id_centro: 13,
    });

  // Even when the recent contacts cannot be fetched, the refused one must stay in the list, where
  // a tap tells the reason and lets the user discard it.
  platform.fault({ path: '/mobile/contactos/recientes', answer: { status: 403 } });
  await app.open('/contactos');
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  await fila(page, 'LUCI').click();
  await expect(page.getByRole('alertdialog', { name: 'No se ha podido enviar' })).toContainText(
    'Ya existe un contacto con este documento',
  );
  await pulsar(page, 'Descartar');
  await expect(page.getByText('LUCI', { exact: true })).toBeHidden();
});

test('a contact waits on the phone while the session cannot be renewed', async ({ app, page, platform }) => {
  await empezar(app, page);
  await campo(page, 'Nombre completo').fill('Eva Mesa');
  // The 401 makes the app renew its session, and the 429 stops that without saying that the
  // session is over. So the contact is stored instead of lost, and as each fault is used up after
  // one answer, a later attempt gets through.
  platform.fault({ method: 'POST', path: '/mobile/contactos', answer: { status: 401 }, times: 1 });
  platform.fault({ path: '/mobile/auth/refresh', answer: { status: 429 }, times: 1 });
  await pulsar(page, 'Guardar contacto');
  await aceptar(page, 'Guardado offline');
  await expect
    .poll(() => platform.of(contactos).contactos[0], { timeout: 15_000 })
    .toMatchObject({ nombre_completo: 'EVA MESA' });
});

test('the way back from a reader keeps the form, and a refusal is told after it was left', async ({
  app,
  page,
  platform,
}) => {
  await empezar(app, page);
  // Covered screens stay in the page with their own back buttons, so the last one is taken.
  const atras = page.getByLabel('Volver', { exact: true }).last();
  await campo(page, 'Nombre completo').fill('EVA MESA');
  await pulsar(page, 'NFC');
  await atras.click();
  await expect(campo(page, 'Nombre completo')).toHaveValue('EVA MESA');

  // The answer is held back until `release`, which keeps the form in its saving state for the
  // steps between.
  const linea = platform.hold('POST', '/mobile/contactos', { status: 403 });
  await pulsar(page, 'Guardar contacto');
  await expect(boton(page, 'Guardando...')).toBeDisabled();
  await expect(campo(page, 'Email')).not.toBeEditable();
  const salir = page.getByRole('alertdialog', { name: 'Salir sin guardar' });
  await atras.click();
  await boton(salir, 'Seguir aquí').click();
  await expect(campo(page, 'Nombre completo')).toHaveValue('EVA MESA');
  await atras.click();
  await boton(salir, 'Salir').click();
  await expect(fila(page, 'NOELIA SERRANO')).toBeVisible();
  // The 403 arrives when the form is gone, so the message has to appear over the list.
  linea.release();
  await expect(page.getByText(/No se pudo guardar el contacto.*403/)).toBeVisible();
  await expect(page).toHaveURL(/\/contactos$/);
});
