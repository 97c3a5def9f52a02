import { contactos } from '../../fake-api/areas/contactos';
import { ok } from '../../fake-api/http';
import { expect, test } from '../support/test';
import { abrirAlta, boton, dialogo, luciaHastaResumen, responder } from './pasos';

const FIRMAR = '/mobile/matriculas/:id/firmar';
const WHATSAPP = '/mobile/matriculas/:id/firma-whatsapp';

test('by typing to a signed enrolment, through a duplicate and a guardian', async ({
  app,
  page,
  platform,
}) => {
  const lucia = platform.of(contactos).contactos.find(({ id_contacto }) => id_contacto === 501)!;
  lucia.fecha_nacimiento = '2009-04-17';
  await abrirAlta(app, '?q=12345678z');
  await boton(page, /Teclear los datos/).click();
  await page.getByLabel('Nombre', { exact: true }).fill('Lucía');
  await page.getByLabel('Apellido 1').fill('Marín');
  await expect(page.getByText('Ya está en la plataforma')).toBeVisible();
  for (const name of ['Continuar', /Matrícula de autoescuela/, 'Faro Centro', /Turismos/, /Vino referido/])
    await boton(page, name).click();
  await expect(page.getByRole('radio')).toHaveText([/Vino directamente/, /Faro Norte/, /Autoescuela Bahía/]);
  await page.getByRole('radio', { name: 'Autoescuela Bahía' }).click();
  await boton(page, 'Continuar').click();
  await expect(page.getByText('B · Turismos')).toBeVisible();
  await expect(page.getByText('Los cobra Autoescuela Bahía: Material didáctico')).toBeVisible();

  await boton(page, 'Abrir matrícula').click();
  await responder(page, 'Ya tiene una matrícula', 'Abrir otra igualmente');
  await page.getByLabel('Nombre y apellidos').fill(' Rosa Soto ');
  const matricula = {
    persona_id: 501,
    centro_id: 12,
    permiso_id: 1,
    captador_centro_id: 21,
    dni_nie: '12345678Z',
    datos: {},
  };
  expect(platform.sent('POST', '/mobile/matriculas').map(({ body }) => body)).toEqual([
    { ...matricula, confirmar_duplicado: false },
    { ...matricula, confirmar_duplicado: true },
  ]);

  const rechazo = platform.hold('POST', FIRMAR, {
    status: 403,
    body: { mensaje: 'Sin permiso para firmar.' },
  });
  await boton(page, 'Continuar').click();
  await expect(page.locator('[role=button][aria-busy=true]')).toBeDisabled();
  // What was typed now would be lost.
  await expect(page.getByLabel('Nombre y apellidos')).not.toBeEditable();
  rechazo.release();
  await expect(page.getByText('Sin permiso para firmar.')).toBeVisible();
  platform.heal();
  await boton(page, 'Continuar').click();
  await expect(page.getByText('Nº de libro 2026/0141')).toBeVisible();

  for (let faltan = 4; faltan > 0; faltan -= 1) {
    await expect(boton(page, 'Firmar aquí')).toHaveCount(faltan);
    await boton(page, 'Firmar aquí').first().click();
    const pagina = page.frameLocator('iframe');
    await page.locator('iframe').hover();
    await boton(pagina, 'Firmar').click();
    await expect(pagina.getByText('Documento firmado.')).toBeVisible();
    await boton(page, 'Cerrar').click();
  }
  await expect(page.getByText('Todo firmado.')).toBeVisible();
  const cuerpos = platform.sent('POST', FIRMAR).map(({ body }) => body);
  expect([cuerpos[0], cuerpos.at(-1)]).toEqual([{}, { padre: { nombre: 'Rosa Soto', dni_nie: null } }]);
  await boton(page, /^Terminar$/).click();
  await expect(page).toHaveURL(/\/contacto\/501$/);
  await app.open('/alta');
  await expect(page.getByText('¿Quién es?')).toBeVisible();
});

test('a restart in the middle is resumed from the card, and a late enrolment finds its draft', async ({
  app,
  page,
  platform,
}) => {
  await luciaHastaResumen(app, page);
  await app.open('/inicio');
  await boton(page, /A medias: falta el resumen · toca para retomar/).click();
  const apertura = platform.hold('POST', '/mobile/matriculas');
  await boton(page, 'Abrir matrícula').click();
  await page.goBack();
  apertura.release();
  await expect(boton(page, /Quedan firmas por hacer/)).toContainText('Matrícula de LUCÍA MARÍN SOTO');
  expect(platform.sent('POST', '/mobile/matriculas')).toMatchObject([{ body: { captador_centro_id: null } }]);

  await app.open('/alta');
  await expect(dialogo(page, 'Alta a medias')).toContainText('Tienes a medias el alta de LUCÍA MARÍN SOTO.');
  await responder(page, 'Alta a medias', 'Empezar de nuevo');
  await expect(page.getByText('¿Quién es?')).toBeVisible();
});

test('a late enrolment stays out of a draft that was discarded', async ({ app, page, platform }) => {
  await luciaHastaResumen(app, page);
  await app.open('/inicio');
  await boton(page, /toca para retomar/).click();
  const apertura = platform.hold('POST', '/mobile/matriculas');
  await boton(page, 'Abrir matrícula').click();
  await page.goBack();
  await boton(page, 'Descartar').click();
  await expect(dialogo(page, 'Descartar')).toContainText('¿Olvidar alta de lucía marín soto?');
  await responder(page, 'Descartar', 'Descartar');
  await page.goForward();
  await expect(page.getByText('¿Quién es?')).toBeVisible();
  const respuesta = page.waitForEvent('requestfinished', (request) =>
    request.url().endsWith('/mobile/matriculas'),
  );
  apertura.release();
  await respuesta;
  await boton(page, /Teclear los datos/).click();
  await expect(page.getByText('Nueva persona')).toBeVisible();
  expect(platform.sent('POST', FIRMAR)).toEqual([]);
});

test('documents that cannot be prepared stay pending, and their link goes by WhatsApp', async ({
  app,
  page,
  platform,
}) => {
  platform.of(contactos).crear({ persona_id: 501, id_centro: 13, telefono: '655780231' });
  await luciaHastaResumen(app, page);
  for (const body of [{}, { documentos: [{ firmantes: [] }] }, {}])
    platform.fault({ method: 'POST', path: FIRMAR, times: 1, answer: ok(body) });
  await boton(page, 'Abrir matrícula').click();
  await expect(page.getByText('No se pudieron preparar los documentos.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('No se pudieron preparar los documentos.')).toBeHidden();
  await boton(page, 'Terminar (quedan firmas)').click();
  await expect(
    page.getByText('Matrícula abierta. Las firmas quedan pendientes en la portada.'),
  ).toBeVisible();

  await app.open('/inicio');
  await boton(page, /Quedan firmas por hacer/).click();
  await boton(page, 'Reintentar').click();
  await page.getByRole('checkbox', { name: 'Incluir la Solicitud' }).click();
  await expect(boton(page, 'Firmar aquí')).toHaveCount(3);
  await expect(page.getByRole('checkbox')).toBeHidden();

  await boton(page, 'Enviar por WhatsApp').click();
  const compartido = page.getByRole('radio', { name: '655780231 · también ANDRÉS VEGA RÍOS' });
  await compartido.click();
  await expect(compartido).toBeChecked();
  platform.fault({ method: 'POST', path: WHATSAPP, times: 1, answer: { status: 502 } });
  await boton(page, /^Enviar$/).click();
  await expect(dialogo(page, 'WhatsApp')).toContainText('No se pudo enviar.');
  await responder(page, 'WhatsApp', 'Aceptar');
  await boton(page, /^Enviar$/).click();
  await expect(dialogo(page, 'WhatsApp')).toContainText('Enlace de firma enviado.');
  await responder(page, 'WhatsApp', 'Aceptar');
  expect(platform.sent('POST', WHATSAPP).at(-1)!.body).toEqual({ telefono: '655780231' });

  await boton(page, 'Enviar por WhatsApp').click();
  await expect(
    page.getByText('Ya enviado el 10/03, 10:00. Volver a enviar renueva el enlace 24 h.'),
  ).toBeVisible();
});

test('a sheet that was seen before its enrolment is read again', async ({ app, page, platform }) => {
  const lecturas = () => platform.sent('GET', '/mobile/contactos/:id/servicios').length;
  await luciaHastaResumen(app, page);
  await app.open('/contacto/501');
  await expect.poll(lecturas).toBe(1);
  // Without loading the page anew, which would empty the cache.
  await page.evaluate(
    `history.pushState(null, '', '/alta?retomar=1'); dispatchEvent(new PopStateEvent('popstate'))`,
  );
  await boton(page, 'Abrir matrícula').click();
  await boton(page, 'Terminar (quedan firmas)').click();
  await expect.poll(lecturas).toBeGreaterThan(1);
});
