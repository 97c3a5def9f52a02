import { fichaje } from '../../fake-api/areas/fichaje';
import { refuse } from '../../fake-api/http';
import { boton, fila, firmarComo, LAURA, resultado, SERGIO } from '../fichaje/pasos';
import { expect, TABLET, test } from '../support/test';
import { FIRMAR, pegarCodigo, recibidos } from './pasos';

test.use({ viewport: TABLET });

test.beforeEach(async ({ app }) => {
  await app.prepare();
  await app.open('/emparejar');
});

test("a late consent is not announced over the next person's, and a day without its text asks nobody", async ({
  page,
  platform,
}) => {
  const reloj = Object.assign(platform.of(fichaje), { modo: 'facial', consentimientos: new Map() });
  await pegarCodigo(page);
  await boton(page, FIRMAR).click();
  await fila(page, LAURA).click();
  const linea = platform.hold('POST', '/kiosko/consentimiento');
  await boton(page, 'Acepto').click();
  await expect(boton(page, 'Volver')).toBeDisabled();
  await page.keyboard.press('Escape');
  await boton(page, FIRMAR).click();
  await fila(page, SERGIO).click();
  await expect(boton(page, 'Acepto')).toBeEnabled();

  const recarga = page.waitForResponse(/kiosko\/jornada/);
  linea.release();
  await recarga;
  expect(await resultado(page).count()).toBe(0);
  await boton(page, 'Volver').click();

  reloj.textoConsentimiento = null;
  await page.reload();
  await boton(page, FIRMAR).click();
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toContainText('Hola Sergio');
});

test('nobody clocks in the minute before midnight is noticed, and a refusal outlives its view', async ({
  page,
  platform,
}) => {
  platform.of(fichaje).fichajes.push(
    ...(['entrada', 'salida'] as const).map((tipo) => ({
      clientUuid: tipo,
      inscripcionId: 411,
      fecha: '2026-03-10',
      tipo,
      hora: '2026-03-10T09:00:00+01:00',
      metodo: 'firma' as const,
    })),
  );
  await pegarCodigo(page);
  await expect(page.getByText('1/9 han fichado')).toBeVisible();
  for (const [dia, nombre] of [
    [11, SERGIO],
    [12, LAURA],
  ] as const) {
    platform.now = () => new Date(`2026-03-${dia}T00:00:05+01:00`);
    await page.clock.setSystemTime(platform.now());
    await firmarComo(page, nombre);
    await expect(resultado(page)).toContainText('No se pudo fichar');
    await expect(page.getByText(`${dia}/03/2026`)).toBeVisible();
    await expect(resultado(page)).toBeHidden();
  }
  expect(recibidos(platform)).toEqual([]);

  const linea = platform.hold('POST', '/kiosko/fichajes', refuse(401, 'token_invalido'));
  await firmarComo(page, SERGIO);
  platform.of(fichaje).dispositivos.clear();
  await boton(page, 'Actualizar la lista').click();
  await expect(page.getByText('Dispositivo no emparejado')).toBeVisible();
  linea.release();
  await expect(page.getByText('Avisa al profesor o inténtalo de nuevo')).toBeVisible();
});
