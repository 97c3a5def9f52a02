/*
 * Drives the vehicles screen on a phone of the instructor: uploads from the gallery and the
 * scanner, and a vehicle's papers that must outlive a restart. `phone` acts as the user, while
 * `platform` shows what was sent and can be put out of reach.
 */
import { expect, test } from './test';

const PROFESOR = { as: 'profesor@kovri.test' };

test('a fuel ticket comes from the gallery, and an insurance policy from the scanner', async ({
  phoneWith,
  platform,
}) => {
  const phone = await phoneWith('pumo-pro', PROFESOR);
  phone.open();
  await phone.tap(/^Vehículos/, 'Adjuntar ticket de gasolina', 'Galería');
  await phone.see('Datos extraídos del ticket, revísalos');
  await phone.tap('Guardar ticket');
  await phone.see('Ticket subido correctamente');
  await phone.tap('Seguro: subir la póliza', 'Enviar', 'Sí, es nueva');
  await phone.see('Póliza del seguro guardado');

  const files = platform
    .sent('POST', /\/(tickets|seguros\/documento)$/)
    .map(({ form }) => form[0]!.bytes.length);
  expect(
    files.every((bytes) => bytes > 1000),
    `${files}`,
  ).toBe(true);
});

test("a vehicle's paper is on the phone after a restart without coverage", async ({
  phoneWith,
  platform,
}) => {
  const phone = await phoneWith('pumo-pro', PROFESOR);
  phone.open();
  await phone.tap(/^Vehículos/, 'Ver ficha completa del vehículo');
  await phone.see('Ver permiso de circulación');
  // The papers are stored without any sign on the screen, so the test waits for all three files;
  // killing the phone sooner could lose them.
  await expect
    .poll(() => phone.files().filter((name) => name.includes('papeles-vehiculo/301/')))
    .toHaveLength(3);

  phone.kill();
  phone.device.connected = false;
  platform.reach(false);
  phone.open();
  await phone.tap(/^Vehículos/, 'Ver ficha completa del vehículo', 'Ver permiso de circulación');
  await phone.see('Sin conexión · guardado el 10/03');
  await phone.see('Permiso de circulación');
});
