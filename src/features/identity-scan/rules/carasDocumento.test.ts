/*
 * Checks two decisions about scanning a document's faces: which sources are offered, and which
 * refusals of the platform ask something of the person.
 */
import { ApiError } from '@/shared/api/ApiError';

import { esCarasNoDistinguidas, esDniYaEscaneado, opcionesOrigen } from './carasDocumento';

// The first case is on Android yet offers no "archivos": reading PDFs directly takes its place.
it.each([
  ['DNI', true, true, true, 'chip camara galeria pdf'],
  ['PERMISO_CONDUCIR', true, false, true, 'camara galeria archivos'],
  ['DNI', false, false, false, 'camara galeria'],
])(
  'offers for %s with chip %s, files %s and Android %s: %s',
  (tipo, nfcSoportado, pdfEnBinario, android, claves) => {
    expect(opcionesOrigen({ tipo, nfcSoportado, pdfEnBinario, android }).join(' ')).toBe(claves);
  },
);

// The code may stand in "error" or in "code", but counts only with its own status: the same word
// under 500 means nothing.
it.each([
  [409, { error: 'conflicto', code: 'dni_ya_escaneado' }, true, false],
  [422, { error: 'caras_no_distinguidas' }, false, true],
  [422, { error: 'otro' }, false, false],
  [500, { error: 'dni_ya_escaneado' }, false, false],
])('tells what the answer %i with %j asks of the person', (status, body, escaneado, noDistinguidas) => {
  const fallo = new ApiError('x', { status, headers: {}, body });
  expect([esDniYaEscaneado(fallo), esCarasNoDistinguidas(fallo)]).toEqual([escaneado, noDistinguidas]);
});
