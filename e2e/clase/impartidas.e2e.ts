/*
 * Walks through the list of given classes, once month by month and once for the current day. The
 * first journey holds back the platform's answers to look at the screen between two months, where
 * the title has changed and the data has not yet come. The second acts on rows by buttons, swipes
 * and a long press, and compares the resulting rows with what was sent.
 */
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { hojasDe } from '../agenda/hojas';
import { expect, test } from '../support/test';
import { CLASE, PROFESOR } from './panel';

const AGENDA = '/mobile/profesor/agenda';

test('a month is reviewed with the filter on and off, and no month speaks for another', async ({
  app,
  page,
  platform,
}) => {
  const { boton, opcion, texto, fila } = hojasDe(page);
  await app.prepare(PROFESOR);
  await app.open('/clases-impartidas?periodo=mes&pendientes=1');
  await expect(page.getByRole('heading', { name: 'Pendientes de firma · Marzo 2026' })).toBeVisible();
  // With an array the number of matches counts too: exactly one class may be listed while the
  // filter is on.
  await expect(boton(/^\d\d:\d\d /)).toHaveText([/Daniel Ferrer Blanco/]);
  await expect(page.getByText('27 impartidas · 26,3 h')).toBeVisible();
  await expect(page.getByText('1 sin firma')).toBeVisible();
  await opcion('Todas').click();
  await expect(texto('Lun, 2 mar · 4 clases').first()).toBeVisible();
  // The totals cover the whole month, so they must be the same with the filter off as they were
  // with it on.
  await expect(page.getByText('27 impartidas · 26,3 h')).toBeVisible();
  await opcion('Pendientes de firma').click();

  // Until this answer is released the title already says February while the row from March is
  // still on screen. The message that all is signed may come only with February's own data.
  const febrero = platform.hold('GET', AGENDA);
  await boton('Mes anterior').click();
  await expect(texto('Febrero 2026')).toBeVisible();
  await expect(texto('Daniel Ferrer Blanco').filter({ visible: true })).toBeVisible();
  febrero.release();
  await expect(texto('Todo firmado en Febrero 2026.')).toBeVisible();

  platform.heal();
  // Here the held answer is a refusal. An empty list while waiting, or after the failure, must not
  // be taken for a month with everything signed.
  const enero = platform.hold('GET', AGENDA, { status: 403 });
  await boton('Mes anterior').click();
  await expect(texto('Enero 2026')).toBeVisible();
  await expect(page.getByText('Todo firmado')).toBeHidden();
  enero.release();
  await expect(texto('No se pudieron cargar las clases')).toBeVisible();

  platform.heal();
  await boton('Volver al mes en curso').click();
  await fila('09:00').click();
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-09/);
  await expect(page.getByRole('heading', { name: /^Lun, 9 mar/ })).toBeVisible();
});

test('today’s classes are reminded, cancelled with a motive, copied and opened', async ({
  app,
  page,
  platform,
}) => {
  const { boton, enHoja, opcion, texto, fila, aviso, responder, arrastrar, mantener } = hojasDe(page);
  await page.setViewportSize({ width: 390, height: 1400 });
  await app.prepare(PROFESOR);
  await app.open('/clases-impartidas');
  await expect(texto('HOY · Mar, 10 mar · 8 clases · 1 sesión · 1 evento').first()).toBeVisible();
  await boton('Enviar recordatorio por WhatsApp').first().click();
  await responder('Se enviará a Hugo Prieto Lara el recordatorio de su clase por WhatsApp.', 'Enviar');
  await aviso('Recordatorio enviado por WhatsApp.');

  // Dragging a row to the left opens its cancellation; dragging to the right, at the end of this
  // test, opens the class.
  await arrastrar(fila('12:00'), -80, 0);
  // Three characters with the space, but two without it: the motive is trimmed before its length
  // is checked.
  await page.getByLabel('Motivo de cancelación').fill('ab ');
  await enHoja('Confirmar cancelación').click();
  await aviso('Introduce al menos 3 caracteres.');
  await page.getByLabel('Motivo de cancelación').fill('Gripe');
  await enHoja('Confirmar cancelación').click();
  await aviso('La clase ha sido cancelada.');
  await expect(fila('12:00')).toContainText('Cancelada');
  // Its student had been reminded before, and must not be told to come again.
  await expect(boton(/reenviar por WhatsApp$/)).toHaveCount(1);
  // One request only, so the motive that was too short never left the phone.
  expect(platform.sent('POST', `${CLASE}/cancelar`).map(({ body }) => body)).toEqual([
    { motivo: 'Gripe', avisar_whatsapp: false },
  ]);

  await mantener(fila('11:00'));
  await enHoja('Hoy').click();
  await opcion('Elegir 12:00').click();
  await enHoja('Copiar a mar, 10 mar · 12:00').click();
  await aviso('Clase copiada correctamente');
  // The cancelled class keeps its row but not its hour, so the copy can take 12:00 and two rows
  // then show that time.
  await expect(fila('12:00')).toHaveCount(2);

  await arrastrar(fila('11:00'), 80, 0);
  await expect(page).toHaveURL(new RegExp(`/clase/${CLASES.confirmada}`));
});
