import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { space, tone } from '@/shared/ui/theme/tokens';

/** Stands below a camera: what it has to say, and its controls. */
export function BandaCamara({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.banda, { paddingBottom: bottom + space.l }]}>{children}</View>;
}

const styles = StyleSheet.create({
  banda: { alignItems: 'center', gap: space.m, paddingTop: space.l, backgroundColor: tone.white },
});
