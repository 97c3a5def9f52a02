import { Animated, StyleSheet, View } from 'react-native';

import { BotonFlotante } from '@/shared/ui/basics/BotonFlotante';
import { space } from '@/shared/ui/theme/tokens';

/** Floats over the day's list; `x` slides it out to the right. */
export const BotonAgendar = ({ x, onPress }: { x: Animated.Value; onPress: () => void }) => (
  <View style={styles.esquina}>
    <Animated.View style={{ transform: [{ translateX: x }] }}>
      <BotonFlotante label="Agendar clase o solicitar" onPress={onPress} />
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  // Clipped, or on a tablet the button would slide over the detail pane.
  esquina: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: space.l,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
});
