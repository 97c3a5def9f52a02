import { Tabs } from 'expo-router';
import type { ColorValue } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { UserAvatarChip } from '@/features/cuenta';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { slate } from '@/shared/ui/theme/tokens';

import { AZUL_AULA } from '../colores';

const tab = (icon: NombreIcono, label: string, title: string, spoken: string) => ({
  title,
  tabBarLabel: label,
  tabBarAccessibilityLabel: spoken,
  tabBarIcon: ({ color, size }: { color: ColorValue; size: number }) => (
    <Icono name={icon} color={color} size={size - 4} />
  ),
});

export function AlumnoTabsLayout() {
  const { bottom } = useSafeAreaInsets();
  return (
    <Tabs
      screenOptions={{
        tabBarActiveTintColor: AZUL_AULA,
        tabBarInactiveTintColor: slate[400],
        tabBarStyle: { height: 58 + bottom, paddingBottom: bottom || 10 },
        // The bar has one height; an iPhone shows the name of a held tab in the reader's own size.
        tabBarAllowFontScaling: false,
        tabBarIconStyle: { height: 24 },
        tabBarLabelStyle: { fontSize: 11, lineHeight: 14 },
        headerTintColor: AZUL_AULA,
        headerTitleStyle: { fontWeight: '700' },
        headerShadowVisible: false,
        headerRight: () => <UserAvatarChip />,
      }}
    >
      <Tabs.Screen name="aprende" options={tab('book-open', 'Aprende', 'Aprende', 'Tab Aprende')} />
      <Tabs.Screen name="practicar" options={tab('edit-3', 'Practicar', 'Practicar', 'Tab Practicar')} />
      <Tabs.Screen name="perfil" options={tab('award', 'Pumo', 'Mi progreso', 'Tab Pumo: tu progreso')} />
    </Tabs>
  );
}
