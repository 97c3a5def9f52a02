import * as v from 'valibot';

import { api } from '@/shared/api';
import { errorField, isApiError } from '@/shared/api/ApiError';
import * as read from '@/shared/api/read';

const Categoria = v.object({ id: read.id, nombre: read.textOr('') });

const Respuesta = v.object({
  estado: read.textOrNull,
  token: read.textOrNull,
  matriculaId: read.idOrNull,
  centroId: read.idOrNull,
  categorias: read.rowsOrNone(Categoria),
  motivo: read.textOrNull,
});

/** An exam category that is open to the student. */
export type CategoriaAula = v.InferOutput<typeof Categoria>;

/** How far the student area is open to the signed-in person. */
export interface AccesoAula {
  /** "activa", "pendiente", "rechazada", "sin_matricula", or whatever else the platform says. */
  estado: string;
  /** Goes with every call under "/aula/". Only with "activa", as the three fields after it. */
  token?: string;
  matriculaId?: number;
  centroId?: number | null;
  categorias?: CategoriaAula[];
  /** Why the registration was refused. */
  motivo?: string;
}

export async function getAulaAcceso(): Promise<AccesoAula> {
  try {
    const { estado, token, matriculaId, centroId, categorias, motivo } = await api.get(
      Respuesta,
      '/mobile/aula/acceso',
    );
    const leido = estado ?? (token ? 'activa' : 'pendiente');
    if (leido !== 'activa') return { estado: leido, motivo: motivo ?? undefined };
    return {
      estado: leido,
      token: token ?? undefined,
      matriculaId: matriculaId ?? undefined,
      centroId,
      categorias,
    };
  } catch (error) {
    if (isApiError(error) && error.status === 404 && errorField(error, 'error') === 'sin_matricula')
      return { estado: 'sin_matricula' };
    throw error;
  }
}
