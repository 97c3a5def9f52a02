import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { type ArchivoSubida, subir } from '@/shared/api/subir';

export const INFORME = 'informe_inspeccion';
export type TipoDocumento = typeof INFORME;

const rutaDe = (cursoId: number) => path`/formacion/cursos/${cursoId}/documentos`;

const CAMPOS = { documento: v.optional(v.unknown()), page_count: read.numberOr(0) };

/** Whether the course has such a document. A 404 says that it has none. */
export async function fetchDocumentoCurso(cursoId: number, tipo: TipoDocumento = INFORME) {
  try {
    const leido = await api.get(v.nullable(v.object(CAMPOS)), rutaDe(cursoId), { params: { tipo } });
    return { exists: Boolean(leido?.documento), pageCount: leido?.page_count ?? 0 };
  } catch (error) {
    if (isApiError(error) && error.status === 404 && !error.sessionFailed)
      return { exists: false, pageCount: 0 };
    throw error;
  }
}

/** Without `append`, the pages take the place of the document that the course has. */
export const uploadDocumentosCurso = (
  cursoId: number,
  files: ArchivoSubida[],
  tipo: TipoDocumento = INFORME,
  append = false,
) => subir(read.objectOrEmpty(CAMPOS), rutaDe(cursoId), { files, tipo, append: append ? '1' : null });
