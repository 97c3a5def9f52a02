/*
 * Picks the colours of a block in the grid from the kind of item and, for a class, from its
 * situation at `ahora`. The conditions overlap, so the first that holds decides.
 */
import type { Clase } from '../services/agenda';
import { situacionClase } from './clase';
import { eventoVisual } from './evento';
import type { ItemAgenda } from './itemsDelDia';

const colores = (bg: string, border: string, text: string) => ({ bg, border, text });

export function coloresClase(clase: Clase, ahora: number) {
  const { firmada, firmaRetirada, noShow, enCurso } = situacionClase(clase, ahora);
  // Before the signature, so that a class both signed and cancelled gets the red edge.
  if (clase.estado === 'cancelada') return colores('#f1f5f9', '#dc2626', '#991b1b');
  if (firmada) return colores('#dcfce7', '#16a34a', '#14532d');
  if (firmaRetirada) return colores('#ffe4e6', '#e11d48', '#9f1239');
  // Before `enCurso`: a confirmed class at 10:30 with a no-show is amber, not blue.
  if (noShow || clase.estado === 'planificada') return colores('#fef3c7', '#f59e0b', '#78350f');
  if (enCurso) return colores('#dbeafe', '#1d4ed8', '#1e3a8a');
  if (clase.estado === 'confirmada') return colores('#dbeafe', '#3b82f6', '#1e3a8a');
  return colores('#f1f5f9', clase.estado === 'finalizada' ? '#94a3b8' : '#cbd5e1', '#334155');
}

/** The background, the left edge and the text of a block of the grid. */
export function coloresBloque(item: ItemAgenda, ahora: number) {
  // `||` makes an empty colour fall back too, as null does.
  if (item.tipo === 'sesion') return colores('#f5f3ff', item.sesion.cursoColor || '#8b5cf6', '#3b0764');
  if (item.tipo === 'evento')
    return colores('#f8fafc', eventoVisual(item.evento.conceptoSlug).color, '#334155');
  return item.clase.liberada ? colores('#f1f5f9', '#dc2626', '#64748b') : coloresClase(item.clase, ahora);
}
