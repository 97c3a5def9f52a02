import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BotonIcono } from '../basics/BotonIcono';
import { Text } from '../basics/Text';
import { Pantalla } from '../screen/Pantalla';
import { slate, space, tone, touchTarget } from '../theme/tokens';
import { Capa } from './Capa';
import { useDeslizar } from './useDeslizar';

interface HojaCompletaProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** The main action: always in sight, above the keyboard. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A sheet over the whole screen, for what is too much for a `Hoja` and is no place to navigate to. */
export function HojaCompleta({ visible, onClose, title, footer, children }: HojaCompletaProps) {
  const { open, slide, onLayout } = useDeslizar(visible);
  const { top } = useSafeAreaInsets();
  return (
    <Capa visible={open} onBack={visible ? onClose : undefined} label={title}>
      <Animated.View onLayout={onLayout} style={[styles.page, { paddingTop: top }, slide]}>
        <View style={styles.header}>
          <BotonIcono icon="x" label="Cerrar" onPress={onClose} />
          <Text variant="headline" accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <View style={styles.balance} />
        </View>
        <Pantalla footer={footer}>{children}</Pantalla>
      </Animated.View>
    </Capa>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: space.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
  },
  title: { flex: 1, textAlign: 'center' },
  // As wide as the button opposite, so that the title stands in the middle.
  balance: { width: touchTarget },
});
