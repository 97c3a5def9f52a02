import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAuthStore } from '@/shared/session/useAuthStore';
import { tone } from '@/shared/ui/theme/tokens';

import { UserAvatarChip } from './UserAvatarChip';

/** The account on a screen without a header, so that nobody is caught there. Empty for whoever has no session. */
export function BarraCuenta() {
  const { top } = useSafeAreaInsets();
  const conSesion = useAuthStore((state) => state.user !== null);
  return <View style={[styles.bar, { paddingTop: top }]}>{conSesion ? <UserAvatarChip /> : null}</View>;
}

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', justifyContent: 'center', minHeight: 56, backgroundColor: tone.white },
});
