/*
 * Draws a spinner beside a short text, in a polite live region so that on Android the screen
 * reader announces it without cutting off what it is saying.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { accent, space, touchTarget } from '@/shared/ui/theme/tokens';

/** Says below a pad that its signature is on its way. */
export const Enviando = ({ children }: { children: string }) => (
  <View style={styles.line} accessibilityLiveRegion="polite">
    <ActivityIndicator color={accent} />
    <Text tone="muted">{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    minHeight: touchTarget,
  },
});
