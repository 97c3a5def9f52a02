import { StyleSheet, View } from 'react-native';

import { Cargando } from '@/shared/ui/states/Cargando';
import { dimmed, radius, space, tone } from '@/shared/ui/theme/tokens';

/** Takes every touch of a screen that is at work. It is no `Modal`: the way back stays open, and so can a picker. */
export const Velo = ({ texto }: { texto: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.velo]} onStartShouldSetResponder={() => true}>
    <View style={styles.tarjeta}>
      <Cargando text={texto} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  velo: { alignItems: 'center', justifyContent: 'center', padding: space.l, backgroundColor: dimmed },
  tarjeta: { borderRadius: radius.l, backgroundColor: tone.white },
});
