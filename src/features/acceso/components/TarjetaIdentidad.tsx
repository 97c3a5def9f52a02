/*
 * Shows one identity as a pressable row: a picture, its label and up to two smaller lines. The
 * brand decides the picture, a profile logo for "tesk" and the label's initial otherwise. It holds
 * no state, so the parent tracks which card was chosen.
 */
import { Image, StyleSheet, View } from 'react-native';

import { nombreAlcance } from '@/shared/edition/identities';
import { logoPerfilDe } from '@/shared/edition/logos';
import { BRAND } from '@/shared/edition/running';
import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { Identidad } from '../services/identidades';

interface TarjetaIdentidadProps {
  /**
   * label is needed for the title and the initial; an empty descripcion leaves no gap, as its line
   * is not rendered.
   */
  identidad: Identidad;
  /** It was chosen, and the platform has yet to answer. */
  esperando: boolean;
  /**
   * Takes no argument, so the parent binds the identity for each card.
   */
  onPress: () => void;
}

export function TarjetaIdentidad({ identidad, esperando, onPress }: TarjetaIdentidadProps) {
  const { tipo, label, descripcion } = identidad;
  // Worked out from the whole identity, and its line is left out when the result is empty.
  const alcance = nombreAlcance(identidad);
  return (
    <Fila loading={esperando} style={styles.card} onPress={onPress}>
      {BRAND === 'tesk' ? (
        <Image source={logoPerfilDe(tipo)} resizeMode="contain" style={styles.logo} />
      ) : (
        <View style={styles.initial} aria-hidden>
          <Text variant="headline" tone="muted">
            {label.charAt(0).toUpperCase()}
          </Text>
        </View>
      )}
      <View style={styles.texts}>
        <Text strong>{label}</Text>
        {descripcion ? (
          <Text variant="caption" tone="muted">
            {descripcion}
          </Text>
        ) : null}
        {alcance ? (
          <Text variant="caption" tone="muted">
            {alcance}
          </Text>
        ) : null}
      </View>
    </Fila>
  );
}

/**
 * A radius of 22 is half of 44, which makes the initial's box a circle. The texts take the
 * remaining width, so long ones wrap inside the row.
 */
const styles = StyleSheet.create({
  card: { gap: space.l, minHeight: 76, paddingHorizontal: space.l, paddingVertical: space.m },
  logo: { width: 64, height: 36 },
  initial: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: slate[200],
  },
  texts: { flex: 1 },
});
