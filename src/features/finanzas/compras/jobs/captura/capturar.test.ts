/*
 * Runs capturarDe on the gallery with a mocked picker, file access and toast. Each case checks
 * three things together: whether files come back, what the user is told and whether the refused
 * file is deleted.
 */
import { filePicker, type Picked, type PickedImage } from '@/shared/native-safe/file-picker';
import { files } from '@/shared/native-safe/files';
import { showToast } from '@/shared/ui/feedback/showToast';

import { capturarDe } from './capturar';

jest.mock('@/shared/native-safe/file-picker', () => ({ filePicker: { pickImages: jest.fn() } }));
jest.mock('@/shared/native-safe/files', () => ({ files: { size: jest.fn(), remove: jest.fn() } }));
jest.mock('@/shared/ui/feedback/showToast');

/**
 * A finished pick of one picture, without size or type unless a case adds them.
 */
const foto = (mas: Partial<PickedImage>): Picked<PickedImage> => ({
  status: 'done',
  files: [{ uri: 'file:///foto', width: 1, height: 1, ...mas }],
});

const GRANDE = 'El fichero pasa de 10 MB. Prueba con una foto o un PDF más ligero.';

// The columns are the case's name, the picker's answer, the size found on disk, whether the
// picture is taken and the expected toast. The limit is inclusive: 10 × 1024 × 1024 = 10,485,760
// bytes pass and one more does not.
test.each<[string, Picked<PickedImage>, number | null, boolean, string?]>([
  ['exactly 10 MiB', foto({ size: 10_485_760 }), null, true],
  ['a byte more', foto({ size: 10_485_761 }), null, false, GRANDE],
  ['too big, as only the file tells', foto({}), 10_485_761, false, GRANDE],
  ['of unknown size and type', foto({}), null, true],
  ['a PNG in capitals', foto({ type: 'IMAGE/PNG' }), 1, true],
  ['a WebP', foto({ type: 'image/webp' }), 1, false, 'Solo se admiten JPEG o PNG'],
  ['denied', { status: 'denied' }, 1, false, 'Sin permiso para leer la galería'],
  ['not available', { status: 'unavailable' }, 1, false, 'No se pudo abrir el origen'],
  ['a failure that is a cancellation', { status: 'failed', message: 'User Cancelled' }, 1, false],
])('a picture from the gallery: %s', async (...[, eleccion, enDisco, vale, aviso]) => {
  jest.clearAllMocks();
  jest.mocked(filePicker.pickImages).mockResolvedValue(eleccion);
  jest.mocked(files.size).mockResolvedValue(enDisco);
  jest.mocked(files.remove).mockResolvedValue();

  expect((await capturarDe('galeria')) !== null).toBe(vale);
  // No toast at all gives undefined, which matches the cases that leave out the last column.
  expect(jest.mocked(showToast).mock.calls[0]?.[0]).toBe(aviso);
  expect(files.remove).toHaveBeenCalledTimes(eleccion.status === 'done' && !vale ? 1 : 0);
});
