import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

/** Stands in the gap between two parts of the form, so that no field moves under a finger when it comes and goes. */
export const Comprobando = ({ visible }: { visible: boolean }) => (
  <View style={styles.linea} accessibilityLiveRegion="polite">
    {visible ? (
      <>
        <ActivityIndicator size="small" color={slate[500]} />
        <Text variant="caption" tone="muted">
          {' Comprobando si ya existe…'}
        </Text>
      </>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  linea: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: space.xl,
    marginTop: -space.xl,
    marginBottom: -space.l,
  },
});
