/*
 * Shows an explanation in a tinted box, which Android's screen reader announces on a change
 * without cutting off what it is saying.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

/** Why the right answer is right. */
export const Explicacion = ({ texto }: { texto: string }) => (
  <View style={styles.box} accessibilityLiveRegion="polite">
    <Icono name="book-open" size={18} color={tone.navy} />
    <Text style={styles.text}>{texto}</Text>
  </View>
);

/**
 * The text takes the width left beside the icon and wraps there.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: tone.navySoft,
  },
  text: { flex: 1 },
});
