import type { Clase, EventoAgenda, SesionCurso } from '../services/agenda';
import { claseInicioMs } from './clase';
import { eventoInicioMs } from './evento';
import { sesionInicioMs } from './sesion';

export type ItemAgenda =
  | { tipo: 'clase'; clase: Clase }
  | { tipo: 'sesion'; sesion: SesionCurso }
  | { tipo: 'evento'; evento: EventoAgenda };

/** All that a day holds, by its start in ms. At the same time classes come first, then sessions, then events. */
export const itemsDelDia = (clases: Clase[], sesiones: SesionCurso[], eventos: EventoAgenda[]) =>
  [
    ...clases.map((clase) => ({
      tipo: 'clase' as const,
      clase,
      key: String(clase.id),
      ms: claseInicioMs(clase),
    })),
    ...sesiones.map((sesion) => ({
      tipo: 'sesion' as const,
      sesion,
      key: `s${sesion.idSesion}`,
      ms: sesionInicioMs(sesion),
    })),
    ...eventos.map((evento) => ({
      tipo: 'evento' as const,
      evento,
      key: `e${evento.claseId}`,
      ms: eventoInicioMs(evento),
    })),
  ].sort((a, b) => a.ms - b.ms);
