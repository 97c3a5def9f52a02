import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { encodeJpeg } from '@/shared/native-safe/images';

import type { DocumentoLeido } from '../types';
import { base64Puro, fotoChipDemasiadoGrande } from '../rules/chipContacto/documentoChip';

/** The photo of a reading as it may be sent, made smaller if need be; null when it has to stay behind. */
export async function prepararFotoChip({ fotoBase64, fotoUri }: DocumentoLeido): Promise<string | null> {
  if (!fotoBase64) return null;
  const foto = base64Puro(fotoBase64);
  if (!fotoChipDemasiadoGrande(foto)) return foto;
  if (!fotoUri) return null;
  try {
    const menor = await encodeJpeg(fotoUri, { size: { width: 800 }, quality: 0.7, base64: true });
    deleteTemporary(menor.uri);
    return menor.base64 && !fotoChipDemasiadoGrande(menor.base64) ? menor.base64 : null;
  } catch {
    return null;
  }
}
