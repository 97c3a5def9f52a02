import * as v from 'valibot';

import { api } from '@/shared/api';
import { toBase64 } from '@/shared/format/base64';
import { files } from '@/shared/native-safe/files';
import { removeNamed } from '@/shared/native-safe/files/removeNamed';

import type { DocumentoLeido } from '../../types';
import type { Log } from './apdu';

const esJpeg2000 = (foto: Uint8Array) => foto[3] === 0x0c && foto[4] === 0x6a && foto[5] === 0x50;

/** Photos of people do not stay on the phone. Never fails. */
export const borrarFotosChip = (): Promise<void> =>
  // What could not be deleted now goes with the next read.
  removeNamed('cache', /^dni_photo_/).catch(() => {});

const Convertida = v.object({ base64: v.pipe(v.string(), v.nonEmpty()) });

/** No phone draws JPEG 2000, but the platform can turn it into JPEG; nothing when it does not. */
async function convertir(jp2: string, log: Log, signal: AbortSignal): Promise<string | null> {
  log('Convirtiendo JP2 a JPEG...');
  try {
    const picture = { base64: jp2, fromFormat: 'jp2' };
    const { base64 } = await api.post(Convertida, '/mobile/image/convert', picture, { signal });
    log('Conversion OK');
    return base64;
  } catch (error) {
    log(`Conversion JP2 fallida: ${(error as Error).message}`);
    return null;
  }
}

/** Keeps the face read from a chip as a file, in JPEG where that can be had. */
export async function guardarFotoChip(
  foto: Uint8Array,
  log: Log,
  signal: AbortSignal,
): Promise<Pick<DocumentoLeido, 'fotoUri' | 'fotoBase64' | 'fotoMimeType'>> {
  const jpeg2000 = esJpeg2000(foto);
  log(`Foto: ${foto.length} bytes (${jpeg2000 ? 'image/jp2' : 'image/jpeg'})`);
  const leida = toBase64(foto);
  const convertida = jpeg2000 ? await convertir(leida, log, signal) : null;
  const sigueEnJp2 = jpeg2000 && !convertida;
  const fotoBase64 = convertida ?? leida;
  if (signal.aborted) return {};
  const nombre = `dni_photo_${Date.now()}.${sigueEnJp2 ? 'jp2' : 'jpg'}`;
  const fotoUri = await files.writeBase64('cache', nombre, fotoBase64);
  log(`Foto guardada: ${fotoUri}`);
  return { fotoUri, fotoBase64, fotoMimeType: sigueEnJp2 ? 'image/jp2' : 'image/jpeg' };
}
