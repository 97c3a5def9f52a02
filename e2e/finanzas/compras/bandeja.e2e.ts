/*
 * Tests the inbox of received invoices in a browser page against the fake platform. All but the
 * first test queue scans with the network cut, then bring it back and follow how the queue
 * empties. Readings go into `lecturas` before the uploads they answer. Results are checked on both
 * sides: the texts on the screen, and the requests, invoices and stored page files behind them.
 */
import { finanzas } from '../../../fake-api/areas/finanzas';
import { dobleToque } from '../../support/dobleToque';
import { type App, expect, test } from '../../support/test';
import { abrirFinanzas, actualizar, boton, texto } from '../pasos';
import { escanear, FARO, lectura, paginasDe, paginasGuardadas, SUBIDA, VEGA } from './capturas';

/** Opens the inbox, loses coverage and scans a document for each list of pages. */
async function capturarSinRed(app: App, ...documentos: string[][]) {
  const { page } = app;
  await abrirFinanzas(app, '/bandeja');
  // Coverage goes only after the inbox has loaded, so its buttons are there to work with offline.
  await texto(page, '2 facturas').waitFor();
  await app.cutNetwork();
  for (const [i, paginas] of documentos.entries()) {
    await boton(page, 'Nueva factura recibida').click();
    await escanear(app, ...paginas);
    await expect(texto(page, `En este teléfono · ${i + 1}`)).toBeVisible();
  }
}

test('the inbox groups, filters, searches and pages, and says when it cannot', async ({
  app,
  page,
  platform,
}) => {
  const { recibidas } = platform.of(finanzas).sociedad('FARO');
  const modelo = recibidas.find(({ id }) => id === 210)!;
  // With the two invoices already there this makes 62, so a first page of 50 leaves the 12 that
  // the button offers below.
  for (let i = 0; i < 60; i++)
    recibidas.push({ ...modelo, id: 5000 + i, numero: `X-${i}`, fecha: '2026-02-02' });
  platform.fault({ method: 'GET', path: SUBIDA, times: 1, answer: { status: 403 } });
  await abrirFinanzas(app, '/bandeja?estado=otro&todas_fechas=1');
  await expect(texto(page, 'Este perfil no tiene acceso a finanzas.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(texto(page, '62 facturas')).toBeVisible();
  await expect(texto(page, 'Febrero 2026')).toBeVisible();
  // The first request is the refused one. It shows the unknown state replaced by `propuesta`, and
  // `todas_fechas=1` turned into a wide range of dates.
  expect(platform.sent('GET', SUBIDA)[0]!.query).toEqual({
    empresa: 'FARO',
    estado: 'propuesta',
    desde: '2000-01-01',
    hasta: '2099-12-31',
    limit: '50',
  });
  await boton(page, 'Cargar más (12 restantes)').dispatchEvent('click');
  await expect.poll(() => platform.sent('GET', SUBIDA).at(-1)!.query.limit).toBe('100');

  await page.getByLabel('Buscar en la bandeja').fill(' E-2291 ');
  // The invoice exists but is already validated, so the search finds it only once the state filter
  // is changed.
  await expect(texto(page, 'Nada por revisar')).toBeVisible();
  await expect(texto(page, `${FARO} · todas las fechas`)).toBeVisible();
  await boton(page, 'Filtros').click();
  await boton(page, 'Validadas').click();
  await boton(page, 'Listo').click();
  await expect(texto(page, '1 factura')).toBeVisible();
  await boton(page, /^Editorial Señal/).click();
  await expect(page).toHaveURL(/compra\/208$/);
});

test('a capture without coverage outlives a restart, waits for its owner and is sent once', async ({
  app,
  page,
  platform,
}) => {
  platform.of(finanzas).lecturas = [lectura()];
  await capturarSinRed(app, ['a', 'b']);
  await expect(
    texto(page, 'Sin conexión: la factura se guardó y se subirá sola cuando vuelva la red.'),
  ).toBeVisible();
  await page.clock.runFor(5000);
  await expect(texto(page, 'Pendiente de subir')).toBeVisible();

  /** Hands the stored capture to an identity, and starts the app anew. */
  async function reiniciarConDuena(id: number) {
    // The callback runs in the browser and sees nothing of the test's scope, so the id goes in as
    // an argument. Only the first `identidadId` is replaced, which suits a queue of one capture.
    await page.evaluate((duena) => {
      const clave = Object.keys(localStorage).find((una) => una.endsWith('finance-capturas'))!;
      localStorage[clave] = localStorage[clave].replace(/"identidadId":\d+/, `"identidadId":${duena}`);
    }, id);
    platform.reach(true);
    await app.open('/bandeja');
  }
  await reiniciarConDuena(105);
  await expect(texto(page, '2 facturas')).toBeVisible();
  // Gives the queue time to try, so that the empty list of uploads below means something: another
  // identity neither sees, sends nor loses the two pages.
  await page.clock.runFor(5000);
  await expect(texto(page, /^En este teléfono/)).toBeHidden();
  expect(await paginasGuardadas(page)).toBe(2);
  expect(platform.sent('POST', SUBIDA)).toEqual([]);

  await reiniciarConDuena(104);
  await expect(texto(page, 'Factura subida: revísala')).toBeVisible();
  await expect(page).toHaveURL(/recibida\/\d+$/);
  expect(paginasDe(platform, 'FARO', 'T-2000')).toEqual([['a', 'pagina-2.jpg b']]);
  await expect.poll(() => paginasGuardadas(page)).toBe(0);
  expect(platform.sent('POST', SUBIDA)).toHaveLength(1);
});

test('the inbox asks about each conflict of a pass', async ({ app, page, platform }) => {
  const deVega = { proveedor: 'Asesoría Lacunza', nif: '33419075Y', para: 'VEGA' };
  // The readings are used in the order of the uploads: L-118, already in that company's books, for
  // `a`, L-200 for `b` and L-201 for `c`. Hence two "Parece de" questions, not three.
  platform.of(finanzas).lecturas = ['L-118', 'L-200', 'L-201'].map((numero) =>
    lectura({ ...deVega, numero }),
  );
  await capturarSinRed(app, ['a'], ['b'], ['c']);
  await app.restoreNetwork();
  await page.clock.runFor(2500);
  await expect(texto(page, `Parece de ${VEGA}`)).toHaveCount(2);

  await boton(page, `Ya está en ${VEGA}`).click();
  await boton(page, `Registrar en ${VEGA}`).first().click();
  await expect(texto(page, 'Factura subida a la bandeja')).toBeVisible();
  await expect(texto(page, 'En este teléfono · 1')).toBeVisible();
  await boton(page, 'Registrar aquí').click();
  await expect(page).toHaveURL(/recibida\/1\d{4}$/);
  expect(paginasDe(platform, 'VEGA', 'L-200')).toEqual([['b']]);
  expect(paginasDe(platform, 'FARO', 'L-201')).toEqual([['c']]);
  await expect.poll(() => paginasGuardadas(page)).toBe(0);
});

test('a failed upload is not repeated unasked, and a double tap discards one capture', async ({
  app,
  page,
  platform,
}) => {
  await capturarSinRed(app, ['a'], ['b']);
  platform.fault({ method: 'POST', path: SUBIDA, answer: { status: 500 } });
  await app.restoreNetwork();
  await page.clock.runFor(2500);
  await expect(texto(page, /^Reintentando \(1\/5\) · Error del servidor/)).toHaveCount(2);
  // Over three minutes go by and nothing is sent. Only the refresh below starts the second tries,
  // so two captures at two tries each make 4 uploads.
  await page.clock.fastForward(200_000);
  await expect(texto(page, 'Pendiente de subir')).toHaveCount(2);
  await actualizar(page);
  await expect(texto(page, /^Reintentando \(2\/5\)/)).toHaveCount(2);
  expect(platform.sent('POST', SUBIDA)).toHaveLength(4);

  // Both taps aim at the first button. Once one capture is gone the other's button is first, and
  // the second tap must not take that one too.
  await dobleToque(page, boton(page, 'Descartar').first(), boton(page, 'Descartar').first());
  await expect(texto(page, 'En este teléfono · 1')).toBeVisible();
  await expect.poll(() => paginasGuardadas(page)).toBe(1);
});

test('a refused capture waits for the user, and a double tap on "Reintentar" does not discard it', async ({
  app,
  page,
  platform,
}) => {
  platform.of(finanzas).lecturas = [lectura()];
  await capturarSinRed(app, ['a', 'b']);
  // The refusal is given once, so a further unasked try would succeed and the message below would
  // not stay.
  platform.fault({ method: 'POST', path: SUBIDA, times: 1, answer: { status: 403 } });
  await app.restoreNetwork();
  await page.clock.runFor(2500);
  await expect(
    texto(page, 'No se pudo subir tras 5 intentos: Este perfil no tiene acceso a finanzas.'),
  ).toBeVisible();

  // Without network the retried capture stays in the queue, where the tap on "Descartar" could
  // still reach it.
  await app.cutNetwork();
  await dobleToque(page, boton(page, 'Reintentar'), boton(page, 'Descartar'));
  await expect(texto(page, 'Pendiente de subir')).toBeVisible();
  await app.restoreNetwork();
  await expect(page).toHaveURL(/recibida\/\d+$/);
  expect(paginasDe(platform, 'FARO', 'T-2000')).toEqual([['a', 'pagina-2.jpg b']]);
});
