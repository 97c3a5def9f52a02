/** What the home makes of today's agenda and the month's. `ahora` is in ms. */
import {
  type Agenda,
  type Clase,
  claseInicioMs,
  type EventoAgenda,
  eventoInicioMs,
  horasEvento,
  isNoShow,
  type SesionCurso,
  sesionInicioMs,
} from '@/features/agenda';
import { addDays, startOfDay } from '@/shared/format/dias';

import { minutosHasta } from './textos';

export type Periodo = Pick<Agenda, 'clases' | 'sesiones' | 'eventos'>;

/** From the calendar, since a day may have 23 or 25 hours. */
export const rangosDe = (dia: Date) => ({
  hoy: { desde: startOfDay(dia), hasta: addDays(startOfDay(dia), 1) },
  mes: {
    desde: new Date(dia.getFullYear(), dia.getMonth(), 1),
    hasta: new Date(dia.getFullYear(), dia.getMonth() + 1, 1),
  },
});

/** An event that the office has yet to approve is not part of the day. */
export const sinEventosPendientes = (agenda: Agenda): Agenda => ({
  ...agenda,
  eventos: agenda.eventos.filter((evento) => !evento.pendiente),
});

export const horasVacaciones = ({ eventos }: Periodo) =>
  eventos.reduce(
    (horas, evento) => horas + (evento.conceptoSlug === 'vacaciones' ? horasEvento(evento) : 0),
    0,
  );

export type Siguiente =
  | { tipo: 'sesion'; sesion: SesionCurso; minutos: number }
  | { tipo: 'clase' | 'futura'; clase: Clase; minutos: number }
  | { tipo: 'libre' };

const porDar = (clase: Clase) => !['cancelada', 'finalizada'].includes(clase.estado) && !isNoShow(clase);

/** Of two at the same minute, the earlier in the list. */
const primero = <Uno extends { minutos: number }>(lista: Uno[]) =>
  lista.reduce<Uno | null>((mejor, uno) => (mejor && mejor.minutos <= uno.minutos ? mejor : uno), null);

/** What comes next. Null when there is nothing to say, or when it would take the month and that is not at hand. */
export function siguienteDe(hoy: Periodo, mes: Periodo | undefined, ahora: number): Siguiente | null {
  const hasta = (instante: string) => minutosHasta(instante, ahora);
  const deHoy = primero([
    ...hoy.clases
      .filter((clase) => porDar(clase) && hasta(clase.fecha_hora_fin) > 0)
      .map((clase) => ({ tipo: 'clase' as const, clase, minutos: hasta(clase.fecha_hora_inicio) })),
    ...hoy.sesiones
      .filter((sesion) => hasta(sesion.fin) > 0)
      .map((sesion) => ({ tipo: 'sesion' as const, sesion, minutos: hasta(sesion.inicio) })),
  ]);
  if (deHoy || !mes) return deHoy;
  const futura = primero(
    mes.clases
      .filter(porDar)
      .map((clase) => ({ tipo: 'futura' as const, clase, minutos: hasta(clase.fecha_hora_inicio) }))
      .filter(({ minutos }) => minutos > 0),
  );
  return futura ?? (hoy.sesiones.length + hoy.eventos.length === 0 ? { tipo: 'libre' } : null);
}

export type FilaDeHoy = { key: string; instante: number } & (
  | { tipo: 'clase'; clase: Clase }
  | { tipo: 'sesion'; sesion: SesionCurso }
  | { tipo: 'evento'; evento: EventoAgenda }
);

/** In the order of time; at one instant, classes before sessions before events. */
export const filasDeHoy = ({ clases, sesiones, eventos }: Periodo): FilaDeHoy[] =>
  [
    ...clases.map((clase) => ({
      tipo: 'clase' as const,
      key: `c${clase.id}`,
      instante: claseInicioMs(clase),
      clase,
    })),
    ...sesiones.map((sesion) => ({
      tipo: 'sesion' as const,
      key: `s${sesion.idSesion}`,
      instante: sesionInicioMs(sesion),
      sesion,
    })),
    ...eventos.map((evento) => ({
      tipo: 'evento' as const,
      key: `e${evento.claseId}`,
      instante: eventoInicioMs(evento),
      evento,
    })),
  ].sort((a, b) => a.instante - b.instante);
