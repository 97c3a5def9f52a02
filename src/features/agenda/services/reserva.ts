import * as v from 'valibot';

import { api } from '@/shared/api';
import { errorField, isApiError } from '@/shared/api/ApiError';
import * as read from '@/shared/api/read';
import { enTabla } from '@/shared/format/tabla';

const VehiculoClase = v.object({
  id_vehiculo: read.id,
  nombre: read.textOrNull,
  matricula: read.textOrNull,
  /** The licence categories that it serves. */
  permisos: read.rowsOrNone(read.text),
});
export type VehiculoClase = v.InferOutput<typeof VehiculoClase>;

const OpcionesClase = v.object({ vehiculos: read.rows(VehiculoClase), ultimoVehiculoId: read.idOrNull });

/** The vehicles that the instructor may book, and the one of their last class. */
export const getOpcionesClase = () => api.get(OpcionesClase, '/mobile/clases');

/** What the instructor has accepted of the refusals that can be overruled. */
export interface Confirmaciones {
  confirmarEnPasado?: true;
  confirmarSinSaldo?: true;
}

export interface NuevaClase extends Confirmaciones {
  alumnoPersonaId: number;
  vehiculoId: number;
  /** An instant, in ISO 8601. */
  inicio: string;
  duracionMin: number;
  tipo: 'practica' | 'examen';
  tipoClase: string | null;
  matriculaId?: number;
}

/** A booking or a change of student that did not happen. The status is missing when nothing was answered. */
export class CrearClaseProfesorError extends Error {
  constructor(
    readonly code: string,
    message: string,
    readonly status?: number,
  ) {
    super(message);
    this.name = 'CrearClaseProfesorError';
  }
}

const NO_CREADA = 'No se pudo crear la clase.';

/** For a booking, where the platform sends no words of its own. A class that changes has other texts, in `rules/errorClase.ts`. */
const TEXTOS = {
  ALUMNO_NO_ASIGNADO: 'Este alumno no está asignado a ti.',
  SOLAPE_PROFESOR: 'Ya tienes una clase en ese horario.',
  SOLAPE_VEHICULO: 'El vehículo está ocupado en ese horario.',
  CARNET_INCOMPATIBLE: 'El carnet del alumno no es compatible con el vehículo.',
  PROFESOR_NO_ACREDITADO: 'No estás acreditado para esta categoría.',
  EXPEDIENTE_INACTIVO: 'El alumno no tiene una matrícula activa.',
  SIN_SALDO: 'El alumno no tiene saldo suficiente.',
  EN_PASADO: 'La fecha y hora indicadas ya han pasado.',
  EXAMEN_SIN_DATOS: 'No hay matrícula válida para crear el examen DGT.',
};

// The one refusal for which the platform sends no code.
const PIDE_MATRICULA = /varias matr[ií]culas|indica [\s\S]*matriculaId/i;

export function errorDeReserva(error: unknown): CrearClaseProfesorError {
  const status = (isApiError(error) && error.status) || undefined;
  const code = errorField(error, 'code');
  if (code)
    return new CrearClaseProfesorError(
      code,
      errorField(error, 'mensaje') ?? enTabla(TEXTOS, code) ?? NO_CREADA,
      status,
    );
  const texto = errorField(error, 'error') ?? NO_CREADA;
  return new CrearClaseProfesorError(
    PIDE_MATRICULA.test(texto) ? 'MATRICULA_REQUERIDA' : 'ERROR',
    texto,
    status,
  );
}

/** Fails with a `CrearClaseProfesorError`, whatever went wrong. */
export async function crearClaseProfesor(clase: NuevaClase) {
  try {
    await api.post('/mobile/profesor/clases', clase);
  } catch (error) {
    throw errorDeReserva(error);
  }
}
