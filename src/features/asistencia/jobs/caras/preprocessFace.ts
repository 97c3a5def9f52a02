/*
 * Turns one face of a photo into the numbers the network reads: the device writes a small JPEG of
 * the crop, the script decodes it, and its pixels become normalized RGB.
 */
import { base64ToBytes } from '@/shared/format/base64';
import { files } from '@/shared/native-safe/files';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { encodeJpeg } from '@/shared/native-safe/images';

import { computeCropBox, type FaceBox, rgbaToNormalizedRgb } from '../../rules/recorteCara';
import { decodeJpeg } from './decodeJpeg';

const LADO = 112;

/** The network's input for a face. The device cuts and shrinks it, so that the script never sees a whole photo. */
export async function preprocessFace(foto: { uri: string; width: number; height: number }, cara: FaceBox) {
  const recorte = await encodeJpeg(foto.uri, {
    crop: computeCropBox(cara, foto.width, foto.height),
    size: { width: LADO, height: LADO },
    quality: 0.92,
    base64: true,
  });
  try {
    // An empty base64 counts as absent, and the bytes are then read from the crop's file, which
    // must still exist here.
    const bytes = base64ToBytes(recorte.base64 || (await files.readBase64(recorte.uri)));
    const { data, width, height } = await decodeJpeg(bytes);
    // The input's length follows from the size, so a crop of another size stops here instead of
    // reaching the network.
    if (width !== LADO || height !== LADO)
      throw new Error(`preprocessFace: tamaño inesperado ${width}×${height} (esperaba ${LADO}×${LADO})`);
    return rgbaToNormalizedRgb(data, width, height);
  } finally {
    deleteTemporary(recorte.uri);
  }
}
