import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const EstadisticasFormacion = v.object({
  alumnos_activos: read.numberOrNull,
  cursos_activos: read.numberOrNull,
});

export const fetchFormacionStats = () => api.get(EstadisticasFormacion, '/mobile/formacion/stats');

export type ListaContada = `/mobile/${'profesores' | 'vehiculos' | 'employees' | 'recibos'}`;

/** The platform has no call that only counts: this reads the total of a list, and drops its rows. */
export const fetchCount = (lista: ListaContada) => api.get(v.object({ total: read.numberOrNull }), lista);
