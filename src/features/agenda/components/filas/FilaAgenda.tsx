import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text, type Words } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

interface FilaAgendaProps {
  inicio: string;
  fin: string;
  /** Below the two times. */
  marca?: ReactNode;
  /** Of the bar beside the times. */
  color: string;
  icono?: ReactNode;
  titulo: string;
  /** How many lines the title may take. */
  lineas?: number;
  tachado?: boolean;
  /** Badges and details, which wrap below the title. */
  children: ReactNode;
  /** At the right end. They lie beside what can be pressed, not in it. */
  botones?: ReactNode;
  style?: StyleProp<ViewStyle>;
  hint?: string;
  onPress?: () => void;
  onLongPress?: () => void;
}

/** The tint of whatever has been signed. */
export const FILA_FIRMADA = { backgroundColor: '#f0fdf4', borderColor: '#bbf7d0' };

/** What the rows of classes, course sessions and work events share, so that a day reads as one list. */
export function FilaAgenda(props: FilaAgendaProps) {
  const { inicio, fin, marca, color, icono, titulo, lineas = 1, tachado, children, botones, style } = props;
  const { hint, onPress, onLongPress } = props;
  const contenido = (
    <>
      <View style={styles.times}>
        <Text strong figures>
          {inicio}
        </Text>
        <Text variant="caption" tone="muted" figures>
          {fin}
        </Text>
        {marca}
      </View>
      <View style={[styles.bar, { backgroundColor: color }]} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          {icono}
          <Text
            strong
            numberOfLines={lineas}
            tone={tachado ? 'muted' : 'ink'}
            style={[styles.title, tachado && styles.struck]}
          >
            {titulo}
          </Text>
        </View>
        <View style={styles.details}>{children}</View>
      </View>
    </>
  );
  return (
    <View style={[styles.row, style]}>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          accessibilityHint={hint}
          delayLongPress={350}
          onPress={onPress}
          onLongPress={onLongPress}
          style={({ pressed }) => [styles.main, pressed && styles.pressed]}
        >
          {contenido}
        </Pressable>
      ) : (
        <View style={styles.main}>{contenido}</View>
      )}
      {botones}
    </View>
  );
}

/** "· 4821 KLM", after a row's badge. Its dot lies in the gap before it, so at the start of a line it is cut off. */
export const DetalleFila = ({ children }: { children: Words }) => (
  <View style={styles.detail}>
    <Text variant="caption" tone="muted" style={styles.dot}>
      {'· '}
    </Text>
    <Text variant="caption" tone="muted" style={styles.title}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  main: {
    flex: 1,
    flexDirection: 'row',
    gap: space.s,
    paddingVertical: space.m,
    paddingLeft: space.s,
    paddingRight: space.xs,
  },
  pressed: { opacity: 0.6 },
  times: { alignItems: 'center', minWidth: 48 },
  bar: { width: 4, borderRadius: 2 },
  texts: { flex: 1, gap: space.xs, paddingLeft: 2 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    rowGap: space.xs,
    columnGap: space.m,
    overflow: 'hidden',
  },
  detail: { flexShrink: 1, flexDirection: 'row' },
  dot: { position: 'absolute', left: -space.s },
});
