import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { space } from '../theme/tokens';

/** The place of floating buttons over a screen's content; `x` slides them out to the right. */
export const EsquinaFlotante = ({ x, children }: { x: Animated.Value; children: ReactNode }) => (
  <View style={styles.esquina}>
    <Animated.View style={[styles.botones, { transform: [{ translateX: x }] }]}>{children}</Animated.View>
  </View>
);

const styles = StyleSheet.create({
  // Clipped, or on a tablet the buttons would slide over the pane beside them.
  esquina: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: space.l,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  botones: { gap: space.m, pointerEvents: 'box-none' },
});
