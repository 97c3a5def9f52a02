/*
 * Lists the instructor's contracts and ends one of them, either by undoing it or by cancelling it
 * with a reason. Neither ending returns the changed contract, so a caller that shows the list has
 * to fetch it again to see the result.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { BOLSA, id, type IdBolsa, idOrNull, listaEn, nombreAlumno } from './campos';

const contratoSchema = v.object({
  id,
  estado: read.textOr(''),
  alumno: read.objectOrEmpty({ nombre_completo: nombreAlumno, telefono: read.textOrNull }),
  rango: read.textOrNull,
  sombrero: read.textOrNull,
  autoescuela: read.textOrNull,
  precio_clase: read.numberOrNull,
  /** The first class must take place before this day. */
  fecha_limite_inicio: read.textOrNull,
  dias_restantes: read.numberOrNull,
  clases_firmadas: read.numberOr(0),
  minimo_clases: read.numberOrNull,
  /** Why a term was missed. An empty one is not a missing one: see `textoCajaRoja`. */
  detalle: read.orNull(read.text),
  cancelado_motivo: read.textOrNull,
  clase_hoy_id: idOrNull,
});

export type ContratoBolsa = v.InferOutput<typeof contratoSchema>;
/**
 * Sent as it stands in the estado parameter of the list request.
 */
export type FiltroContratos = 'vivos' | 'todos';

export interface Cancelacion {
  motivo: string;
  con_causa: boolean;
}

export const getContratos = (filtro: FiltroContratos) =>
  api.get(listaEn('contratos', contratoSchema), `${BOLSA}/contratos`, { params: { estado: filtro } });

export async function deshacerContrato(contratoId: IdBolsa) {
  await api.post(BOLSA + path`/contratos/${contratoId}/deshacer`, {});
}

/**
 * The reason loses its outer spaces on the way out: "  cambio de zona " is sent as "cambio de
 * zona", and one made of spaces alone as an empty text.
 */
export async function cancelarContrato(contratoId: IdBolsa, { motivo, con_causa }: Cancelacion) {
  await api.post(BOLSA + path`/contratos/${contratoId}/cancelar`, { motivo: motivo.trim(), con_causa });
}
