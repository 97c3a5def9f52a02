import type { ItemAgenda } from '../../rules/itemsDelDia';
import type { Clase, EventoAgenda, SesionCurso } from '../../services/agenda';

/** What the grid reports of a single item, whether it stands alone or was chosen from a stack. */
export interface Toques {
  onOpenClase: (claseId: number) => void;
  /** Only for one that can be signed now; a tap on any other counts as a long press. */
  onFirmarSesion: (sesion: SesionCurso) => void;
  onLongPressClase: (clase: Clase) => void;
  onLongPressSesion: (sesion: SesionCurso) => void;
  /** A tap on an event too. */
  onLongPressEvento: (evento: EventoAgenda) => void;
}

export function tocar(item: ItemAgenda, toques: Toques) {
  if (item.tipo === 'clase') toques.onOpenClase(item.clase.id);
  else if (item.tipo === 'sesion' && item.sesion.firmable) toques.onFirmarSesion(item.sesion);
  else abrirMenu(item, toques);
}

export function abrirMenu(item: ItemAgenda, toques: Toques) {
  if (item.tipo === 'clase') toques.onLongPressClase(item.clase);
  else if (item.tipo === 'sesion') toques.onLongPressSesion(item.sesion);
  else toques.onLongPressEvento(item.evento);
}
