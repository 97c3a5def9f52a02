import * as v from 'valibot';

import type { DocumentoChip } from '@/features/identity-scan';
import { api } from '@/shared/api';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { subir } from '@/shared/api/subir';

const Adjunto = v.object({
  id: read.id,
  documento_tipo: read.textOr(''),
  /** "anverso", "reverso" or something else. */
  subtipo: read.textOr(''),
  thumb_base64: read.textOrNull,
});
const Adjuntos = v.object({ adjuntos: read.rows(Adjunto) });
const Imagen = v.object({ url: v.pipe(v.string(), v.nonEmpty()) });
const ChipAplicado = read.objectOrEmpty({ tiene_caras: read.flag, dni_adoptado: read.flag });

/** One stored face of an identity document. */
export type AdjuntoContacto = v.InferOutput<typeof Adjunto>;

export const getContactoAdjuntos = (id: number) => api.get(Adjuntos, path`/mobile/contactos/${id}/adjuntos`);

/** The address of a face at full size, which needs no bearer header. */
export const getAdjuntoImagen = (id: number, adjuntoId: number) =>
  api.get(Imagen, path`/mobile/contactos/${id}/adjuntos/${adjuntoId}/imagen`);

export async function uploadFoto(contactoId: number, uri: string) {
  await subir('/mobile/contactos/foto', {
    contacto_id: contactoId,
    file: fotoJpeg(uri, `contacto_${contactoId}`),
  });
}

export const aplicarChipContacto = (id: number, documento: DocumentoChip) =>
  api.post(ChipAplicado, path`/mobile/contactos/${id}/identidad-chip`, { documento });

/** Where the contact's photo lies. A new photo gets a new address, so that no cache shows the one before. */
export const rutaFoto = (id: number, version: string | null) =>
  path`/mobile/contactos/${id}/foto` + (version ? `?v=${encodeURIComponent(version)}` : '');
