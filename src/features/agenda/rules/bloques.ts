/** Where the week's grid puts things. All times are minutes of the day on the device's clock. */
import { padded } from '@/shared/format/calendario';
import { parsePgTimestamp } from '@/shared/format/timestamp';

import type { Clase, EventoAgenda, SesionCurso } from '../services/agenda';
import { nombreAlumno } from './clase';
import { eventoFinMs, eventoInicioMs } from './evento';
import type { ItemAgenda } from './itemsDelDia';
import { minutoDelDia, TRAMO_MIN } from './minutos';

export type BloqueAgenda = ItemAgenda & { key: string; ini: number; fin: number };

/** The items of a day that start at the same minute, drawn as one block. The first gives it its look. */
export interface PilaBloques {
  key: string;
  ini: number;
  fin: number;
  bloques: [BloqueAgenda, ...BloqueAgenda[]];
  /** Lane 1 is drawn above lane 0, further to the right. */
  carril: 0 | 1;
}

/** The minutes that the grid shows. */
export interface RangoVisible {
  primero: number;
  ultimo: number;
}

const HUECO_MIN = 30;

function bloque(item: ItemAgenda, key: string, inicio: Date | null, final: Date | null): BloqueAgenda[] {
  if (!inicio) return [];
  const ini = minutoDelDia(inicio);
  return [{ ...item, key, ini, fin: Math.max(final ? minutoDelDia(final) : ini + 60, ini + TRAMO_MIN) }];
}

const fechaDe = (ms: number) => (ms ? new Date(ms) : null);

/** By start, then by end. What has no readable start has no place, and is left out. */
export const bloquesDelDia = (
  dia: string,
  clases: Clase[],
  sesiones: SesionCurso[],
  eventos: EventoAgenda[],
) =>
  [
    ...clases.flatMap((clase) =>
      bloque(
        { tipo: 'clase', clase },
        `c${clase.id}`,
        parsePgTimestamp(clase.fecha_hora_inicio),
        parsePgTimestamp(clase.fecha_hora_fin),
      ),
    ),
    ...sesiones.flatMap((sesion) =>
      bloque(
        { tipo: 'sesion', sesion },
        `s${sesion.idSesion}`,
        parsePgTimestamp(sesion.inicio),
        parsePgTimestamp(sesion.fin),
      ),
    ),
    ...eventos.flatMap((evento) =>
      bloque(
        { tipo: 'evento', evento },
        `e${evento.claseId}-${dia}`,
        evento.inicio ? fechaDe(eventoInicioMs(evento)) : null,
        fechaDe(eventoFinMs(evento)),
      ),
    ),
  ].sort((a, b) => a.ini - b.ini || a.fin - b.fin);

/** A stack that overlaps the one just before it takes the other lane; those further back are not looked at. */
export function apilar(bloques: BloqueAgenda[]): PilaBloques[] {
  const pilas: PilaBloques[] = [];
  for (const uno of bloques) {
    const anterior = pilas.at(-1);
    if (anterior?.ini === uno.ini) {
      anterior.bloques.push(uno);
      anterior.fin = Math.max(anterior.fin, uno.fin);
    } else {
      const carril = anterior?.carril === 0 && uno.ini < anterior.fin ? 1 : 0;
      pilas.push({ key: uno.key, ini: uno.ini, fin: uno.fin, bloques: [uno], carril });
    }
  }
  return pilas;
}

/** From 07:00 to 21:00, and whole hours further for whatever lies outside. */
export const rangoVisible = (pilas: PilaBloques[]): RangoVisible => ({
  primero: Math.min(420, ...pilas.map(({ ini }) => Math.floor(ini / 60) * 60)),
  ultimo: Math.max(1260, ...pilas.map(({ fin }) => Math.ceil(fin / 60) * 60)),
});

/** The half hour in which a tap so many minutes below the grid's top lies. */
export const huecoTocado = ({ primero, ultimo }: RangoVisible, y: number) =>
  Math.max(primero, Math.min(ultimo - HUECO_MIN, primero + Math.floor(y / HUECO_MIN) * HUECO_MIN));

export function tituloBloque(item: ItemAgenda): string {
  if (item.tipo === 'clase') return nombreAlumno(item.clase) ?? 'Clase';
  return item.tipo === 'sesion' ? item.sesion.cursoNombre : item.evento.etiqueta;
}

/** 9, 9:30, 14:05 */
export const horaCorta = (minuto: number) =>
  `${Math.floor(minuto / 60)}${minuto % 60 ? `:${padded(minuto % 60)}` : ''}`;
