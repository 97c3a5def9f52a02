import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { identificador } from './registros';

const auditoriaSchema = v.object({
  ultima_auditoria: read.orNull(
    v.object({ fecha: read.textOrNull, km: read.kmOrNull, tiene_foto: read.flagOr(true) }),
  ),
});

const lecturaSchema = v.object({
  foto_file_id: identificador,
  /** The figure on the photo; null when none could be read. */
  valor_ia: read.kmOrNull,
  /** Means nothing to the app: it goes back with the audit. */
  confianza: v.optional(v.unknown()),
  /** The figure seems to be that of the trip counter. */
  parcial_detectado: read.flag,
  /** "verificacion" for an ordinary reading, "confianza_baja" for an unsure one. */
  motivo: read.textOrNull,
});

const arqueoSchema = read.objectOrEmpty({
  auditoria: read.objectOrEmpty({
    km: read.kmOrNull,
    /** What the vehicle's km book said. */
    referencia_km: read.kmOrNull,
    desviacion: read.kmOrNull,
    cuadra: read.flag,
  }),
  anomalias_consolidadas: read.numberOr(0),
});

export type AuditoriaKm = v.InferOutput<typeof auditoriaSchema>;
export type LecturaArqueo = v.InferOutput<typeof lecturaSchema>;
export type ResultadoArqueo = v.InferOutput<typeof arqueoSchema>;

const auditoriaDe = (vehiculoId: number) => path`/mobile/profesor/vehiculos/${vehiculoId}/auditoria`;

/** New for each call: only the client's own repeat after a 401 carries a key twice. */
const claveIdempotencia = (vehiculoId: number) =>
  `aud-${vehiculoId}-${Date.now()}-${Math.random().toString(16).slice(2, 10).padEnd(8, '0')}`;

interface KmInput {
  km: number;
  fecha_lectura?: string | null;
  /** Records a reading that lies below the km in force. */
  forzar?: boolean;
}

export const addKmLectura = (vehiculoId: number, { km, fecha_lectura, forzar }: KmInput) =>
  api.post(
    read.objectOrEmpty({ km_vigente: read.or(read.km, km) }),
    path`/mobile/profesor/vehiculos/${vehiculoId}/km`,
    { km, fecha_lectura: fecha_lectura ?? undefined, forzar: forzar || undefined },
  );

export const fetchAuditoriaEstado = (vehiculoId: number) => api.get(auditoriaSchema, auditoriaDe(vehiculoId));

export const leerFotoAuditoriaKm = (vehiculoId: number, foto_base64: string) =>
  api.post(
    lecturaSchema,
    auditoriaDe(vehiculoId),
    { fuente: 'foto', foto_base64, idempotency_key: claveIdempotencia(vehiculoId) },
    { timeout: 60_000 },
  );

interface AuditoriaInput {
  km: number;
  fotoFileId: LecturaArqueo['foto_file_id'];
  valorIa: number | null;
  confianzaIa: unknown;
}

export async function registrarAuditoriaKm(vehiculoId: number, input: AuditoriaInput) {
  const resultado = await api.post(arqueoSchema, auditoriaDe(vehiculoId), {
    fuente: 'foto',
    valor_confirmado: input.km,
    foto_file_id: input.fotoFileId,
    valor_ia: input.valorIa,
    confianza_ia: input.confianzaIa,
    idempotency_key: claveIdempotencia(vehiculoId),
  });
  return { ...resultado, auditoria: { ...resultado.auditoria, km: resultado.auditoria.km ?? input.km } };
}
