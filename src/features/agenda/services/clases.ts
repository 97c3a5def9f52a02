import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { parsePgIso } from '@/shared/format/timestamp';
import { madridParts } from '@/shared/format/zonas';

import { duracionAlMover } from '../rules/clase';
import type { Clase } from './agenda';

const RespuestaCancelacion = read.objectOrEmpty({
  /** Null when no notice was asked for. */
  whatsapp: read.orNull(v.object({ ok: read.flag, error: read.textOrNull })),
  /** Null when no reminder of the next class was asked for. */
  recordatorio: read.orNull(v.object({ enviado: read.flag, hora: read.textOrNull, motivo: read.textOrNull })),
});

const SiguienteClase = v.object({
  claseId: read.id,
  hora: read.text,
  profesor: read.textOrNull,
  recordadaAt: read.textOrNull,
});

const RespuestaNoShow = read.objectOrEmpty({ saldo_restante: read.numberOrNull, en_deuda: read.flag });

// The copy stands, whatever its answer lacks.
const ClaseCopiada = read.objectOrEmpty({ clase_id: read.idOrNull, fecha_hora_inicio: read.textOrNull });

export type RespuestaCancelacion = v.InferOutput<typeof RespuestaCancelacion>;
export type SiguienteClase = v.InferOutput<typeof SiguienteClase>;
export type RespuestaNoShow = v.InferOutput<typeof RespuestaNoShow>;
export type ClaseCopiada = v.InferOutput<typeof ClaseCopiada>;

/** The time within which the student must confirm, or the class annuls itself. */
export type PlazoRecordatorio = 'sin' | '1h' | '2h' | '4h';

/** Day, hour and minute are Madrid's, wherever the device is: see `madridParts`. */
export interface DatosReprogramacion {
  fecha: string;
  hora: number;
  minuto: number;
  duracionMin: number;
  /** Left out, the type stays; null makes it an ordinary practical class. */
  tipoClase?: string | null;
  confirmarConflicto?: boolean;
  confirmarSinSaldo?: boolean;
}

const rutaDe = (claseId: number, sufijo: string) => path`/mobile/profesor/clases/${claseId}` + sufijo;

export async function confirmarClase(claseId: number) {
  await api.post(rutaDe(claseId, '/confirmar'), {});
}

export const cancelarClase = (
  claseId: number,
  motivo: string,
  avisar_whatsapp = false,
  recordatorioClaseId?: number,
) =>
  api.post(RespuestaCancelacion, rutaDe(claseId, '/cancelar'), {
    motivo,
    avisar_whatsapp,
    recordatorioClaseId,
  });

/** The student's next class of the same day. It only adds an offer to a cancellation, so a failure counts as none. */
export const fetchSiguienteMismoDia = (claseId: number) =>
  api.get(v.object({ siguiente: SiguienteClase }), rutaDe(claseId, '/siguiente-mismo-dia')).then(
    ({ siguiente }) => siguiente,
    () => null,
  );

export async function enviarRecordatorioClase(claseId: number, plazo: PlazoRecordatorio = 'sin') {
  await api.post(rutaDe(claseId, '/recordatorio-whatsapp'), { plazo });
}

const destinoDe = ({ fecha, hora, minuto, duracionMin }: DatosReprogramacion) => ({
  fecha_destino: fecha,
  hora_destino: hora,
  minuto_destino: minuto,
  duracion_min: duracionMin,
});

export async function reprogramarClase(claseId: number, datos: DatosReprogramacion) {
  await api.post(rutaDe(claseId, '/reprogramar'), {
    ...destinoDe(datos),
    tipo_clase: datos.tipoClase,
    confirmar_conflicto: datos.confirmarConflicto || undefined,
    confirmar_sin_saldo: datos.confirmarSinSaldo || undefined,
  });
}

/** The platform knows only moves: the class is moved to where it is, with another vehicle. */
export async function cambiarVehiculoClase(clase: Clase, vehiculo_id: number) {
  const inicio = parsePgIso(clase.fecha_hora_inicio);
  const duracionMin = duracionAlMover(inicio, parsePgIso(clase.fecha_hora_fin));
  await api.post(rutaDe(clase.id, '/reprogramar'), {
    ...destinoDe({ ...madridParts(inicio), duracionMin }),
    vehiculo_id,
  });
}

export async function actualizarUbicacionClase(claseId: number, ubicacion_recogida: string) {
  await api.patch(rutaDe(claseId, '/ubicacion'), { ubicacion_recogida });
}

export const marcarNoShow = (claseId: number, motivo?: string) =>
  api.post(RespuestaNoShow, rutaDe(claseId, '/no-show'), { motivo: motivo?.trim() || undefined });

export const revertirNoShow = (claseId: number) =>
  api.post(RespuestaNoShow, rutaDe(claseId, '/no-show/revertir'), {});

/** Day, hour and minute are Madrid's. Without an hour the copy keeps the time of the class. */
export const copiarClase = (claseId: number, fecha_destino: string, hora?: number, minuto?: number) =>
  api.post(ClaseCopiada, rutaDe(claseId, '/copiar'), {
    fecha_destino,
    ...(hora !== undefined && { hora_destino: hora, minuto_destino: minuto }),
  });
