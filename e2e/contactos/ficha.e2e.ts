/*
 * Goes through a contact's sheet as office staff: personal data, the viewer for identity
 * documents, and the scan that fills them by chip or camera. Most scans share one path, from the
 * scan button through the kind of document to a source, and the helpers at the top take those
 * steps. The simulated device supplies the card and the photos, while the platform's record shows
 * what was uploaded and in which order. Several tests also count the photos kept on the phone,
 * which must be gone once an upload has ended, well or badly.
 */
import type { Page } from '@playwright/test';

import { RETRATO } from '../../fake-api/areas/imagen';
import { htmlVisor } from '../../src/features/contactos/rules/visor/htmlVisor';
import { deslizar } from '../support/arrastrar';
import { DNI_DE_CARMEN } from '../support/dniDeCarmen';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { boton, pulsar } from '../support/locators';
import { type App, expect, TABLET, test } from '../support/test';

const [LUCIA, BEATRIZ, RAFAEL, YOUSSEF, CARMEN] = [501, 503, 507, 508, 509];
const CHIP = '/mobile/contactos/:id/identidad-chip';
const CARAS = '/mobile/identidad-adjuntos';

async function abrir(app: App, id: number, device = {}) {
  await app.prepare({ as: 'oficina@kovri.test', device });
  await app.open(`/contacto/${id}`);
}

/**
 * The further buttons are tapped in the order given, so a test can pass the source and the answer
 * to a question that follows it.
 */
const escanear = (page: Page, ...botones: (string | RegExp)[]) =>
  pulsar(page, 'Escanear DNI / carnet', /DNI \/ NIE/, ...botones);

async function leerChip(page: Page) {
  await page.getByLabel('Codigo CAN').fill(DNI_DE_CARMEN.can!);
  await pulsar(page, 'Iniciar escaneo NFC');
}

const hacerFotos = (page: Page) => pulsar(page, 'Hacer la foto del anverso', 'Hacer la foto del reverso');

const imagen = (page: Page) => page.frameLocator('iframe').locator('img');

/** A quick finger over the viewer's page, once that holds the whole picture. */
async function pasarDedo(page: Page, dx: number, dy: number, conOtroDedo = false) {
  // Waits for the address of the full picture; until then the viewer can show an embedded preview.
  await expect(imagen(page)).toHaveAttribute('src', /firmada$/);
  await imagen(page).evaluate(
    (target, [dx, dy, conOtroDedo]) => {
      const dedo = (identifier: number, clientX: number, clientY: number) =>
        new Touch({ identifier, target, clientX, clientY });
      // The finger starts at 200, 400 and is lifted at the shifted point; no move is sent between,
      // so the gesture is judged by its two ends.
      const [antes, despues, otro] = [dedo(0, 200, 400), dedo(0, 200 + dx, 400 + dy), dedo(1, 50, 50)];
      const tocar = (tipo: string, touches: Touch[], cambia: Touch) =>
        target.dispatchEvent(new TouchEvent(tipo, { touches, changedTouches: [cambia], bubbles: true }));
      tocar('touchstart', [antes], antes);
      // A second finger comes and goes before the first is lifted. The last lift then looks like a
      // swipe by its distance, but belongs to a two-finger gesture.
      if (conOtroDedo) {
        tocar('touchstart', [antes, otro], otro);
        tocar('touchend', [antes], otro);
      }
      // The list of touches holds the fingers still down, so it is empty when the last one leaves;
      // where that finger was can be read only from the changed touches.
      tocar('touchend', [], despues);
    },
    [dx, dy, conOtroDedo] as const,
  );
}

test('the sheet shows the person, opens the map, and is left by a swipe', async ({ app, page, platform }) => {
  // Replaces window.open before the page loads: the address is kept on the window for reading, and
  // null is returned without a tab being opened.
  await page.addInitScript(
    () => void (window.open = (url) => (Object.assign(window, { abierta: url }), null)),
  );
  await abrir(app, LUCIA);
  await expect(page.getByRole('heading', { name: 'LUCÍA MARÍN SOTO' })).toBeVisible();
  await expect(page.getByText('17/04/2005')).toBeVisible();
  await expect(page.getByLabel('Autoescuela: 3 matrículas · 1 activa')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Llamar' })).toContainText('612345678');
  await expect
    .poll(() => platform.sent('GET', '/mobile/contactos/:id/foto')[0])
    .toMatchObject({ query: { v: 'f-501-1' }, status: 200 });

  await page.getByRole('link', { name: 'Abrir en el mapa' }).click();
  await expect
    .poll(() =>
      page.evaluate(() => new URL((window as any).abierta ?? 'about:blank').searchParams.get('query')),
    )
    .toBe('CALLE DEL FARO 12, 2º B, 31001 PAMPLONA, NAVARRA');

  await deslizar(page, page.getByRole('heading', { name: 'LUCÍA MARÍN SOTO' }), 120);
  await expect(page).not.toHaveURL(/contacto\//);
});

test('what could not be loaded says so, and comes with another try', async ({ app, page, platform }) => {
  platform.fault({ path: '/mobile/contactos/:id/adjuntos', answer: { status: 403 } });
  platform.fault({ path: '/mobile/contactos/:id', answer: { status: 403 } });
  await abrir(app, RAFAEL);
  await expect(page.getByText(`No se pudo cargar el contacto #${RAFAEL}`)).toBeVisible();
  platform.heal();
  // Healing removed both faults, so the one on the documents is set again. The contact now
  // answers, though empty, which lets the documents report their own failure.
  platform.fault({ path: '/mobile/contactos/:id/adjuntos', answer: { status: 403 } });
  platform.fault({ path: '/mobile/contactos/:id', answer: { status: 200, body: {} } });
  await pulsar(page, 'Reintentar');
  await expect(page.getByText('No se pudieron cargar los documentos.')).toBeVisible();
  platform.heal();
  await pulsar(page, 'Reintentar');
  await expect(page.getByRole('heading', { name: 'Documentos de identidad' })).toBeVisible();
});

test('the viewer goes from face to face by swipes, dots and arrows, and closes upwards', async ({
  app,
  page,
  platform,
}) => {
  const titulo = (name: string) => expect(page.getByRole('dialog').getByRole('heading')).toHaveText(name);
  await abrir(app, RAFAEL);
  await pulsar(page, 'Ver reverso a pantalla completa');
  await titulo('DNI / NIE · Reverso');
  // If this two-finger gesture counted as a swipe, the viewer would go back to the front, and the
  // next swipe would end on the reverse of the DNI instead of the driving permit.
  await pasarDedo(page, 80, 0, true);
  await pasarDedo(page, -80, 0);
  await titulo('Permiso de conducir · Anverso');
  await expect(boton(page, 'Cara siguiente')).toBeDisabled();
  await expect(page.getByLabel('Cargando')).toBeHidden();

  platform.fault({ path: /firmada$/, answer: { status: 404 } });
  await page.getByRole('tab', { name: 'DNI / NIE, Anverso' }).click();
  // Waits until the full picture has really been refused; checked earlier, the preview would prove
  // nothing about the failure.
  await expect.poll(() => platform.sent('GET', /firmada$/).at(-1)!.status).toBe(404);
  await expect(imagen(page)).toHaveAttribute('src', /^data:image\/jpeg/);
  await expect(page.getByLabel('Cargando')).toBeHidden();
  platform.heal();

  // The same swipe leaves the contact's sheet in the first test. Here it must neither close the
  // viewer nor turn the face: one step forward from the front still gives the reverse.
  await deslizar(page, page.getByRole('dialog').getByRole('heading'), 120);
  await pulsar(page, 'Cara siguiente');
  await titulo('DNI / NIE · Reverso');
  // Goes 90 up and only 5 sideways, so the larger direction decides and the viewer closes rather
  // than changing face.
  await pasarDedo(page, 5, -90);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/contacto\/507/);
});

test('an address with quotes and tags arrives in the picture as it is', async ({ page }) => {
  // Unless it is escaped, the quote would end the attribute and the rest would set the title to
  // "roto". The trailing entity must also arrive as those five characters, not decoded to a single
  // ampersand.
  const fuente = `x" onerror="document.title='roto'"><script>document.title='roto'</script>&amp;`;
  await page.setContent(htmlVisor(fuente));
  await expect(page.locator('img')).toHaveAttribute('src', fuente);
  await expect(page).toHaveTitle('');
});

test('a chip goes into a contact without a number, at the second try, and then the photos do', async ({
  app,
  page,
  platform,
}) => {
  // Holds the first save open, so that the double tap and the locked close button can be checked
  // while it is under way; on release it fails with 502.
  const silencio = platform.hold('POST', CHIP, { status: 502 });
  await abrir(app, CARMEN, { nfc: { card: DNI_DE_CARMEN } });
  await escanear(page, /Cámara/);
  await expect(page.getByText('El contacto no tiene DNI')).toBeVisible();
  await pulsar(page, /El DNI leído pasa a la ficha/);
  await leerChip(page);
  await expect(page.getByLabel('Documento: vacío, pasa a 99999999R')).toBeVisible();
  await expect(page.getByLabel('Código postal: vacío, pasa a 28001')).toBeVisible();
  await boton(page, 'Confirmar').dblclick();
  await expect(boton(page, 'Cerrar')).toBeDisabled();
  await expect.poll(() => platform.sent('POST', CHIP).length).toBe(1);
  silencio.release();
  // Healing comes before the retry, so the second save gets the platform's normal answer.
  platform.heal();
  await expect(page.getByText('No se ha podido guardar. Revisa la conexión y reintenta.')).toBeVisible();
  await pulsar(page, 'Reintentar');
  await expect(page.getByText('Datos y foto guardados; el DNI queda en la ficha.')).toBeVisible();
  expect(platform.sent('POST', CHIP).at(-1)!.body.documento).toMatchObject({
    codigo_postal: '28001',
    foto_base64: RETRATO,
  });

  await pulsar(page, /Hacer las fotos/);
  await hacerFotos(page);
  await expect(page.getByText('Anverso y reverso guardados.')).toBeVisible();
  await expect(page.getByText('99999999R')).toBeVisible();
  await expect(boton(page, /a pantalla completa/)).toHaveCount(2);
  // Both photos were taken on the phone, and neither remains there after the upload.
  await expect.poll(() => fotosGuardadas(page)).toEqual({ taken: 2, kept: 0 });
});

test('a chip that gave no photo does not say that one was saved', async ({ app, page }) => {
  await abrir(app, BEATRIZ, { nfc: { card: { ...DNI_DE_CARMEN, refused: { 2: '6982' } } } });
  await escanear(page, /Leer chip/);
  await leerChip(page);
  await pulsar(page, 'Confirmar');
  // The toast comes all the way in, though the sheet under it changes meanwhile.
  await expect(
    page.getByRole('alert').filter({ hasText: 'Datos guardados; el DNI queda en la ficha.' }),
  ).toBeInViewport({ ratio: 1 });
  await pulsar(page, 'Ahora no');
  await expect(boton(page, 'Escanear DNI / carnet')).toBeEnabled();
});

test('NFC that is off and a closed reader lead back to the sources; another person’s card saves nothing', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, LUCIA, { nfc: { enabled: false } });
  await escanear(page, /Leer chip/, 'Elegir otra forma');
  // NFC is switched on while the sheet is open, so the source has to look at the reader's state
  // again when it is tapped.
  await app.device('nfc', { enabled: true, card: DNI_DE_CARMEN });
  await pulsar(page, /Leer chip/);
  // Closing the reader leads back to the choice of sources, which is why the chip can be chosen
  // again directly.
  await boton(page.getByRole('dialog', { name: 'Leer chip del DNI' }), 'Cerrar').click();
  await pulsar(page, /Leer chip/);
  await leerChip(page);
  await expect(page.getByText('Este DNI es de otra persona. No se ha guardado nada.')).toBeVisible();
  await pulsar(page, 'Entendido');
  await expect(boton(page, 'Escanear DNI / carnet')).toBeEnabled();
  // The number on the card is compared before anything is sent, so the platform sees no request at
  // all.
  expect(platform.sent('POST', CHIP)).toEqual([]);
});

test('stored faces are replaced once that is agreed, and an answer without ok is a failure', async ({
  app,
  page,
  platform,
}) => {
  // A 200 with an empty body lacks the confirmation that the app looks for, so the upload is
  // reported as failed.
  platform.fault({ path: CARAS, times: 1, answer: { status: 200, body: {} } });
  await abrir(app, YOUSSEF);
  await escanear(page, /Cámara/, 'Reemplazar las dos caras');
  await hacerFotos(page);
  await expect(page.getByText('No se pudo subir el DNI')).toBeVisible();
  await expect.poll(() => fotosGuardadas(page)).toEqual({ taken: 2, kept: 0 });

  // Unanswered, the question comes after the photos, which are not taken again.
  platform.fault({ path: `${CARAS}/estado`, answer: { status: 500 } });
  await escanear(page, /Cámara/);
  await hacerFotos(page);
  await pulsar(page, 'Reemplazar las dos caras');
  await expect(page.getByText('Ambas caras reemplazadas.')).toBeVisible();
  // Skips the first two parts of each form and joins the texts of the rest. The final 1 marks the
  // agreed replacement: present in the first upload, missing in the second, where the question
  // could not be asked beforehand, and present again once it was answered.
  expect(
    platform.sent('POST', CARAS).map(({ form }) =>
      form
        .slice(2)
        .map(({ text }) => text)
        .join(),
    ),
  ).toEqual(['Y2345678Z,DNI,1', 'Y2345678Z,DNI', 'Y2345678Z,DNI,1']);
});

test('beside the list, a scan begun for one contact does not end in the next', async ({
  app,
  page,
  platform,
}) => {
  const silencio = platform.hold('POST', CARAS, { status: 422, body: { error: 'caras_no_distinguidas' } });
  await page.setViewportSize(TABLET);
  await app.prepare({ as: 'oficina@kovri.test' });
  await app.open('/contactos');
  await pulsar(page, /LUCÍA MARÍN SOTO/);
  await escanear(page, /Cámara/);
  await hacerFotos(page);
  // The upload must be under way before the other contact is opened; otherwise the test would
  // leave a scan that had sent nothing.
  await expect.poll(() => platform.sent('POST', CARAS).length).toBe(1);
  await pulsar(page, /RAFAEL DOMÍNGUEZ LEÓN/);
  await expect(boton(page, 'Escanear DNI / carnet')).toBeEnabled();
  // The photos are still on the phone because their upload has no answer yet; they go only when it
  // has ended.
  expect(await fotosGuardadas(page)).toEqual({ taken: 2, kept: 2 });

  silencio.release();
  await expect(page.getByText('La plataforma ha respondido con un error (422)')).toBeVisible();
  // The refusal is told in a message, but no dialog of the first contact's scan may open over the
  // second contact.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect.poll(() => fotosGuardadas(page)).toEqual({ taken: 2, kept: 0 });
});
