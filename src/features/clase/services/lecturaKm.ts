import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { toBase64 } from '@/shared/format/base64';
import { generateIdempotencyKey, hashPng, nowSignedAtClient } from '@/shared/format/firma';

const ResultadoKm = read.objectOrEmpty({
  ok: read.flag,
  valor: read.kmOrNull,
  /** Nothing was saved: the instructor is to confirm or correct. */
  requiere_confirmacion: read.flag,
  motivo: read.textOrNull,
  /** The figure on the photo; null when none could be read. */
  valor_ia: read.kmOrNull,
  ultima_lectura: read.kmOrNull,
  /** This and the next mean nothing to the app: they go back as they came. */
  foto_file_id: read.orNull(v.union([v.number(), v.string()])),
  confianza: v.optional(v.unknown(), null),
  coherencia: read.objectOrEmpty({ dist_gps_m: read.numberOr(0), delta_odometro_m: read.numberOr(0) }),
});
export type ResultadoKm = v.InferOutput<typeof ResultadoKm>;

interface LecturaKm {
  fuente: 'foto' | 'manual';
  valor: number;
  kmSalida: number;
  fotoFileId?: ResultadoKm['foto_file_id'];
  confianzaIa?: unknown;
  valorIa?: number | null;
  excepcionMonotonia?: boolean;
  coherenciaAvisada?: boolean;
}

/** New for each call: only the client's own repeat after a 401 carries a key twice. */
function kmIdempotencyKey(claseId: number, tag: string) {
  const ahora = nowSignedAtClient();
  return generateIdempotencyKey(claseId, ahora, hashPng(btoa(tag + ahora)));
}

const kmDe = (claseId: number) => path`/mobile/profesor/clases/${claseId}/km`;

export const enviarKmFoto = (claseId: number, foto_base64: string, km_salida: number) =>
  api.post(ResultadoKm, kmDe(claseId), {
    fuente: 'foto',
    foto_base64,
    km_salida,
    idempotency_key: kmIdempotencyKey(claseId, 'foto'),
  });

/** What is undefined stays out of the body. */
export const enviarKmValor = (claseId: number, lectura: LecturaKm) =>
  api.post(ResultadoKm, kmDe(claseId), {
    fuente: lectura.fuente,
    valor_confirmado: lectura.valor,
    km_salida: lectura.kmSalida,
    foto_file_id: lectura.fotoFileId || undefined,
    confianza_ia: lectura.confianzaIa ?? undefined,
    valor_ia: lectura.valorIa ?? undefined,
    excepcion_monotonia: lectura.excepcionMonotonia || undefined,
    coherencia_avisada: lectura.coherenciaAvisada || undefined,
    idempotency_key: kmIdempotencyKey(claseId, `valor-${lectura.valor}`),
  });

/** The photo of the odometer at the arrival, as a data URL. */
export async function fetchKmFoto(claseId: number) {
  const { data, headers } = await api.get(`${kmDe(claseId)}/foto`, { bytes: true });
  const bytes = new Uint8Array(data as ArrayBuffer);
  return `data:${headers['content-type'] || 'image/jpeg'};base64,${toBase64(bytes)}`;
}
