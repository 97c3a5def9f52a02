/*
 * Lists a vehicle's inspections, has the platform read a photographed report, and records a new
 * inspection. The reading from `extraerItv` only proposes values: nothing is recorded until
 * `registrarItv` sends the photo again with the fields and any confirmations. Both uploads and the
 * list share the path that `itvDe` builds.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { readAnswer } from '@/shared/api/readAnswer';
import { subir } from '@/shared/api/subir';

import { recortado } from './formularios';
import { inspeccionSchema } from './registros';

/**
 * One list serves both the type and the check of the reading, so a result added here reaches both.
 */
export const RESULTADOS_ITV = ['favorable', 'desfavorable', 'negativa'] as const;
export type ResultadoItv = (typeof RESULTADOS_ITV)[number];

const lecturaSchema = v.object({
  es_informe_valido: read.flag,
  matricula: read.textOrNull,
  /** Only false asks for a confirmation. */
  matricula_coincide: read.flagOrNull,
  fecha_inspeccion: read.textOrNull,
  fecha_proxima: read.textOrNull,
  resultado: read.orNull(v.picklist(RESULTADOS_ITV)),
  km: read.kmOrNull,
  estacion: read.textOrNull,
  num_informe: read.textOrNull,
  /** The platform replaced a date that read as a future day. */
  fecha_inspeccion_corregida: read.flag,
  /** By field; only "alta" is sure. */
  confianza: read.orNull(v.record(v.string(), v.unknown())),
});

/** `original` is the answer as it came, with the fields that the app does not know: it goes back with the inspection. */
export type LecturaItv = v.InferOutput<typeof lecturaSchema> & { original: unknown };

export interface ItvInput {
  fileUri: string;
  fecha_inspeccion: string;
  fecha_vencimiento: string;
  resultado: ResultadoItv | null;
  km: string;
  estacion: string;
  num_informe: string;
  matricula_leida?: string | null;
  confirmar_matricula: boolean;
  confirmar_fecha: boolean;
  leido?: unknown;
}

const itvDe = (vehiculoId: number) => path`/mobile/profesor/vehiculos/${vehiculoId}/itv`;

export const fetchItvVehiculo = (vehiculoId: number) =>
  api.get(v.object({ inspecciones: read.rows(inspeccionSchema) }), itvDe(vehiculoId));

export async function extraerItv(vehiculoId: number, uri: string): Promise<LecturaItv> {
  const answer = await subir(`${itvDe(vehiculoId)}/extraer`, { file: fotoJpeg(uri, `itv_${vehiculoId}`) });
  // The schema's output holds only the fields it names, so the raw data is kept beside it.
  return { ...readAnswer(lecturaSchema, answer), original: answer.data };
}

export async function registrarItv(vehiculoId: number, input: ItvInput) {
  // A blank optional text is not sent: a `km` of "  " becomes undefined, while " 84000 " goes as
  // "84000". The inspection date is passed on untouched. A confirmation is "1" or absent, never
  // "0", and `leido` must become JSON text to fit in a form part.
  await subir(itvDe(vehiculoId), {
    file: fotoJpeg(input.fileUri, `itv_${vehiculoId}`),
    fecha_inspeccion: input.fecha_inspeccion,
    fecha_vencimiento: recortado(input.fecha_vencimiento),
    resultado: input.resultado,
    km: recortado(input.km),
    estacion: recortado(input.estacion),
    num_informe: recortado(input.num_informe),
    matricula_leida: recortado(input.matricula_leida),
    confirmar_matricula: input.confirmar_matricula ? '1' : null,
    confirmar_fecha: input.confirmar_fecha ? '1' : null,
    leido: input.leido ? JSON.stringify(input.leido) : null,
  });
}
