/*
 * Covers how a tablet gets its kiosk token and what happens to waiting events when that token is
 * revoked. The token comes from a scanned or pasted code and travels in its own header, apart from
 * any user session. The second test depends on the order of fault, held request and revocation, so
 * that an event is still queued when the token stops working.
 */
import { fichaje } from '../../fake-api/areas/fichaje';
import { CODIGO_KIOSKO } from '../../fake-api/areas/fichaje/demo';
import { refuse } from '../../fake-api/http';
import { boton, fila, firmarComo, LAURA, resultado, SERGIO } from '../fichaje/pasos';
import { expect, TABLET, test } from '../support/test';
import { pegarCodigo, recibidos } from './pasos';

test.use({ viewport: TABLET });

test('a refused code is told once, and a good one pairs the tablet as nobody', async ({
  app,
  page,
  platform,
}) => {
  // A teacher is signed in on purpose, so the header check at the end can show that nothing of
  // that session is sent.
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open('/emparejar');
  await expect(boton(page, 'Conectar')).toBeDisabled();
  await app.device('camera', { qr: 'caducado' });
  await expect(
    page.getByText('Código no válido o dispositivo desactivado. Pide un QR nuevo desde la web.'),
  ).toBeVisible();
  // This code passes by while the notice is still open. It must be ignored, and it is indeed
  // absent from the tokens listed below.
  await app.device('camera', { qr: 'otro-caducado' });
  await app.device('camera', { qr: null });
  await boton(page, 'Entendido').click();

  // The space and the line break around the code have to be trimmed, as the token is compared
  // exactly.
  await app.device('camera', { qr: ` ${CODIGO_KIOSKO}\n` });
  await expect(page.getByText('Tablet de recepción · 10/03/2026')).toBeVisible();
  const cabeceras = platform.sent('GET', '/kiosko/jornada').map(({ headers }) => headers);
  expect(cabeceras.map((una) => una['x-kiosko-token'])).toEqual(['caducado', CODIGO_KIOSKO, CODIGO_KIOSKO]);
  expect(cabeceras.flatMap(Object.keys).filter((una) => /^(authorization|x-app|x-device)/.test(una))).toEqual(
    [],
  );
});

test('events wait through a revoked token, and go out once the tablet is paired again', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare();
  await app.open('/kiosko');
  await boton(page, 'Emparejar de nuevo').click();
  await pegarCodigo(page);
  // The first attempt fails and leaves the event queued, and the hold then catches the next one.
  platform.fault({ method: 'POST', path: '/kiosko/fichajes', answer: refuse(503, 'caida'), times: 1 });
  const linea = platform.hold('POST', '/kiosko/fichajes');
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toContainText('(se enviará al volver la red)');

  // Replacing the devices before the release makes the held request meet a token that no longer
  // exists.
  platform.of(fichaje).dispositivos = new Map([['nuevo', 'Tablet del aula']]);
  linea.release();
  await firmarComo(page, LAURA);
  await expect(resultado(page)).toHaveText('No se pudo ficharAvisa al profesor o inténtalo de nuevo');
  // Laura's event was refused and is not counted; Sergio's must stay in the queue despite the
  // revoked token.
  await expect(page.getByText('1/9 han fichado · 1 pendiente de enviar')).toBeVisible();
  await boton(page, 'Actualizar la lista').click();
  await expect(page.getByText('Dispositivo no emparejado')).toBeVisible();

  await boton(page, 'Emparejar de nuevo').click();
  await pegarCodigo(page, 'nuevo');
  await expect(page.getByText('1/9 han fichado', { exact: true })).toBeVisible();
  await expect(fila(page, SERGIO)).toContainText('Dentro desde 10:00');
  // The event signed before the revocation arrives under the new token, without Sergio signing
  // again.
  await expect.poll(() => recibidos(platform)).toMatchObject([{ inscripcionId: 411, tipo: 'entrada' }]);

  // The staff's way out, in the corner.
  await boton(page, 'Actualizar la lista').hover();
  await page.mouse.move(20, TABLET.height - 20);
  // No release follows, so it is holding the corner that leads to the login.
  await page.mouse.down();
  await expect(page).toHaveURL(/\/login$/);
});
