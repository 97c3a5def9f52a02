/*
 * Picks one colour for a class: its marks come first, and `estado` decides only when none of them
 * is set.
 */
import type { Clase } from '../services/agenda';
import type { SituacionClase } from './clase';

const POR_ESTADO = new Map([
  ['confirmada', '#3b82f6'],
  ['planificada', '#f59e0b'],
  ['cancelada', '#dc2626'],
  ['finalizada', '#94a3b8'],
]);

type Marcas = Pick<SituacionClase, 'firmada' | 'firmaRetirada' | 'noShow' | 'enCurso'>;

/** The colour that sums a class up at a glance. */
export function barColor(
  { estado }: Pick<Clase, 'estado'>,
  { firmada, firmaRetirada, noShow, enCurso }: Marcas,
) {
  // Order matters: a signed class that is still under way is green, not blue.
  if (firmada) return '#16a34a';
  if (firmaRetirada) return '#e11d48';
  if (noShow) return '#f59e0b';
  if (enCurso) return '#1d4ed8';
  return POR_ESTADO.get(estado) ?? '#cbd5e1';
}
