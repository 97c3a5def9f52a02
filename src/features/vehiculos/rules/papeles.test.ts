/*
 * Checks what a paper's button offers with and without the platform's list, which local copies get
 * purged, and how file names and download addresses are built. One policy copy of vehicle 7 serves
 * the state and purge tables; rows vary the list, the index or the time around it.
 */
import { type PapelVehiculo, urlDescargaPapel } from '../services/papeles';
import { entradasAPurgar, estadoPapeles, nombreFicheroPapel, textoSubPapel } from './papeles';

const DESCARGA = new Date('2026-03-05T10:00:00+01:00').getTime();
/**
 * 30 days in milliseconds. A copy is still good at this exact instant and expires one millisecond
 * later.
 */
const LIMITE = DESCARGA + 2_592_000_000;

/**
 * File id and stamp equal the defaults of `papel()`, so the copy is current until a row changes
 * one of them.
 */
const copia = {
  vehiculoId: 7,
  tipo: 'poliza',
  fileId: 'a',
  actualizadoAt: null,
  mime: null,
  uri: 'x',
  descargadoAt: DESCARGA,
};
const entradas = { '7:poliza': copia };
const papel = (cambios: Partial<PapelVehiculo> = {}): PapelVehiculo => ({
  ...{ tipo: 'poliza', file_id: 'a', mime_type: null, actualizado_at: null, url: null, estado: null },
  ...cambios,
});

// The fourth column names the flags that must be set, in the order in which the test filters them.
test.each<[string, PapelVehiculo[] | null, number, string, string | null]>([
  ['no list, a copy on its last instant', null, LIMITE, 'activo local', 'guardado el 05/03'],
  ['no list, an expired copy', null, LIMITE + 1, '', 'Sin subir'],
  ['an empty list', [], DESCARGA, 'subible', 'Toca para subir'],
  ['a paper without a file', [papel({ file_id: '' })], DESCARGA, 'subible', 'Toca para subir'],
  ['the same file', [papel({ file_id: '' }), papel()], DESCARGA, 'activo servidor local subible', null],
  ['the same file, an expired copy', [papel()], LIMITE + 1, 'activo servidor subible', null],
  ['another file', [papel({ file_id: 'b' })], DESCARGA, 'activo servidor subible', null],
  ['a new stamp', [papel({ actualizado_at: 'hoy' })], DESCARGA, 'activo servidor subible', null],
  [
    'left to the office',
    [papel({ estado: 'por_completar' })],
    DESCARGA,
    'activo servidor local subible',
    'Por completar',
  ],
])('a policy with %s', (_caso, documentos, ahora, esperado, texto) => {
  // Index 2 is the policy in PAPELES_VEHICULO, so reordering that list breaks this test. The
  // policy is also the one paper that can be left to complete.
  const estado = estadoPapeles(documentos, entradas, 7, ahora, { subir_papeles: true })[2]!;
  const tiene = (['activo', 'servidor', 'local', 'subible'] as const).filter((campo) => estado[campo]);
  expect([tiene.join(' '), textoSubPapel(estado, false, documentos === null)]).toEqual([esperado, texto]);
});

const enIndice = { vehiculo_id: 7, tipo: 'poliza', file_id: 'a' };

// Without an index a copy goes by age alone. With one, its vehicle must still be listed, and a
// document must match its vehicle, type and file id together.
test.each([
  ['without an index', null, LIMITE, false],
  ['expired, without an index', null, LIMITE + 1, true],
  ['still on file', { vehiculos: [7], documentos: [enIndice] }, LIMITE, false],
  ['of a vehicle that was taken away', { vehiculos: [8], documentos: [enIndice] }, LIMITE, true],
  ['of a replaced file', { vehiculos: [7], documentos: [{ ...enIndice, file_id: 'b' }] }, LIMITE, true],
  [
    "whose file is another paper's now",
    { vehiculos: [7], documentos: [{ ...enIndice, tipo: 'otro' }] },
    LIMITE,
    true,
  ],
])('the purge and a copy %s', (_caso, indice, ahora, purgada) => {
  expect(entradasAPurgar(entradas, indice, ahora)).toEqual(purgada ? ['7:poliza'] : []);
});

test("the platform's values decide neither the folder of a copy nor the host that gets the token", () => {
  // Slashes, dots and underscores are dropped from the id, and the MIME type is matched without
  // regard to case.
  expect(nombreFicheroPapel('poliza', '../a_b-1.x', 'IMAGE/PNG')).toBe('poliza-ab-1x.png');
  const url = (cambios: Partial<PapelVehiculo>) =>
    urlDescargaPapel('https://kovri.test/api/', 7, papel(cambios));
  expect(url({ url: '/api/files/9' })).toBe('https://kovri.test/api/files/9');
  // An address on another host is ignored for the API's own route, with the slash in the id
  // encoded so that it stays one path segment.
  expect(url({ url: 'https://otro.test/api/9', file_id: 'a/b' })).toBe(
    'https://kovri.test/api/mobile/vehiculos/7/documentos/a%2Fb',
  );
});
