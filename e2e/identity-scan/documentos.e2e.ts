/*
 * Tries single pieces of the document flow on a gallery page, where the query parameter picks the
 * piece and the element labelled Resultado shows what it handed back, as JSON text. The pieces are
 * the person form, the capture that uploads, the capture that returns files, and the card camera.
 * fotosGuardadas adds how many photos were taken and how many are still kept, which tells who has
 * to clean them up.
 */
import { identidad } from '../../fake-api/areas/identidad';
import { RETRATO } from '../../fake-api/areas/imagen';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

const PIEZA = '/galeria-documentos?pieza=';

test('the person form writes capitals, dates from its calendar, and no empty field', async ({
  app,
  page,
}) => {
  await app.prepare();
  await app.open(`${PIEZA}formulario`);
  const registro = page.getByLabel('Resultado');
  await page.getByLabel('Apellido 2').fill('ruiz');
  // The exact option is needed because labels otherwise match on a part of their text.
  await page.getByLabel('Nombre', { exact: true }).fill('');
  await expect(boton(page, 'Guardar datos')).toBeDisabled();
  await boton(page, 'Fecha nacimiento: 01/01/1980').click();
  await boton(page, 'Quitar').click();
  // With today in March 2026, a year forward gives March 2027 and a month back gives February
  // 2027, where the 28th is a Sunday. The expected 2027-02-28 also shows that the day does not
  // shift when it is written out.
  await boton(page, 'Fecha caducidad: sin elegir').click();
  await boton(page, 'Año siguiente').click();
  await boton(page, 'Mes anterior').click();
  await boton(page, 'domingo, 28 de febrero de 2027').click();
  // Guardar datos is never pressed, so the result follows the changes themselves. The emptied name
  // and the removed birth date are missing from it instead of being empty strings, and the order
  // of the keys counts in this comparison.
  await expect(registro).toHaveText(
    JSON.stringify({
      tipo: 'DNI',
      numero: '99999999R',
      apellido1: 'ESPAÑOLA',
      apellido2: 'RUIZ',
      fechaCaducidad: '2027-02-28',
    }),
  );
});

test('each face is sent as it is taken, and only the one that failed is taken again', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'oficina@kovri.test' });
  await app.open(`${PIEZA}envio`);
  const foto = boton(page, 'Hacer la foto');
  await foto.click();
  await expect(page.getByText('Foto del REVERSO (trasera)')).toBeVisible();
  // Set only now, when the front has already gone through, so the single dropped request is the
  // one for the back.
  platform.fault({ path: '/mobile/identidad-adjuntos', times: 1, drop: 'request' });
  await foto.click();
  await expect(page.getByText('No se pudo subir la foto. Reintenta.')).toBeVisible();
  await foto.click();
  await expect(page.getByLabel('Resultado')).toHaveText('"cerrada"');
  // A Map keeps insertion order, so this also shows that the front was stored first.
  expect([...platform.of(identidad).caras.keys()]).toEqual(['12345678Z/anverso', '12345678Z/reverso']);
  // Three photos were taken: the front, the back that failed and the back again. None may remain
  // once they are uploaded.
  expect(await fotosGuardadas(page)).toEqual({ taken: 3, kept: 0 });
});

test('photos that are handed back stay on the phone, also when the second is left out', async ({
  app,
  page,
}) => {
  await app.prepare();
  await app.open(`${PIEZA}captura`);
  await boton(page, 'Hacer la foto').click();
  await expect(page.getByText('Ahora el reverso')).toBeVisible();
  await boton(page, 'Omitir').click();
  // The pattern allows no comma, so a second key for the skipped face would make it fail.
  await expect(page.getByLabel('Resultado')).toHaveText(/^\{"anverso":"blob:[^,]+"\}$/);
  // Here the photo has to stay, since the result refers to its file and the receiver still needs
  // it.
  expect(await fotosGuardadas(page)).toEqual({ taken: 1, kept: 1 });
});

test('the card camera takes both faces, and the scanner stands in where the camera is refused for good', async ({
  app,
  page,
}) => {
  await app.prepare({ device: { 'document-scanner': { status: 'done', pages: [RETRATO] } } });
  await app.open(`${PIEZA}tarjeta`);
  const resultado = page.getByLabel('Resultado');
  const elegir = async () => {
    await boton(page, 'Elegir').click();
    await boton(page, /^Cámara/).click();
  };
  await elegir();
  await boton(page, 'Hacer la foto del anverso').click();
  await boton(page, 'Hacer la foto del reverso').click();
  await expect(resultado).toHaveText(/dni_anverso_\d+\.jpg.+dni_reverso_\d+\.jpg/);

  // With canAsk false the app cannot ask again, so the same choice must now open the document
  // scanner.
  await app.device('camera', { permission: 'denied', canAsk: false });
  await elegir();
  await expect(page.getByText('Escanear permiso de conducir')).toBeVisible();
  await boton(page, 'Continuar').click();
  await expect(page.getByText('Reverso: la cara de atrás')).toBeVisible();
  await boton(page, 'Continuar').click();
  // Both names end in _0 because each scan returns a single page. The camera's names from the
  // first round do not fit, so this waits for the new result.
  await expect(resultado).toHaveText(/scan_\d+_0\.jpg.+scan_\d+_0\.jpg/);
});
