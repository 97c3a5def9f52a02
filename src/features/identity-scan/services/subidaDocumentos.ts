import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { type ArchivoSubida, subir } from '@/shared/api/subir';

import { camposDeEnvio } from '../rules/carasDocumento';

export const MAX_PAGINAS_ESCANEO = 20;

interface OpcionesCaras {
  /** The stored identity that gets the faces, in place of the one with the document's number. */
  identidadId?: number;
  documentoTipo?: string;
  /** Replaces faces stored before. */
  reemplazar?: boolean;
}

/** Only null says that this face was not stored. */
const idCara = read.or(v.nullable(read.id), undefined);

const Caras = read.objectOrEmpty({
  ok: read.flag,
  anverso_id: idCara,
  reverso_id: idCara,
  reemplazado: read.flag,
});

export type CarasSubidas = v.InferOutput<typeof Caras>;

/** Stores the faces of a document: one picture of both, or the front and the back. */
export async function uploadDni(
  documento: string,
  archivos: ArchivoSubida[],
  { identidadId, documentoTipo, reemplazar }: OpcionesCaras = {},
): Promise<CarasSubidas> {
  if (!identidadId && !documento.trim()) throw new Error('Falta el número del documento');
  return subir(Caras, '/mobile/identidad-adjuntos', {
    ...camposDeEnvio(archivos),
    ...(identidadId ? { identidad_id: identidadId } : { documento }),
    documento_tipo: documentoTipo,
    reemplazar: reemplazar ? '1' : undefined,
  });
}

export const uploadDniPar = (
  documento: string,
  anverso: ArchivoSubida,
  reverso: ArchivoSubida,
  opciones?: OpcionesCaras,
) => uploadDni(documento, [anverso, reverso], opciones);

const Estado = v.object({ existe: read.flag });

export type EstadoCaras = v.InferOutput<typeof Estado>;

/** Whether the faces of a document are stored already. */
export async function getDniEstado(documento: string, tipo = 'DNI'): Promise<EstadoCaras> {
  const params = { documento, documento_tipo: tipo };
  return api.get(Estado, '/mobile/identidad-adjuntos/estado', { params });
}

export interface OpcionesPaginas {
  /** The enrolment that the document belongs to. */
  matriculaId?: number;
  /** The id given is a person's, not a contact's. */
  porPersona?: boolean;
}

const Documento = read.objectOrEmpty({
  nombre: read.textOr(''),
  paginas: read.numberOrNull,
  tipo: read.textOr(''),
});

export type DocumentoSubido = v.InferOutput<typeof Documento>;

/** Stores scanned pages as one document of a contact. */
export async function uploadDocumentoContacto(
  contactoId: number,
  paginas: ArchivoSubida[],
  { matriculaId, porPersona }: OpcionesPaginas = {},
): Promise<DocumentoSubido> {
  if (paginas.length === 0) throw new Error('Sin páginas que subir');
  if (paginas.length > MAX_PAGINAS_ESCANEO)
    throw new Error(`Máximo ${MAX_PAGINAS_ESCANEO} páginas por documento`);
  const subido = await subir(Documento, path`/mobile/contactos/${contactoId}/documentos`, {
    pages: paginas,
    matricula_id: matriculaId || undefined,
    por_persona: porPersona ? '1' : undefined,
  });
  return { ...subido, paginas: subido.paginas ?? paginas.length };
}
