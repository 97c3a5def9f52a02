/*
 * Fetches the payslips of one month and returns them as a bare array.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Nomina = v.object({
  id: read.id,
  employee_name: read.textOrNull,
  dni: read.textOrNull,
  empresa_nombre: read.textOrNull,
  total_devengado: read.numberOr(0),
  total_deducciones: read.numberOr(0),
  liquido: read.numberOr(0),
});

export type Nomina = v.InferOutput<typeof Nomina>;

// A payslip that was left out would make the month's totals wrong.
const Nominas = v.object({ nominas: read.list(Nomina) });

export interface Periodo {
  /** From 1. */
  mes: number;
  anio: number;
}

/**
 * The month is sent as given. Date.getMonth() counts from 0, so a caller that starts from a Date
 * must add 1.
 */
export const fetchNominas = async ({ mes, anio }: Periodo) =>
  (await api.get(Nominas, '/mobile/nominas', { params: { mes, anio } })).nominas;
