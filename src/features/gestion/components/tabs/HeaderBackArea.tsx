import { type Href, useRouter } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';

import { useTeclaAtras } from '@/shared/navigation/useTeclaAtras';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space, touchTarget } from '@/shared/ui/theme/tokens';

/** Leads from a list to the hub of its area. Both are tabs, so nothing is stacked. */
export function HeaderBackArea({ label, route }: { label: string; route: Href }) {
  const router = useRouter();
  const volver = () => router.navigate(route);
  // Android's back key goes where the header says: the tab bar alone would lead it to the first tab.
  useTeclaAtras(volver);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Volver a ${label}`}
      hitSlop={10}
      onPress={volver}
      style={({ pressed }) => [styles.control, pressed && styles.pressed]}
    >
      <Icono name="chevron-left" size={22} color={KovriColors.blue} />
      <Text variant="caption" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', minHeight: touchTarget, paddingLeft: space.xs },
  pressed: { opacity: 0.6 },
  label: { color: KovriColors.blue },
});
