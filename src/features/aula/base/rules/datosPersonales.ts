import { isApiError } from '@/shared/api/ApiError';
import { diaEscrito, esNacimiento } from '@/shared/format/fechaEscrita';
import { enTabla } from '@/shared/format/tabla';
import { juntar } from '@/shared/format/texto';

import type { PerfilAlumno, PersonaAlumno } from '../services/perfil';

export interface DatosPersonales {
  nombre: string;
  apellidos: string;
  dni: string;
  telefono: string;
  nacimiento: string;
}

export function isoToDisplay(fecha: string) {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(fecha) ?? [];
  return day ? `${day}/${month}/${year}` : fecha;
}

export function displayToIso(fecha: string) {
  const [, day, month, year] = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(fecha) ?? [];
  return year ? `${year}-${month}-${day}` : fecha;
}

/** Why a birth date is not sent, if so; what the record held counts as one, however it is written. */
export function avisoNacimiento({ nacimiento }: DatosPersonales, inicial: DatosPersonales, hoy: string) {
  if (nacimiento.trim() === '' || nacimiento === inicial.nacimiento) return null;
  const dia = diaEscrito(nacimiento) ?? '';
  if (dia > hoy) return 'La fecha no puede ser futura.';
  return esNacimiento(dia, hoy) ? null : 'Pon una fecha válida (DD/MM/AAAA).';
}

/** What the form begins with: the person's record, and the account's name where the record has none. */
export function datosIniciales(
  name: string | undefined,
  persona: PersonaAlumno | undefined,
): DatosPersonales {
  const [nombre = '', ...apellidos] = (name ?? '').split(' ');
  return {
    nombre: persona?.nombre || nombre,
    apellidos: juntar(' ', persona?.apellido1, persona?.apellido2) || apellidos.join(' '),
    dni: persona?.dni_nie ?? '',
    telefono: persona?.telefono ?? '',
    nacimiento: isoToDisplay(persona?.fecha_nacimiento ?? ''),
  };
}

const OBLIGATORIOS = [
  ['nombre', 'Nombre'],
  ['apellidos', 'Apellidos'],
  ['dni', 'DNI/NIE'],
  ['telefono', 'Teléfono'],
] as const;

export const camposVacios = (datos: DatosPersonales) =>
  OBLIGATORIOS.filter(([campo]) => datos[campo].trim() === '').map(([, texto]) => texto);

/** An empty birth date removes the stored one, so it is only sent by somebody who has seen what was stored. */
export function perfilDe(datos: DatosPersonales, fichaLeida: boolean): PerfilAlumno {
  const { nombre, apellidos, dni: dni_nie, telefono, nacimiento } = datos;
  const perfil = { nombre, apellidos, dni_nie, telefono };
  if (nacimiento.trim()) return { ...perfil, fecha_nacimiento: displayToIso(nacimiento.trim()) };
  return fichaLeida ? { ...perfil, fecha_nacimiento: null } : perfil;
}

interface Aviso {
  titulo: string;
  texto: string;
}

export const avisoFaltan = (campos: unknown[]): Aviso => ({
  titulo: 'Faltan datos',
  texto: `Para registrarte completa: ${campos.join(', ')}.`,
});

/** For saving a student's own data: the answer's status and its `error`. */
const REFUSALS = {
  '409 dni_de_otra_persona': {
    titulo: 'DNI ya registrado',
    texto: 'Ese DNI ya está asociado a otra ficha. Contacta con tu centro.',
  },
  '400 dni_invalido': { titulo: 'Revisa tus datos', texto: 'El DNI/NIE no es válido.' },
  '400 telefono_invalido': { titulo: 'Revisa tus datos', texto: 'El teléfono no es válido.' },
  '400 campos_obligatorios': { titulo: 'Faltan datos', texto: 'Faltan campos obligatorios.' },
};

/** What to tell somebody whose data could not be saved. */
export function avisoDe(error: unknown): Aviso {
  const otro = { titulo: 'No se pudo guardar', texto: 'No se pudo guardar. Inténtalo de nuevo.' };
  if (!isApiError(error)) return otro;
  const { faltan } = error.body;
  const motivo = `${error.status} ${error.field('error')}`;
  if (motivo === '400 campos_obligatorios' && Array.isArray(faltan) && faltan.length > 0)
    return avisoFaltan(faltan);
  return enTabla(REFUSALS, motivo) ?? otro;
}
