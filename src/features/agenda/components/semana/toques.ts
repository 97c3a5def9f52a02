import type { ItemAgenda } from '../../rules/itemsDelDia';
import type { Clase, EventoAgenda, SesionCurso } from '../../services/agenda';

/** What the grid reports of a single item, whether it stands alone or was chosen from a stack. */
export interface Toques {
  onOpenClase: (claseId: number) => void;
  onFirmarSesion: (sesion: SesionCurso) => void;
  onLongPressClase: (clase: Clase) => void;
  onLongPressSesion: (sesion: SesionCurso) => void;
  /** A tap on an event too. */
  onLongPressEvento: (evento: EventoAgenda) => void;
}

export function tocar(item: ItemAgenda, toques: Toques) {
  if (item.tipo === 'clase') toques.onOpenClase(item.clase.id);
  else if (item.tipo === 'sesion') toques.onFirmarSesion(item.sesion);
  else toques.onLongPressEvento(item.evento);
}

export function abrirMenu(item: ItemAgenda, toques: Toques) {
  if (item.tipo === 'clase') toques.onLongPressClase(item.clase);
  else if (item.tipo === 'sesion') toques.onLongPressSesion(item.sesion);
  else toques.onLongPressEvento(item.evento);
}
