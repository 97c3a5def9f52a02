import * as v from 'valibot';

import { estadoDeError, mensajeDeError } from '@/features/finanzas/base';
import { isApiError } from '@/shared/api/ApiError';
import * as read from '@/shared/api/read';
import { ArchivoPerdido } from '@/shared/api/subir';

/** Why the platform will not file an upload without the user's word. */
export const Conflicto = v.object({
  error: v.pipe(v.string(), v.nonEmpty()),
  /** "ya_registrada": the invoice that the company has already. */
  factura_id: read.idOrNull,
  /** "ya_registrada_en_destino": the name of the company that has it. */
  empresa: read.textOrNull,
  /** "empresa_equivocada": the company to which it is addressed. */
  empresa_sugerida: read.orNull(v.object({ codigo: read.textOrNull, nombre: read.textOrNull })),
  detalle: read.textOrNull,
});
export type Conflicto = v.InferOutput<typeof Conflicto>;

export type Fallo =
  | { tipo: '409'; conflicto: Conflicto }
  /** `definitivo`: another try cannot help. */
  | { tipo: 'error'; mensaje: string; definitivo: boolean };

const DEFINITIVOS = [400, 403, 404, 422];

const falloDe = (error: unknown, definitivos: number[]) => ({
  tipo: 'error' as const,
  mensaje: mensajeDeError(error),
  definitivo: error instanceof ArchivoPerdido || definitivos.includes(estadoDeLaLlamada(error) ?? 0),
});

/** The status of a failed token refresh is not that of the upload. */
const estadoDeLaLlamada = (error: unknown) => (falloLaSesion(error) ? null : estadoDeError(error));

export const falloLaSesion = (error: unknown) => isApiError(error) && error.sessionFailed;

export function resultadoDeError(error: unknown): Fallo {
  const conflicto =
    isApiError(error) && estadoDeLaLlamada(error) === 409 && v.safeParse(Conflicto, error.body);
  return conflicto && conflicto.success
    ? { tipo: '409', conflicto: conflicto.output }
    : falloDe(error, DEFINITIVOS);
}

/** There is nothing to decide about a further page: its 409 is final. */
export const resultadoDePagina = (error: unknown) => falloDe(error, [...DEFINITIVOS, 409]);

/** The platform said yes, but not which invoice it made. */
export const aceptadaSinId = (error: unknown) => (estadoDeLaLlamada(error) ?? Infinity) < 300;
