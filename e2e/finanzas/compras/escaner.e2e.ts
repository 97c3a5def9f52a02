/*
 * Tests the scanner, and the picking of a PDF, from the capture to the invoice it opens. The first
 * page goes up with a POST to `SUBIDA`, which makes the invoice, and each further page follows as
 * a POST to `ADJUNTO`; scanned pages that could not be delivered stay on the phone and go later.
 * Several tests refuse, hold or drop a single answer to stop that path at a given point, so faults
 * and readings must be in place before the scan.
 */
import { finanzas } from '../../../fake-api/areas/finanzas';
import { sesion } from '../../../fake-api/areas/sesion';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, FINANZAS, texto } from '../pasos';
import { ADJUNTO, escanear, FARO, lectura, paginasDe, paginasGuardadas, SUBIDA, VEGA } from './capturas';

test('a scan for another company arrives there whole, and its review opens in it', async ({
  app,
  page,
  platform,
}) => {
  platform.of(finanzas).lecturas = [lectura()];
  await abrirFinanzas(app, '/escaner');
  await boton(page, `Registrar en ${FARO}`).click();
  await boton(page, 'Faro Norte Formación, S.L.').click();
  await expect(texto(page, 'Tu perfil solo puede consultar esta sociedad.')).toBeVisible();
  await expect(boton(page, 'Escanear')).toBeDisabled();

  // The button carries the name of the chosen company, which has just changed, so it is matched by
  // its beginning.
  await boton(page, /^Registrar en/).click();
  await boton(page, VEGA).click();
  await escanear(app, 'a', 'b', 'c');
  await expect(texto(page, `Ahora trabajas en ${VEGA}`)).toBeVisible();
  // New invoices of VEGA get ids that begin with 2, so the address tells the company too.
  await expect(page).toHaveURL(/recibida\/2\d{4}$/);
  expect(paginasDe(platform, 'VEGA', 'T-2000')).toEqual([['a', 'pagina-2.jpg b', 'pagina-3.jpg c']]);
  expect(await paginasGuardadas(page)).toBe(0);
});

test('the scanner asks about each conflict', async ({ app, page, platform }) => {
  const deVega = { proveedor: 'Asesoría Lacunza', nif: '33419075Y', para: 'VEGA' };
  // One reading for each scan, in order: L-118 exists in VEGA, T-0991 is invoice 210 in FARO, and
  // the other two are new but made out to VEGA while FARO is chosen.
  platform.of(finanzas).lecturas = [
    lectura({ ...deVega, numero: 'L-118' }),
    lectura({ numero: 'T-0991' }),
    lectura({ ...deVega, numero: 'L-200' }),
    lectura({ ...deVega, numero: 'L-201' }),
  ];
  await abrirFinanzas(app, '/escaner');
  await boton(page, 'Escanear').waitFor();
  await escanear(app, 'a');
  await expect(texto(page, `Esta factura ya está en la sociedad ${VEGA}. No se ha duplicado.`)).toBeVisible();
  await boton(page, 'Cancelar').click();
  await escanear(app, 'b');
  await boton(page, 'Abrir la factura registrada').click();
  await expect(page).toHaveURL(/recibida\/210$/);

  for (const [marca, decision, empresa, numero] of [
    ['c', 'Registrar aquí de todos modos', 'FARO', 'L-200'],
    ['d', `Registrar en ${VEGA}`, 'VEGA', 'L-201'],
  ] as const) {
    await app.open('/escaner');
    await boton(page, 'Escanear').waitFor();
    await escanear(app, marca);
    await expect(texto(page, `Parece de ${VEGA}`)).toBeVisible();
    await boton(page, decision).dblclick();
    await expect(page).toHaveURL(/recibida\/\d+$/);
    expect(paginasDe(platform, empresa, numero)).toEqual([[marca]]);
  }
  // Scans `a` and `b` take one upload each. `c` and `d` take two, the one that raises the question
  // and the one that carries the decision: 2 + 4 = 6, with nothing added by the double clicks.
  expect(platform.sent('POST', SUBIDA)).toHaveLength(6);
});

test('a refused PDF is told and not kept; an unreadable one opens for filling in', async ({
  app,
  page,
  platform,
}) => {
  // With no reading to give, an accepted upload counts as unreadable.
  platform.of(finanzas).lecturas = [];
  platform.fault({ method: 'POST', path: SUBIDA, times: 1, answer: { status: 403 } });
  async function elegirPdf() {
    // The wait for the chooser starts before the click, or its event could pass unheard.
    const [selector] = await Promise.all([page.waitForEvent('filechooser'), boton(page, 'PDF').click()]);
    expect(selector.isMultiple()).toBe(false);
    await selector.setFiles({
      name: 'luz.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4'),
    });
  }
  await abrirFinanzas(app, '/bandeja');
  await boton(page, 'Nueva factura recibida').click();
  await elegirPdf();
  await expect(texto(page, 'Este perfil no tiene acceso a finanzas.')).toBeVisible();
  expect(await paginasGuardadas(page)).toBe(0);

  await elegirPdf();
  await expect(texto(page, 'Subida, pero no se pudo leer: rellénala a mano o repite la foto.')).toBeVisible();
  await expect(page).toHaveURL(/recibida\/\d+$/);
  // Index 1 is the accepted upload, as the refused one was recorded too. The lists must match in
  // length, so the form has just these two parts, in this order.
  expect(platform.sent('POST', SUBIDA)[1]!.form).toMatchObject([
    { name: 'file', filename: 'luz.pdf', type: 'application/pdf' },
    { name: 'empresa', text: 'FARO' },
  ]);
});

test('a page that fails waits on the phone, and goes later under its own number', async ({
  app,
  page,
  platform,
}) => {
  platform.of(finanzas).lecturas = [lectura()];
  // This entry uses up the request for page 2 without refusing it, so that the 409 after it falls
  // on page 3.
  platform.fault({ path: ADJUNTO, times: 1, wait: 1 });
  platform.fault({
    path: ADJUNTO,
    times: 1,
    answer: { status: 409, body: { error: 'factura_no_editable' } },
  });
  await abrirFinanzas(app, '/escaner');
  await boton(page, 'Escanear').waitFor();
  await escanear(app, 'a', 'b', 'c', 'd');
  await expect(texto(page, '1 página(s) extra no se pudieron adjuntar')).toBeVisible();
  await expect(page).toHaveURL(/recibida\/\d+$/);

  await app.open('/bandeja');
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Factura subida a la bandeja')).toBeVisible();
  await expect(page).toHaveURL(/bandeja$/);
  // Page 4 was still sent after the failure, so page 3 arrives last, yet it keeps the number it
  // was scanned under.
  expect(paginasDe(platform, 'FARO', 'T-2000')).toEqual([
    ['a', 'pagina-2.jpg b', 'pagina-4.jpg d', 'pagina-3.jpg c'],
  ]);
  expect(platform.sent('POST', SUBIDA)).toHaveLength(1);
  await expect.poll(() => paginasGuardadas(page)).toBe(0);
});

test('a lost answer costs no pages', async ({ app, page, platform }) => {
  platform.of(finanzas).lecturas = [lectura()];
  // The platform stores the invoice but its answer is lost, so a repeated upload meets the invoice
  // it made itself. Page `b` must still follow, because that invoice holds only the first page.
  platform.fault({ method: 'POST', path: SUBIDA, times: 1, drop: 'answer' });
  await abrirFinanzas(app, '/escaner');
  await boton(page, `Registrar en ${FARO}`).click();
  await boton(page, VEGA).click();
  await escanear(app, 'a', 'b');
  await expect(texto(page, 'Ya está registrada')).toBeVisible();
  await boton(page, 'Abrir').click();
  await expect(page).toHaveURL(/recibida\/2\d{4}$/);
  await expect.poll(() => paginasDe(platform, 'VEGA', 'T-2000')).toEqual([['a', 'pagina-2.jpg b']]);
  await expect.poll(() => platform.sent('GET', `${SUBIDA}/:id`)[0]?.query.empresa).toBe('VEGA');
});

test('a conflict that comes after the scanner was left waits in the inbox', async ({
  app,
  page,
  platform,
}) => {
  platform.of(finanzas).lecturas = [lectura({ numero: 'T-0991' })];
  // The answer is held until the user has left the scanner, so the conflict finds no scanner
  // screen to ask on.
  const linea = platform.hold('POST', SUBIDA);
  await abrirFinanzas(app, '/bandeja');
  await boton(page, 'Nueva factura recibida').click();
  await escanear(app, 'a', 'b');
  await expect(texto(page, 'Subiendo y leyendo la factura…')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/bandeja$/);
  linea.release();
  await expect(texto(page, 'Una captura necesita tu decisión en la bandeja')).toBeVisible();

  // No try of this capture made that invoice, so it is owed no pages.
  await boton(page, 'Abrir').click();
  await expect(page).toHaveURL(/recibida\/210$/);
  await expect.poll(() => paginasGuardadas(page)).toBe(0);
  expect(platform.sent('POST', ADJUNTO)).toEqual([]);
});

test('a full device says that nothing was saved', async ({ app, page }) => {
  await abrirFinanzas(app, '/escaner');
  await boton(page, 'Escanear').waitFor();
  await app.cutNetwork();
  // Page files are kept in the Cache API, so a failing `put` acts as a full device. It is patched
  // after the screen has opened, since loading the page anew would bring the real method back.
  await page.evaluate(() => void (Cache.prototype.put = () => Promise.reject(new Error('full'))));
  await escanear(app, 'a');
  await expect(texto(page, 'No se pudo guardar en el teléfono. Inténtalo de nuevo.')).toBeVisible();
  await expect(page).toHaveURL(/escaner$/);
  await expect(boton(page, /pendientes de subir/)).toBeHidden();
});

test('pages that are left when the profile changes wait for the one that scanned them', async ({
  app,
  page,
  platform,
}) => {
  async function cambiarDePerfil(perfil: RegExp) {
    await boton(page, /^Sociedad: /).click();
    await boton(page, 'Cambiar de perfil').click();
    await boton(page, perfil).click();
    await boton(page, /^Sociedad: /).waitFor();
  }
  const libros = platform.of(finanzas);
  libros.lecturas = [lectura()];
  libros.acceso.set(199, ['FARO']);
  const { identidades } = platform.of(sesion).people.find(({ email }) => email === FINANZAS.as)!;
  // A second identity for the same person, with access to FARO, gives a profile to change to. It
  // is added before the app opens.
  identidades.push({ ...identidades[0]!, id: 199, descripcion: 'Dirección' });
  const linea = platform.hold('POST', SUBIDA);
  await abrirFinanzas(app, '/mas');
  await boton(page, 'Escáner').click();
  await escanear(app, 'a', 'b');
  await expect.poll(() => platform.sent('POST', SUBIDA)).toHaveLength(1);
  await page.goBack();
  await cambiarDePerfil(/Dirección/);
  linea.release();
  await expect(texto(page, '1 página(s) extra no se pudieron adjuntar')).toBeVisible();
  // Time for the queue to try: page `b` is not sent under the other profile, although that one has
  // access to the same company.
  await page.clock.runFor(5000);
  expect(platform.sent('POST', ADJUNTO)).toEqual([]);

  await cambiarDePerfil(/Contabilidad/);
  await expect.poll(() => paginasDe(platform, 'FARO', 'T-2000')).toEqual([['a', 'pagina-2.jpg b']]);
});
