import type { SesionHoy } from '@/features/asistencia';
import { unir } from '@/shared/format/texto';

/** As 09:30. With their two digits, such times compare as texts. */
interface FranjaHoraria {
  horaInicio: string;
  horaFin: string;
}

export interface Turno extends FranjaHoraria {
  /** From 1, in the order of the day. */
  numero: number;
}

export interface CursoDelDia {
  cursoId: number;
  nombre: string;
  sesiones: number;
  turnos: Turno[];
}

/** A shorter pause between two sessions is a break within one shift. */
const HUECO_TURNO_MIN = 30;

const hhmm = (hora: string) => hora.slice(0, 5);

function aMinutos(hora: string) {
  const [horas = 0, minutos = 0] = hora.split(':').map(Number);
  return horas * 60 + minutos;
}

const minutosEntre = (desde: string, hasta: string) => aMinutos(hasta) - aMinutos(desde);

export function agruparTurnos(franjas: FranjaHoraria[]): Turno[] {
  const enOrden = [...franjas].sort(
    (a, b) => minutosEntre(b.horaInicio, a.horaInicio) || minutosEntre(b.horaFin, a.horaFin),
  );
  const turnos: Turno[] = [];
  for (const { horaInicio, horaFin } of enOrden) {
    const actual = turnos.at(-1);
    if (!actual || minutosEntre(actual.horaFin, horaInicio) >= HUECO_TURNO_MIN)
      turnos.push({ numero: turnos.length + 1, horaInicio, horaFin });
    else if (minutosEntre(actual.horaFin, horaFin) > 0) actual.horaFin = horaFin;
  }
  return turnos;
}

type Sesion = Pick<SesionHoy, 'id_curso' | 'curso_nombre' | 'hora_inicio' | 'hora_fin'>;

/** The courses of today's sessions, in the order of their first one. */
export function cursosUnicos(sesiones: Sesion[]): CursoDelDia[] {
  return [...new Set(sesiones.map((sesion) => sesion.id_curso))].map((cursoId) => {
    const suyas = sesiones.filter((sesion) => sesion.id_curso === cursoId);
    const franjas = suyas
      .filter((sesion) => sesion.hora_inicio && sesion.hora_fin)
      .map((sesion) => ({ horaInicio: hhmm(sesion.hora_inicio), horaFin: hhmm(sesion.hora_fin) }));
    return {
      cursoId,
      nombre: suyas[0]!.curso_nombre,
      sesiones: suyas.length,
      turnos: agruparTurnos(franjas),
    };
  });
}

/** The shift that is running, else the next one, else the last. */
export const turnoQueManda = (turnos: Turno[], ahora: string): Turno | undefined =>
  turnos.find(({ horaInicio, horaFin }) => horaInicio <= ahora && ahora <= horaFin) ??
  turnos.find(({ horaInicio }) => horaInicio > ahora) ??
  turnos.at(-1);

/** 09:00–11:00 · 16:00–18:00 */
export const textoTurnos = (turnos: Turno[]) =>
  unir(...turnos.map(({ horaInicio, horaFin }) => `${horaInicio}–${horaFin}`));
