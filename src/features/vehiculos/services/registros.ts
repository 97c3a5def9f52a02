import * as v from 'valibot';

import * as read from '@/shared/api/read';

/** An id that only travels back to the platform, in the form in which it came. */
export const identificador = v.union([v.number(), v.pipe(v.string(), v.nonEmpty())]);

/** A figure that is only shown: one that came as text stays that text. */
const cifra = read.orNull(v.union([v.number(), v.pipe(v.string(), v.nonEmpty())]));
const cifraKm = read.orNull(
  v.union([v.pipe(v.number(), v.transform(Math.trunc)), v.pipe(v.string(), v.nonEmpty())]),
);

const kmYVencimientos = {
  km: read.kmOrNull,
  /** "ok", "proximo", "urgente" or "vencido"; anything else says that nothing is known. */
  itv_estado: read.textOrNull,
  seguro_estado: read.textOrNull,
  vto_itv: read.textOrNull,
  vto_seguro: read.textOrNull,
};

export const vehiculoSchema = v.object({
  id_vehiculo: read.id,
  matricula: read.textOr(''),
  marca: read.textOrNull,
  modelo: read.textOrNull,
  tipo_vehiculo: read.textOrNull,
  icono: read.textOrNull,
  /** A path on the web origin. Anything else, put behind the origin, could name another host. */
  foto_url: read.orNull(v.pipe(v.string(), v.startsWith('/'))),
  es_por_defecto: read.flag,
  ...kmYVencimientos,
});

export const ticketSchema = v.object({
  id: identificador,
  fecha: read.textOrNull,
  hora: read.textOrNull,
  importe: cifra,
  litros: cifra,
  km: cifraKm,
  gasolinera: read.textOrNull,
  /** Null when it has no photo. */
  file_id: read.orNull(identificador),
});

const mantenimientoSchema = v.object({
  id: read.orNull(identificador),
  tipo: read.textOrNull,
  importe: cifra,
  fecha: read.textOrNull,
  km: cifraKm,
  taller: read.textOrNull,
  descripcion: read.textOrNull,
});

export const inspeccionSchema = v.object({
  id: read.orNull(identificador),
  fecha_inspeccion: read.textOrNull,
  resultado: read.textOrNull,
  notas: read.textOrNull,
  estacion: read.textOrNull,
  km: cifraKm,
  fecha_vencimiento: read.textOrNull,
});

export const detalleSchema = v.object({
  ...kmYVencimientos,
  /** Days until the deadline: negative after it. */
  itv_dias: read.numberOrNull,
  seguro_dias: read.numberOrNull,
  consumo: read.objectOrEmpty({ consumo_medio_l100: read.numberOrNull }),
  tipos_carnet_compatibles: read.rowsOrNone(read.text),
  /** What may be uploaded from the app. */
  acciones: read.objectOrEmpty({ subir_itv: read.onlyTrue, subir_papeles: read.onlyTrue }),
  /** Both with the latest first. */
  tickets: read.rowsOrNone(v.omit(ticketSchema, ['id'])),
  mantenimientos: read.rows(mantenimientoSchema),
  ultima_itv_resultado: read.textOrNull,
  ultima_itv_fecha: read.textOrNull,
  ultima_revision: read.textOrNull,
});

export type Vehiculo = v.InferOutput<typeof vehiculoSchema>;
export type VehiculoDetalle = v.InferOutput<typeof detalleSchema>;
export type TicketGasolina = v.InferOutput<typeof ticketSchema>;
export type Mantenimiento = v.InferOutput<typeof mantenimientoSchema>;
export type Inspeccion = v.InferOutput<typeof inspeccionSchema>;
