/*
 * Draws a wide button with a small caption over a topic name and an icon at the end. It keeps no
 * state and decides nothing: the caller supplies the texts, the icon and what a press does.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { AZUL_AULA } from '@/features/aula/base';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

interface BotonSeguirProps {
  /** Shown in capitals above the topic. */
  leyenda: string;
  tema: string;
  icon: NombreIcono;
  /**
   * Read by a screen reader for the whole button, in place of the texts inside it. CursoCard
   * therefore puts both the caption and the topic's name in it.
   */
  label: string;
  onPress: () => void;
}

/** The one thing to do now: the next topic. */
export function BotonSeguir({ leyenda, tema, icon, label, onPress }: BotonSeguirProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <Text variant="caption" strong style={styles.caption}>
          {leyenda}
        </Text>
        <Text variant="headline" tone="white" numberOfLines={2}>
          {tema}
        </Text>
      </View>
      <Icono name={icon} size={28} color={tone.white} />
    </Pressable>
  );
}

/**
 * flex: 1 on the texts makes a long topic wrap in the room the icon leaves, instead of pushing the
 * icon out.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 72,
    paddingVertical: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: AZUL_AULA,
  },
  pressed: { opacity: 0.85 },
  texts: { flex: 1, gap: 2 },
  caption: { color: '#cbdcf0', letterSpacing: 0.6, textTransform: 'uppercase' },
});
