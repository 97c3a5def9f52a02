/*
 * Tests which photo leaves the device: the original, a smaller copy, or none. The encoder and file
 * removal are mocked, so only the decisions about size and failure are at work.
 */
import { encodeJpeg } from '@/shared/native-safe/images';

import { OBJETIVO_BYTES_FOTO_CHIP } from '../rules/chipContacto/documentoChip';
import type { DocumentoLeido } from '../types';
import { prepararFotoChip } from './prepararFotoChip';

jest.mock('@/shared/native-safe/images', () => ({ encodeJpeg: jest.fn() }));
jest.mock('@/shared/native-safe/files', () => ({ files: { remove: async () => {} } }));

const LECTURA: DocumentoLeido = { tipo: 'DNI', numero: '', nombre: '', apellido1: '' };
const foto = (bytes: number) => Buffer.alloc(bytes).toString('base64');
/**
 * One byte apart, 1887436 and 1887437, yet their base64 texts are equally long. Only the padding,
 * two signs against one, tells them apart.
 */
const [justa, enorme] = [foto(OBJETIVO_BYTES_FOTO_CHIP), foto(OBJETIVO_BYTES_FOTO_CHIP + 1)];
const encoded = { uri: 'file:///menor.jpg', width: 800, height: 1000 };

it.each([
  ['goes as it is up to the limit', justa, undefined, justa],
  ['is made smaller above it', enorme, 'AAAA', 'AAAA'],
  ['stays behind when it is still too large', enorme, enorme, null],
])('%s', async (_, fotoBase64, menor, enviada) => {
  // In the first case the photo is within the limit, so the encoder's answer is not used.
  jest.mocked(encodeJpeg).mockResolvedValue({ ...encoded, base64: menor });
  expect(await prepararFotoChip({ ...LECTURA, fotoBase64, fotoUri: 'file:///foto.jpg' })).toBe(enviada);
});

it('stays behind when it cannot be made smaller', async () => {
  jest.mocked(encodeJpeg).mockRejectedValue(new Error('no image'));
  expect(await prepararFotoChip({ ...LECTURA, fotoBase64: enorme, fotoUri: 'file:///foto.jp2' })).toBeNull();
  // Without a file to encode from, the result is null before the encoder is asked.
  expect(await prepararFotoChip({ ...LECTURA, fotoBase64: enorme })).toBeNull();
});
