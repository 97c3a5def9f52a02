/*
 * Three calls for enrolling a person at a centre: the licences and referring centres to choose
 * from, a preview of the charges for one choice, and the enrolment itself. The first supplies the
 * ids that the other two take. Each reply is read through a valibot schema, and the exported types
 * are inferred from those schemas.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

import type { DatosFicha } from '../types';

const Opciones = v.object({
  permisos: read.rows(v.object({ id: read.id, codigo: read.textOr(''), nombre: read.textOr('') })),
  captadores: read.rowsOrNone(v.object({ id_centro: read.id, nombre: read.textOr('') })),
});

const Previa = v.object({
  tarifaGrupo: read.textOrNull,
  conceptos: read.list(v.object({ concepto: read.textOr(''), importe: read.numberOrNull })),
  /** What the referring centre charges, in place of this one. */
  excluidos: read.rowsOrNone(read.text),
  referidor: read.textOrNull,
  total: read.number,
});

const Abierta = v.object({ matricula_id: read.id, id_contacto: read.idOrNull });

export type OpcionesAlta = v.InferOutput<typeof Opciones>;
export type PreviaMatricula = v.InferOutput<typeof Previa>;

/**
 * Sent unchanged as the request body, so its names are those of the endpoint and not camelCase.
 */
interface MatriculaNueva {
  persona_id: number;
  centro_id: number;
  permiso_id: number;
  captador_centro_id: number | null;
  dni_nie: string | null;
  confirmar_duplicado: boolean;
  datos?: DatosFicha;
}

export const opcionesMatricula = (centro: number) =>
  api.get(Opciones, '/mobile/matriculas/opciones', { params: { centro } });

export const previsualizar = (centro: number, permiso: number, captador: number | null) =>
  api.get(Previa, '/mobile/matriculas/previsualizar', { params: { centro, permiso, captador } });

export const abrirMatricula = (matricula: MatriculaNueva) =>
  api.post(Abierta, '/mobile/matriculas', matricula);
