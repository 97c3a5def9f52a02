/*
 * Draws a pressable row with a title, an optional second line and a check mark when it is the one
 * in use. It holds no state: the caller says which row is in use and what a press does, also for
 * that row.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useAccent } from '@/shared/ui/theme/Accent';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

interface FilaContextoProps {
  titulo: string;
  /**
   * Undefined and an empty text both leave the second line out.
   */
  sub?: string;
  /**
   * Spoken in place of the title and the second line; without it only the title is spoken.
   */
  label?: string;
  hint: string;
  enUso: boolean;
  onPress: () => void;
}

/** A company or a centre to work in. */
export const FilaContexto = ({ titulo, sub, label = titulo, hint, enUso, onPress }: FilaContextoProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityHint={hint}
    aria-selected={enUso}
    onPress={onPress}
    style={({ pressed }) => [styles.fila, pressed && styles.pulsada, enUso && styles.enUso]}
  >
    <View style={styles.textos}>
      <Text strong tone={enUso ? 'accent' : 'ink'}>
        {titulo}
      </Text>
      {sub ? (
        <Text variant="caption" tone="muted">
          {sub}
        </Text>
      ) : null}
    </View>
    {enUso ? <Marca /> : null}
  </Pressable>
);

/**
 * A component of its own, so that the accent hook runs just for a row that shows the mark.
 */
const Marca = () => <Icono name="check" color={useAccent()} />;

/**
 * `enUso` comes last in the row's style list, so its background also wins while the row is
 * pressed.
 */
const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
  },
  pulsada: { backgroundColor: slate[100] },
  enUso: { backgroundColor: KovriColors.bgSoftBlue },
  textos: { flex: 1, marginRight: space.m },
});
