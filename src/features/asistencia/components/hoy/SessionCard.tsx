/*
 * Draws one session of the day as a pressable card: its times, its course and how far its roll has
 * come. The roll's state picks label, colour and icon from one table, and the caller decides which
 * card is marked as next. A press hands the whole session back, so one handler can serve a list of
 * cards.
 */
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import type { SesionHoy } from '../../services/sesiones';

/**
 * Keyed by the values of estado_lista, so a new state needs an entry here before a card can show
 * it. The colours must stay six-digit hex, because the badge appends an alpha pair: '#22c55e'
 * becomes '#22c55e20', about 13% opaque.
 */
const LISTAS = {
  pendiente: { label: 'Pendiente', color: '#94a3b8', icon: 'circle' },
  parcial: { label: 'Parcial', color: '#f59e0b', icon: 'clock' },
  completa: { label: 'Completa', color: '#22c55e', icon: 'check-circle' },
} as const;

interface SessionCardProps {
  sesion: SesionHoy;
  isNext: boolean;
  onPress: (sesion: SesionHoy) => void;
}

export function SessionCard({ sesion, isNext, onPress }: SessionCardProps) {
  // A state without an entry would make this destructuring throw and the card fail to render.
  const { label, color, icon } = LISTAS[sesion.estado_lista];
  return (
    <CardPulsable onPress={() => onPress(sesion)} style={[styles.card, isNext && styles.proxima]}>
      <View style={styles.linea}>
        <Text variant="headline" figures>{`${sesion.hora_inicio} - ${sesion.hora_fin}`}</Text>
        <Text variant="caption" tone="muted" style={styles.resto}>
          {sesion.horas === null ? '' : `${sesion.horas}h`}
        </Text>
        {isNext ? (
          <Insignia color={tone.white} background={tone.navy}>
            Proxima
          </Insignia>
        ) : null}
      </View>
      <View>
        <Text strong numberOfLines={1}>
          {sesion.curso_nombre}
        </Text>
        <Text variant="caption" tone="muted">
          {sesion.tipo_curso}
        </Text>
        {sesion.tema ? (
          <Text variant="caption" tone="muted" numberOfLines={1} style={styles.tema}>
            {sesion.tema}
          </Text>
        ) : null}
      </View>
      <View style={styles.linea}>
        <Icono name="users" size={16} color={slate[500]} />
        <Text variant="caption" tone="muted" figures style={styles.resto}>
          {`${sesion.asistencia_registrada}/${sesion.total_inscritos} alumnos`}
        </Text>
        <Insignia icon={icon} color={color} background={`${color}20`}>
          {label}
        </Insignia>
      </View>
    </CardPulsable>
  );
}

/**
 * Order matters where the card lists its styles: proxima comes after card and overrides its border
 * width and colour. resto takes the spare width and so pushes the badge after it to the right
 * edge; that is why the hours text is rendered even when it is empty.
 */
const styles = StyleSheet.create({
  card: { gap: space.s, borderWidth: 1, borderColor: slate[200] },
  proxima: { borderWidth: 2, borderColor: tone.navy },
  linea: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  resto: { flexGrow: 1 },
  tema: { fontStyle: 'italic' },
});
