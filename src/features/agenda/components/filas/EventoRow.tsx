import { StyleSheet } from 'react-native';

import { horaEscrita } from '@/shared/format/horas';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';

import { eventoVisual } from '../../rules/evento';
import type { EventoAgenda } from '../../services/agenda';
import { FilaAgenda } from './FilaAgenda';

const PENDIENTE = { children: 'Pendiente de aprobación', color: '#b45309', background: '#fffbeb' };
const PROGRAMADO = { children: 'Programado', color: '#64748b', background: '#f1f5f9' };

interface EventoRowProps {
  evento: EventoAgenda;
  hint?: string;
  /** A tap or a long press. */
  onPress?: () => void;
}

export function EventoRow({ evento, hint, onPress }: EventoRowProps) {
  const { icon, color } = eventoVisual(evento.conceptoSlug);
  return (
    <FilaAgenda
      inicio={horaEscrita(evento.inicio)}
      fin={horaEscrita(evento.fin)}
      color={color}
      icono={<Icono name={`mci:${icon}` as const} size={18} color={color} />}
      titulo={evento.etiqueta}
      style={evento.pendiente && styles.pending}
      hint={hint}
      onPress={onPress}
      onLongPress={onPress}
    >
      <Insignia {...(evento.pendiente ? PENDIENTE : PROGRAMADO)} />
    </FilaAgenda>
  );
}

const styles = StyleSheet.create({
  pending: { borderStyle: 'dashed', borderColor: '#fcd34d', backgroundColor: '#fffbeb' },
});
