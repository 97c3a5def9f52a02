/*
 * Maps the state of a class to a coloured label. The flags for signature, withdrawn signature and
 * no-show are tried first, and the plain state is looked up in a table when none of them applies.
 */
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';

interface Aspecto {
  label: string;
  background: string;
  color: string;
  icon?: NombreIcono;
  /**
   * 13 when left out.
   */
  iconSize?: number;
}

const IMPARTIDA: Aspecto = {
  label: 'Impartida',
  background: '#16a34a',
  color: '#ffffff',
  icon: 'material:done-all',
};
const ANULADA: Aspecto = { label: 'Anulada', background: '#ffe4e6', color: '#9f1239', icon: 'material:undo' };
const NO_PRESENTADO: Aspecto = {
  label: 'No presentado',
  background: '#f59e0b',
  color: '#ffffff',
  icon: 'material:person-off',
};

const ESTADOS = new Map<string, Aspecto>([
  [
    'en_curso',
    {
      label: 'En curso',
      background: '#1d4ed8',
      color: '#ffffff',
      icon: 'material:fiber-manual-record',
      iconSize: 10,
    },
  ],
  ['planificada', { label: 'Planificada', background: '#fef3c7', color: '#92400e' }],
  ['confirmada', { label: 'Confirmada', background: '#dbeafe', color: '#1d4ed8' }],
  ['finalizada', { label: 'Finalizada', background: '#f1f5f9', color: '#475569' }],
  ['cancelada', { label: 'Cancelada', background: '#fee2e2', color: '#991b1b' }],
  ['pendiente', { label: 'Pendiente', background: '#fef3c7', color: '#92400e' }],
  ['realizada', { label: 'Realizada', background: '#dbeafe', color: '#1e40af' }],
]);

interface EstadoBadgeProps {
  estado: string;
  firmada?: boolean;
  noShow?: boolean;
  firmaRetirada?: boolean;
}

/**
 * The order is the rule: a class that is signed and also marked as a no-show reads "Impartida". A
 * state that the table lacks is shown as it came, in grey, instead of failing.
 */
function aspectoDe({ estado, firmada, noShow, firmaRetirada }: EstadoBadgeProps): Aspecto {
  if (firmada) return IMPARTIDA;
  if (firmaRetirada) return ANULADA;
  if (noShow) return NO_PRESENTADO;
  return ESTADOS.get(estado) ?? { label: estado, background: '#e5e7eb', color: '#374151' };
}

/** The state of a class in a word: `<EstadoBadge {...situacionClase(clase, ahora)} />`. */
export function EstadoBadge(props: EstadoBadgeProps) {
  // The default icon size stands before the spread, so an entry's own size wins, as the 10 of "En
  // curso" does. With an empty label no badge is drawn.
  const { label, ...aspecto } = aspectoDe(props);
  return label ? (
    <Insignia iconSize={13} {...aspecto}>
      {label}
    </Insignia>
  ) : null;
}
