import { DIAS } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { horaLocal } from '@/shared/format/horas';
import { parsePgTimestamp } from '@/shared/format/timestamp';

import type { Clase } from '../services/agenda';
import { duracionAlMover } from './clase';

/** A class that was dropped on the grid, and where. */
export interface Soltada {
  clase: Clase;
  /** An instant: the grid shows it on the device's clock, the platform is told it on Madrid's. */
  inicio: Date;
  duracionMin: number;
  /** miércoles 11, 09:30 */
  etiqueta: string;
}

/** The class so many days and minutes further on the device's clock; null when its times can't be read. */
export function soltadaDe(clase: Clase, dias: number, minutos: number): Soltada | null {
  const antes = parsePgTimestamp(clase.fecha_hora_inicio);
  const fin = parsePgTimestamp(clase.fecha_hora_fin);
  if (!antes || !fin) return null;
  const inicio = addDays(antes, dias);
  inicio.setMinutes(inicio.getMinutes() + minutos, 0, 0);
  return {
    clase,
    inicio,
    duracionMin: duracionAlMover(antes, fin),
    etiqueta: `${DIAS[inicio.getDay()]} ${inicio.getDate()}, ${horaLocal(inicio)}`,
  };
}
