/*
 * Lays out the tabs of the student area, with the shared bar options made for the area's colour
 * and an account chip at the right of the header.
 */
import { Tabs } from 'expo-router';
import type { ColorValue } from 'react-native';

import { UserAvatarChip } from '@/features/cuenta';
import { useTabBar } from '@/shared/navigation/useTabBar';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';

import { AZUL_AULA } from '../colores';

/**
 * Keeps three texts apart: the label in the bar, the header title and what a screen reader says.
 * The third tab is "Pumo" in the bar but "Mi progreso" in the header.
 */
const tab = (icon: NombreIcono, label: string, title: string, spoken: string) => ({
  title,
  tabBarLabel: label,
  tabBarAccessibilityLabel: spoken,
  // Drawn 4 points smaller than the navigator asks: 24 becomes 20.
  tabBarIcon: ({ color, size }: { color: ColorValue; size: number }) => (
    <Icono name={icon} color={color} size={size - 4} />
  ),
});

export function AlumnoTabsLayout() {
  const tabBar = useTabBar(AZUL_AULA);
  return (
    <Tabs screenOptions={{ ...tabBar, headerRight: () => <UserAvatarChip /> }}>
      <Tabs.Screen name="aprende" options={tab('book-open', 'Aprende', 'Aprende', 'Tab Aprende')} />
      <Tabs.Screen name="practicar" options={tab('edit-3', 'Practicar', 'Practicar', 'Tab Practicar')} />
      <Tabs.Screen name="perfil" options={tab('award', 'Pumo', 'Mi progreso', 'Tab Pumo: tu progreso')} />
    </Tabs>
  );
}
