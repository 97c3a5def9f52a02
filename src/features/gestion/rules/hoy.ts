/*
 * Turns the day's summary into what the home shows: one list of appointments and exams in order of
 * time, and a line of text each for the classes and the exams. Both kinds of row are first brought
 * to the same shape, so that one comparison can sort them. A missing part of the summary gives no
 * rows, or null for its line.
 */
import { enTabla } from '@/shared/format/tabla';
import { contar, juntar, unir } from '@/shared/format/texto';

import type { ExamenHoy, ResumenHoy } from '../services/hoy';

/**
 * The id comes from either of two lists, so it names a row only together with tipo.
 */
export interface ElementoHoy {
  tipo: 'cita' | 'examen';
  id: number;
  hora: string | null;
  titulo: string;
  sub: string;
  /** Of an exam's student. */
  contactoId?: number | null;
}

/** The home's own words: the gestoría's screens name the same services differently. */
const SERVICIO_HOY_LABELS = {
  renta: 'Renta',
  renta_online: 'Renta online',
  iva_trimestral: 'IVA trimestral',
  transferencia: 'Transferencia',
};

/**
 * Two keys may share a word: pista and practico_pista are counted together.
 */
const TIPO_EXAMEN_LABELS = {
  teorico: 'teórico',
  circulacion: 'circulación',
  pista: 'pista',
  practico_pista: 'pista',
  practico_circulacion: 'circulación',
  destreza: 'destreza',
};

const SIN_TIPO = 'otros';

/**
 * With one null, the row without a time gets the 1 and goes after; two nulls give 0. Text order is
 * time order only while hours have two digits, as in 09:00.
 */
const porHora = ({ hora: a }: ElementoHoy, { hora: b }: ElementoHoy) =>
  a === null || b === null ? Number(a === null) - Number(b === null) : a.localeCompare(b);

/** The day's rows by their time; those without one come last. */
export function elementosHoy({ citas, examenes }: Pick<ResumenHoy, 'citas' | 'examenes'> = {}) {
  // An appointment's empty hour becomes null here, or it would sort before 08:00 rather than last.
  const deCitas = (citas?.items ?? []).map(({ id, hora, persona, tipo_servicio }): ElementoHoy => ({
    tipo: 'cita',
    id,
    hora: hora || null,
    titulo: persona ?? 'Sin contacto',
    sub: unir('Cita', enTabla(SERVICIO_HOY_LABELS, tipo_servicio) ?? tipo_servicio),
  }));
  const deExamenes = (examenes?.items ?? []).map(
    ({ id, hora, alumno, tipo, centro, contacto_id }): ElementoHoy => ({
      tipo: 'examen',
      id,
      hora,
      titulo: alumno ?? 'Alumno sin ficha',
      sub: unir('Examen', tipo, centro),
      contactoId: contacto_id,
    }),
  );
  // The sort is stable, so at the same hour appointments stay before exams.
  return [...deCitas, ...deExamenes].sort(porHora);
}

export const elementoHablado = ({ hora, titulo, sub }: ElementoHoy) => `${hora ?? ''} ${titulo}, ${sub}`;

/** "6 clases hoy · próxima 10:30 con Andrés" */
export function lineaClases(clases: ResumenHoy['clases']) {
  if (!clases?.total) return null;
  const { total, proxima } = clases;
  const sigue = proxima
    ? juntar(' ', 'próxima', proxima.hora, proxima.profesor && `con ${proxima.profesor}`)
    : 'todas empezadas';
  return unir(`${contar(total, 'clase')} hoy`, sigue);
}

/** "4 exámenes hoy · 3 pista · 1 teórico" */
export function lineaExamenes(items: Pick<ExamenHoy, 'tipo'>[] | undefined) {
  if (!items?.length) return null;
  const cuentas = new Map<string, number>();
  for (const { tipo } of items) {
    // A kind that is not in the table keeps its own name, with blanks for underscores:
    // cap_de_viajeros reads "cap de viajeros".
    const palabra = tipo ? (enTabla(TIPO_EXAMEN_LABELS, tipo) ?? tipo.replaceAll('_', ' ')) : SIN_TIPO;
    cuentas.set(palabra, (cuentas.get(palabra) ?? 0) + 1);
  }
  const cabeza = `${contar(items.length, 'examen', 'exámenes')} hoy`;
  // A single named kind needs no count of its own, since the head has it: "3 exámenes hoy ·
  // pista".
  if (cuentas.size === 1 && !cuentas.has(SIN_TIPO)) return unir(cabeza, ...cuentas.keys());
  // Most frequent first; equal counts stay in the order in which they were met.
  const tipos = [...cuentas].sort(([, a], [, b]) => b - a);
  return unir(cabeza, ...tipos.map(([palabra, cuantos]) => `${cuantos} ${palabra}`));
}
