/*
 * Reads the student's personal data and writes an edited profile to the same path. The shapes
 * differ: a reading holds `apellido1` and `apellido2`, while a save takes a single `apellidos`,
 * and nothing here converts one into the other.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const texto = read.textOr('');

const Perfil = v.object({
  persona: read.objectOrEmpty({
    nombre: texto,
    apellido1: texto,
    apellido2: texto,
    dni_nie: texto,
    telefono: texto,
    fecha_nacimiento: texto,
  }),
});

export type PersonaAlumno = v.InferOutput<typeof Perfil>['persona'];

export interface PerfilAlumno {
  nombre: string;
  apellidos: string;
  dni_nie: string;
  telefono: string;
  /** null removes the stored date; left out, it stays. */
  fecha_nacimiento?: string | null;
}

export const getMiPerfil = () => api.get(Perfil, '/mobile/aula/mi-perfil');

export async function putMiPerfil(perfil: PerfilAlumno) {
  await api.put('/mobile/aula/mi-perfil', perfil);
}
