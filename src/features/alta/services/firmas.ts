import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const Documento = v.object({
  tipo: read.textOr(''),
  titulo: read.textOr(''),
  firmantes: read.list(v.object({ nombre: read.textOr(''), firmado: read.flag, url: read.textOr('') })),
});

// With a document less, or none, an enrolment would pass for signed.
const Documentos = v.object({ documentos: v.array(Documento), numero_matricula: read.textOrNull });

const Previa = v.object({
  nombre: read.textOrNull,
  telefono: read.textOr(''),
  telefonos: read.rowsOrNone(v.object({ telefono: read.text, compartidoCon: read.rowsOrNone(read.text) })),
  yaEnviado: read.textOrNull,
  preview: read.textOr(''),
  /** Why the link may not be sent. */
  bloqueo: read.textOrNull,
});

export type DocumentoFirma = v.InferOutput<typeof Documento>;
export type DocumentosFirma = v.InferOutput<typeof Documentos>;
export type PreviaWhatsapp = v.InferOutput<typeof Previa>;

/** A minor's parent or guardian, who signs too. */
export interface Padre {
  nombre: string;
  dni_nie: string | null;
}

/** Prepares the documents of an enrolment, or tells who has signed those that it has. */
export const iniciarFirma = (matriculaId: number, padre?: Padre, incluirSolicitud?: true) =>
  api.post(Documentos, path`/mobile/matriculas/${matriculaId}/firmar`, {
    padre,
    incluir_solicitud: incluirSolicitud,
  });

const porWhatsapp = (matriculaId: number) => path`/mobile/matriculas/${matriculaId}/firma-whatsapp`;

/** Sends nothing. Without a phone, the platform chooses one. */
export const vistaPreviaWhatsapp = (matriculaId: number, telefono?: string) =>
  api.get(Previa, porWhatsapp(matriculaId), { params: { preview: 1, telefono: telefono || null } });

export async function enviarWhatsapp(matriculaId: number, telefono?: string) {
  await api.post(porWhatsapp(matriculaId), telefono ? { telefono } : {});
}
