import { isoDe } from '@/shared/format/calendario';
import { parsePgTimestamp, pgToDateKey } from '@/shared/format/timestamp';
import { partesEn, type Zona } from '@/shared/format/zonas';

import type { Clase, EventoAgenda, SesionCurso } from '../services/agenda';
import { nombreAlumno } from './clase';
import { MINUTOS_DIA, minutoDe, TRAMO_MIN } from './minutos';

/** A stretch of a day that is taken, in minutes of the day: from `ini` up to, but without, `fin`. */
export interface RangoOcupado {
  tipo: 'clase' | 'evento' | 'sesion';
  ini: number;
  /** Above 1440 when it runs past midnight. */
  fin: number;
  /** What takes it, for a warning. */
  texto: string;
}

export interface Ocupantes {
  clases: Clase[];
  eventos?: EventoAgenda[];
  sesiones?: SesionCurso[];
}

/** What begins on one day of the device's calendar. */
export function ocupantesDelDia({ clases, eventos = [], sesiones = [] }: Ocupantes, dia: Date): Ocupantes {
  const key = isoDe(dia);
  return {
    clases: clases.filter((clase) => pgToDateKey(clase.fecha_hora_inicio) === key),
    eventos: eventos.filter(({ fecha }) => fecha === key),
    sesiones: sesiones.filter(({ fecha }) => fecha === key),
  };
}

export function minutoEn(timestamp: string, zona: Zona): number | null {
  const date = parsePgTimestamp(timestamp);
  if (!date) return null;
  const { hora, minuto } = partesEn(date, zona);
  return hora * 60 + minuto;
}

const rango = (tipo: RangoOcupado['tipo'], ini: number | null, fin: number | null, texto: string) =>
  ini === null || fin === null ? [] : [{ tipo, ini, fin: fin > ini ? fin : fin + MINUTOS_DIA, texto }];

/**
 * The taken stretches of one day, in order. Classes are instants, and are read on the clock of `zona`: it must be the
 * clock on which the caller's start is meant. Events and sessions count as they are written.
 */
export const rangosOcupadosDelDia = (
  { clases, eventos = [], sesiones = [] }: Ocupantes,
  zona: Zona,
): RangoOcupado[] =>
  [
    ...clases
      .filter(({ estado }) => estado !== 'cancelada')
      .flatMap((clase) =>
        rango(
          'clase',
          minutoEn(clase.fecha_hora_inicio, zona),
          minutoEn(clase.fecha_hora_fin, zona),
          nombreAlumno(clase) ?? 'Clase',
        ),
      ),
    ...eventos.flatMap(({ inicio, fin, etiqueta }) =>
      rango('evento', minutoDe(inicio), minutoDe(fin), etiqueta),
    ),
    ...sesiones.flatMap(({ inicio, fin, cursoNombre }) =>
      rango('sesion', minutoDe(inicio), minutoDe(fin), cursoNombre),
    ),
  ].sort((a, b) => a.ini - b.ini);

/** The first stretch that is in the way. Stretches that only touch are not. */
export const choca = (inicio: number, duracion: number, ocupados: RangoOcupado[]) =>
  ocupados.find(({ ini, fin }) => ini < inicio + duracion && inicio < fin) ?? null;

export const tramoOcupado = (minuto: number, ocupados: RangoOcupado[]) => choca(minuto, TRAMO_MIN, ocupados);
