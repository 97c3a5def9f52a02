/*
 * Covers the screen with the odometer photo and closes at a touch anywhere on it. The parent owns
 * visible, and useDeslizar turns it into the open flag for the layer and the progress used as
 * opacity.
 */
import { Animated, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { Capa } from '@/shared/ui/layers/Capa';
import { useDeslizar } from '@/shared/ui/layers/useDeslizar';
import { slate, space } from '@/shared/ui/theme/tokens';

interface VisorFotoKmProps {
  visible: boolean;
  uri: string;
  onClose: () => void;
}

/** The photo of the odometer over the whole screen. */
export function VisorFotoKm({ visible, uri, onClose }: VisorFotoKmProps) {
  // The layer follows open rather than visible, so that it can outlast the parent's change while
  // it fades. Back is handled only while visible is true, so a closing viewer does not call
  // onClose again that way.
  const { open, progress, onLayout } = useDeslizar(visible);
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Capa visible={open} onBack={visible ? onClose : undefined} label="Foto del cuentakilómetros">
      <Animated.View onLayout={onLayout} style={[styles.fondo, { opacity: progress }]}>
        <Pressable
          accessibilityRole="button"
          onPress={onClose}
          style={[styles.todo, { paddingTop: top, paddingBottom: bottom + space.xl }]}
        >
          <Imagen source={{ uri }} contentFit="contain" cachePolicy="none" style={styles.todo} />
          <Text tone="white" style={styles.pista}>
            Toca para cerrar
          </Text>
        </Pressable>
      </Animated.View>
    </Capa>
  );
}

/**
 * The photo and the button both take flex 1, so the photo gets the height that the hint below it
 * leaves free.
 */
const styles = StyleSheet.create({
  fondo: { flex: 1, backgroundColor: slate[900] },
  todo: { flex: 1 },
  pista: { paddingTop: space.l, textAlign: 'center' },
});
