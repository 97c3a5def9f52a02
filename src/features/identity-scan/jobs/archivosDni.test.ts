/*
 * Checks what galeria and pdf give for a choice of files, with the pickers, the JPEG encoder and
 * the toasts mocked. Each test sets the choice through elegir, then looks at the files given back
 * and at the copies that guardar was told of.
 */
import { filePicker } from '@/shared/native-safe/file-picker';
import { encodeJpeg } from '@/shared/native-safe/images';
import { showToast } from '@/shared/ui/feedback/showToast';

import { galeria, pdf } from './archivosDni';

jest.mock('@/shared/native-safe/file-picker', () => ({
  filePicker: { pickImages: jest.fn(), pickDocuments: jest.fn() },
}));
// A size of null means unknown, which tamanoOk accepts, so choices without a size get past the
// limit.
jest.mock('@/shared/native-safe/files', () => ({ files: { size: async () => null } }));
jest.mock('@/shared/native-safe/images', () => ({ encodeJpeg: jest.fn() }));
jest.mock('@/shared/ui/feedback/showToast', () => ({ showToast: jest.fn() }));

const LIMITE = 10 * 1024 * 1024;
const guardar = jest.fn();

// Clearing forgets the calls but keeps implementations, so the encoder is set anew or a rejection
// from one test would last into the next.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(encodeJpeg).mockImplementation(async (uri) => ({ uri: `${uri}-menor`, width: 1, height: 1 }));
});

/**
 * Both pickers give the same choice, so it serves galeria and pdf alike.
 */
const elegir = (...files: object[]) => {
  const eleccion = { status: 'done' as const, files: files as never[] };
  jest.mocked(filePicker.pickImages).mockResolvedValue(eleccion);
  jest.mocked(filePicker.pickDocuments).mockResolvedValue(eleccion);
};

// The longer side decides: 4000 by 3000 limits the width, 3000 by 4000 the height, and 1500 by
// 1000 is encoded without a new size.
it.each([
  [4000, 3000, { width: 2000 }],
  [3000, 4000, { height: 2000 }],
  [1500, 1000, undefined],
])('writes a picture of %i by %i anew, at most 2000 long', async (width, height, size) => {
  elegir({ uri: 'foto', width, height });
  expect(await galeria(guardar)).toEqual([
    { uri: 'foto-menor', name: expect.stringMatching(/^dni_\d+_0\.jpg$/), type: 'image/jpeg' },
  ]);
  expect(encodeJpeg).toHaveBeenCalledWith('foto', { quality: 0.85, size });
  // The picked file is told first and the encoded copy after it, so both can be deleted.
  expect(guardar.mock.calls.flat()).toEqual(['foto', 'foto-menor']);
});

it('sends a picture that cannot be written anew as it is, and of three the first two', async () => {
  jest.mocked(encodeJpeg).mockRejectedValue(new Error('no memory'));
  const [a, b, c] = ['a', 'b', 'c'].map((uri) => ({
    uri,
    name: `${uri}.png`,
    type: 'image/png',
    size: LIMITE,
  }));
  elegir(a!, b!, c!);
  expect(await galeria(guardar)).toEqual(
    [a, b].map((one) => ({ uri: one!.uri, name: one!.name, type: one!.type })),
  );
  // The third copy is not sent but is still told, or nobody would delete it.
  expect(guardar).toHaveBeenCalledWith('a', 'b', 'c');
});

it('sends a PDF alone, and measures nothing else', async () => {
  // The picture is one byte too large, yet only the PDF is measured. It has no type and is known
  // by its name, in capitals too.
  elegir({ uri: 'foto', name: 'a.jpg', size: LIMITE + 1 }, { uri: 'doc', name: 'DNI.PDF', size: 10 });
  expect(await pdf(guardar)).toEqual([{ uri: 'doc', name: 'DNI.PDF', type: 'application/pdf' }]);
  expect(showToast).not.toHaveBeenCalled();
});

// The second file has no type, counts as JPEG and so gets as far as the size check.
it.each([
  [{ uri: 'a', type: 'image/heic' }, 'Solo se admiten JPEG o PNG'],
  [{ uri: 'a', size: LIMITE + 1 }, 'El fichero pasa de 10 MB. Prueba con una foto o un PDF más ligero.'],
])('refuses %j before it reads it', async (archivo, mensaje) => {
  elegir(archivo);
  expect(await galeria(guardar)).toBeNull();
  expect(jest.mocked(showToast).mock.calls[0]![0]).toBe(mensaje);
  expect(encodeJpeg).not.toHaveBeenCalled();
});
