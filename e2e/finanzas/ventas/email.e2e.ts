/*
 * Tries the form that sends an invoice by e-mail: its recipients, the question before sending, and
 * what is told when the platform refuses or its answer is lost. The form and the question each
 * have a button called «Enviar», so the second is looked up inside the dialog.
 */
import { finanzas } from '../../../fake-api/areas/finanzas';
import { refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, trasReintentos } from '../pasos';
import { seLee, VENTAS } from './pasosVenta';

/**
 * The proposal that fills the form is read from this address and the message is posted to it, so a
 * fault that names no method stops both.
 */
const EMAIL = `${VENTAS}/:id/email`;

test('a mistyped address stops the e-mail, and one left in the field goes along', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/venta/110');
  await boton(page, 'Email').click();
  await seLee(page, 'Enviar F2026-003', 'alumna@kovri.test', 'factura-F2026-003.pdf');
  const campo = page.getByLabel('Añadir destinatario');
  // Split at the semicolon, the good address becomes a recipient in lower case, while the bad one
  // stays in the field to be corrected.
  await campo.fill('Madre@casa.test; padre@casa');
  await campo.press('Enter');
  await seLee(page, 'madre@casa.test', 'No es una dirección válida: padre@casa');
  await expect(campo).toHaveValue('padre@casa');
  await expect(campo).toBeFocused();
  // As on a phone, the tap on the button leaves the focus in the field.
  await boton(page, 'Enviar').dispatchEvent('click');
  await seLee(page, 'Revisa la dirección «padre@casa» o bórrala antes de enviar');

  // A subject of nothing but spaces counts as none: the body checked below has no subject.
  await page.getByLabel('Asunto').fill('  ');
  // This address is never confirmed with Enter. It must be taken from the field when sending, as
  // the third recipient.
  await campo.fill('padre@casa.test');
  await boton(page, 'Enviar').dispatchEvent('click');
  await seLee(
    page,
    'Se enviará a alumna@kovri.test, madre@casa.test y padre@casa.test con la factura en PDF.',
  );
  const confirmar = boton(page.getByRole('dialog'), 'Enviar');
  // Refused once only. The dialog closes but the form keeps its recipients, so one can be removed
  // and the rest sent.
  platform.fault({ method: 'POST', path: EMAIL, answer: refuse(400, 'destinatario_invalido'), times: 1 });
  await confirmar.click();
  await seLee(page, 'No se pudo enviar', 'La dirección de correo no es válida.');
  await expect(confirmar).toBeHidden();

  await boton(page, 'Quitar madre@casa.test').click();
  await boton(page, 'Enviar').click();
  await confirmar.dblclick();
  await seLee(page, 'Factura enviada a alumna@kovri.test, padre@casa.test');
  await expect(page).toHaveURL(/\/venta\/110$/);
  // Leaves out the refused POST. The double click on the second attempt must add one body, not
  // two.
  expect(
    platform
      .sent('POST', EMAIL)
      .slice(1)
      .map(({ body }) => body),
  ).toEqual([
    {
      empresa: 'FARO',
      para: ['alumna@kovri.test', 'padre@casa.test'],
      cuerpo: expect.stringContaining('F2026-003'),
    },
  ]);
});

test('the form is never filled from the proposal of an earlier visit', async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/venta/110/email');
  await seLee(page, 'alumna@kovri.test');
  // Without a stored proposal the reload would prove nothing about an earlier visit.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toContain('venta-email');

  // From now on the stored proposal still has the address that the client has lost. With the
  // platform failing too, the form must show the error and not that old address.
  platform.of(finanzas).sociedad('FARO').terceros[0]!.email = null;
  platform.fault({ path: EMAIL, answer: refuse(503, 'caida') });
  await page.reload();
  await trasReintentos(page, 'Error del servidor. Inténtalo más tarde.');
  platform.heal();
  await boton(page, 'Reintentar').click();
  await seLee(page, 'El cliente no tiene email guardado: escribe uno.');
  await expect(boton(page, 'Enviar')).toBeDisabled();
});

test('an e-mail whose answer was lost may have gone out, and the next question says so', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/venta/110/email');
  platform.fault({ method: 'POST', path: EMAIL, drop: 'answer' });
  await boton(page, 'Enviar').click();
  await boton(page.getByRole('dialog'), 'Enviar').click();
  await seLee(page, 'No se sabe si se ha enviado');
  // While the dialog is closing there are two buttons called «Enviar», and the next tap needs just
  // one.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await boton(page, 'Enviar').click();
  await seLee(page, 'Puede que ya se haya enviado. Se enviará a alumna@kovri.test con la factura en PDF.');
});
