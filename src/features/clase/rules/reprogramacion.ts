import { type Clase, type DatosReprogramacion, esExamenClase } from '@/features/agenda';
import { startOfDay } from '@/shared/format/dias';
import { parsePgTimestamp } from '@/shared/format/timestamp';
import { madridParts } from '@/shared/format/zonas';

const DURACIONES = [45, 60, 90, 120];
const TIPO_EXAMEN = 'Examen Circulación';

/** When a class is and of what kind, on the device's clock. */
export interface Eleccion {
  dia: Date;
  hora: number;
  minuto: number;
  duracion: number;
  examen: boolean;
}

export function eleccionDe(clase: Clase, hoy: Date): Eleccion {
  const inicio = parsePgTimestamp(clase.fecha_hora_inicio);
  const fin = parsePgTimestamp(clase.fecha_hora_fin);
  const minutos = inicio && fin ? Math.round((fin.getTime() - inicio.getTime()) / 60_000) : 0;
  return {
    dia: startOfDay(inicio ?? hoy),
    hora: inicio?.getHours() ?? 9,
    minuto: inicio?.getMinutes() ?? 0,
    duracion: minutos > 0 ? minutos : 60,
    examen: esExamenClase(clase.tipo_clase),
  };
}

/** The usual ones, and the class's own. */
export const duracionesCon = (propia: number) => [...new Set([...DURACIONES, propia])].sort((a, b) => a - b);

/** The platform reads Madrid's time. The type goes along only when the kind has changed: a track exam stays one. */
export function reprogramacionDe(eleccion: Eleccion, eraExamen: boolean): DatosReprogramacion {
  const { dia, hora, minuto, duracion, examen } = eleccion;
  return {
    ...madridParts(new Date(dia.getFullYear(), dia.getMonth(), dia.getDate(), hora, minuto)),
    duracionMin: duracion,
    ...(examen !== eraExamen && { tipoClase: examen ? TIPO_EXAMEN : null }),
  };
}
