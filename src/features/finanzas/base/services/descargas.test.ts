/*
 * Exercises the downloads with the disk and the network replaced, while descargarConSesion and
 * mensajeDeError stay real. That way the retry after a 401 and the final wording of an error are
 * tested along with the module. Each case queues the answers of the disk, calls the download and
 * looks at the address and type that come back.
 */
import { type Download, files } from '@/shared/native-safe/files';

import { mensajeDeError } from '../rules/errores';
import { financePost } from '../cliente';
import {
  descargarFicheroFinance,
  descargarFicheroFinancePost,
  nombreSeguro,
  urlFicheroFinance,
} from './descargas';

// Jest lifts these mocks above the imports, so the module under test already receives them.
jest.mock('@/shared/native-safe/files', () => ({
  files: { download: jest.fn(), copy: jest.fn(), find: jest.fn(), remove: jest.fn() },
}));
jest.mock('./sociedades', () => ({ getSociedades: async () => [] }));
// The rest of the client stays real, including the function that builds the finance path.
// `exigirSociedad` is a plain function and not a jest.fn, so the reset before each test leaves it
// working.
jest.mock('../cliente', () => ({
  ...jest.requireActual('../cliente'),
  exigirSociedad: () => 'B1',
  financePost: jest.fn(),
}));

const disco = jest.mocked(files);

/** A status, no answer, or the type of a file that came. */
function responder(...respuestas: (number | null | string)[]) {
  // Answers are used up in order, one for each attempt: [401, 'image/png'] refuses the first and
  // completes the second.
  for (const una of respuestas)
    disco.download.mockImplementationOnce(async (_url, _folder, uri): Promise<Download> => {
      if (una === null) return { status: 'no-answer' };
      if (typeof una === 'number') return { status: 'refused', httpStatus: una, headers: {}, text: '' };
      return { status: 'done', uri, headers: { 'content-type': una } };
    });
}

beforeEach(() => {
  // Also drops answers left unused in the queue and every implementation, so `copy` and `remove`
  // need theirs again. `find` then gives undefined, and clearing up after a refusal finds nothing
  // to remove.
  jest.resetAllMocks();
  disco.copy.mockImplementation(async (_uri, _folder, name) => name);
  disco.remove.mockResolvedValue();
});

// An empty value is left out, and the company in use replaces an `empresa` already in the path: X
// becomes B1, in the same position.
test.each([
  [
    'recibidas/7/archivo?v=2',
    { file_id: 'a b&c', otro: '' },
    'recibidas/7/archivo?v=2&empresa=B1&file_id=a+b%26c',
  ],
  ['/ventas/3/pdf?empresa=X&v=2', undefined, 'ventas/3/pdf?empresa=B1&v=2'],
])('the address of %s', (path, extra, final) => {
  expect(urlFicheroFinance('https://a.test/api/', path, 'B1', extra)).toBe(
    `https://a.test/api/mobile/finanzas/${final}`,
  );
});

// '///' turns into '-', which is trimmed to nothing and falls back to 'fichero'; 'ñandú' turns
// into '-and-' and then 'and'.
test.each([
  ['F 12/05 (copia)', 'F-12-05-copia'],
  ['///', 'fichero'],
  ['ñandú', 'and'],
])('"%s" is saved as "%s"', (nombre, seguro) => expect(nombreSeguro(nombre)).toBe(seguro));

// Parameters after ';' are dropped, and an empty type falls back to the expected one. A GIF also
// gets the extension jpg, so that file needs no renaming.
test.each([
  [undefined, ['application/pdf; charset=binary'], 'pdf', 'application/pdf'],
  [undefined, [401, 'image/png'], 'png', 'image/png'],
  ['image/jpeg', ['image/gif'], 'jpg', 'image/gif'],
  ['image/png', [''], 'png', 'image/png'],
])('expected as %p and answered %p, it is a .%s', async (mimeEsperado, respuestas, extension, mime) => {
  responder(...respuestas);
  expect(await descargarFicheroFinance('/x', 'f', { mimeEsperado })).toEqual({
    uri: `finance-archivos/f.${extension}`,
    mime,
  });
});

test('a file that cannot be renamed stays where it is, with its true type', async () => {
  responder('image/png');
  disco.copy.mockRejectedValue(new Error('full'));
  expect(await descargarFicheroFinance('/x', 'f')).toEqual({
    uri: 'finance-archivos/f.pdf',
    mime: 'image/png',
  });
  // The copy failed, so removing the original would lose the only file.
  expect(disco.remove).not.toHaveBeenCalled();
});

// It takes two 401s to fail, since the first one leads to another attempt.
test.each([
  [[401, 401], 'Error 401'],
  [[404], 'Ya no está disponible'],
  [[null], 'Sin conexión'],
])('answered %p, it reads "%s"', async (respuestas, texto) => {
  responder(...respuestas);
  expect(await descargarFicheroFinance('/x', 'f').catch(mensajeDeError)).toBe(texto);
});

test('a preview without bytes is a failure', async () => {
  jest.mocked(financePost).mockResolvedValue({ status: 200, headers: {}, data: new ArrayBuffer(0) });
  expect(await descargarFicheroFinancePost('/x', {}, 'f').catch(mensajeDeError)).toBe(
    'El servidor devolvió un fichero vacío',
  );
});
