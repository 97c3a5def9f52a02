/*
 * Draws shortcuts as tiles side by side in one card. `Accesos` gives the card and the row, and
 * each `Acceso` brings its icon, its text, a divider at its left and, where there is one, a count
 * in a badge. The spoken label carries the count as it was given, while the badge shows what
 * `hasta99` makes of it. A count of 0 is treated like none.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { accentFor, colors } from '@/shared/edition/colors';
import { hasta99 } from '@/shared/format/numero';
import { Card } from '@/shared/ui/basics/Card';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import { IconoCirculo } from './IconoCirculo';

interface AccesoProps {
  icono: NombreIcono;
  texto: string;
  detalle?: string | null;
  /** How many things wait behind it. */
  contador?: number | null;
  /**
   * False blocks the tap and fades the content to half its opacity, but the badge and the texts
   * stay.
   */
  disponible?: boolean;
  /** Why it is not available. */
  motivo?: string | null;
  onPress: () => void;
}

/** A shortcut. It stands with its sisters in `Accesos`. */
export function Acceso({ icono, texto, detalle, contador, disponible = true, motivo, onPress }: AccesoProps) {
  // The reason replaces the detail only on a tile that is not available. If such a tile has no
  // reason, its detail is shown as usual. The same line also serves as the spoken hint.
  const linea = (!disponible && motivo) || detalle;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={contador ? `${texto}, ${contador}` : texto}
      accessibilityHint={linea ?? undefined}
      disabled={!disponible}
      onPress={onPress}
      style={({ pressed }) => [styles.acceso, pressed && styles.pulsado]}
    >
      <View style={[styles.contenido, !disponible && styles.apagado]}>
        <View style={styles.signo}>
          <IconoCirculo icono={icono} color={colors.primary} fondo={accentFor('finance')} size={40} />
          {contador ? (
            <View style={styles.contador}>
              <Text strong figures tone="white" allowFontScaling={false} style={styles.cifra}>
                {hasta99(contador)}
              </Text>
            </View>
          ) : null}
        </View>
        <Text variant="caption" strong style={styles.centrado}>
          {texto}
        </Text>
        {linea ? (
          <Text variant="caption" tone="muted" style={[styles.centrado, styles.linea]}>
            {linea}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
}

/**
 * Each `Acceso` has a flex of 1, so the tiles share the width equally, however many there are.
 */
export const Accesos = ({ children }: { children: ReactNode }) => (
  <Card padding="none">
    <View style={styles.fila}>{children}</View>
  </Card>
);

/**
 * The badge begins 26 into a circle that is 40 wide and measures at least 22, so it reaches 48,
 * which is 8 past the edge. Its height is 18 of line plus 2 of border above and below, 22 in all,
 * and the radius of 11 makes its ends round. The text does not scale with the system font, which
 * keeps these numbers true.
 */
const styles = StyleSheet.create({
  // The card hides the line before the first one.
  fila: { flexDirection: 'row', marginLeft: -1 },
  acceso: { flex: 1, borderLeftWidth: 1, borderLeftColor: slate[100] },
  pulsado: { backgroundColor: slate[100] },
  contenido: { alignItems: 'center', paddingVertical: space.m, paddingHorizontal: space.xs },
  apagado: { opacity: 0.5 },
  signo: { marginBottom: space.s },
  contador: {
    position: 'absolute',
    top: -space.xs,
    left: 26,
    alignItems: 'center',
    minWidth: 22,
    paddingHorizontal: space.xs,
    borderWidth: 2,
    borderColor: tone.white,
    borderRadius: 11,
    backgroundColor: signal.bad,
  },
  cifra: { fontSize: 11, lineHeight: 18 },
  centrado: { textAlign: 'center' },
  linea: { fontSize: 12, lineHeight: 16 },
});
