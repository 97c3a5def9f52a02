import { Tabs } from 'expo-router';
import type { ColorValue } from 'react-native';

import { UserAvatarChip } from '@/features/cuenta';
import { useTabBar } from '@/shared/navigation/useTabBar';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { tone } from '@/shared/ui/theme/tokens';

const tab = (icon: NombreIcono | 'coche', label: string, title: string) => ({
  title,
  tabBarLabel: label,
  tabBarIcon: ({ color }: { color: ColorValue }) =>
    icon === 'coche' ? (
      <IconoCoche color={color as string} size={24} />
    ) : (
      <Icono name={icon} color={color} size={21} />
    ),
});

/** The instructor's tab bar. */
export default function ProfesorTabs() {
  const bar = useTabBar(tone.navy);
  return (
    <Tabs screenOptions={{ ...bar, headerRight: () => <UserAvatarChip /> }}>
      <Tabs.Screen name="resumen" options={tab('home', 'Resumen', 'Hoy')} />
      <Tabs.Screen name="agenda" options={tab('calendar', 'Agenda', 'Mi agenda')} />
      <Tabs.Screen name="alumnos" options={tab('users', 'Alumnos', 'Mis alumnos')} />
      <Tabs.Screen name="vehiculos" options={tab('coche', 'Vehículos', 'Mis vehículos')} />
      <Tabs.Screen name="bolsa" options={tab('briefcase', 'Bolsa', 'Bolsa')} />
    </Tabs>
  );
}
