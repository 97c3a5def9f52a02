/*
 * Draws the bottom tabs of the finance area from one table of routes, titles and icons. Each tab's
 * content goes through tabLayout and is then wrapped in its own RepasoTrasError, and its header is
 * CabeceraFinance. The icon of the tab in front carries a short bar in the finance accent.
 */
import { Tabs } from 'expo-router';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { accentFor, colors } from '@/shared/edition/colors';
import { tabLayout } from '@/shared/navigation/tabLayout';
import { useTabBar } from '@/shared/navigation/useTabBar';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';

import { CabeceraFinance } from '../components/marco/CabeceraFinance';
import { RepasoTrasError } from '../components/marco/RepasoTrasError';

/**
 * The tabs appear in this order. `name` must match a route, and `title` serves as label, header
 * and spoken label.
 */
const PESTANAS: { name: string; title: string; icon: NombreIcono }[] = [
  { name: 'panel', title: 'Inicio', icon: 'home' },
  { name: 'ventas', title: 'Ventas', icon: 'trending-up' },
  { name: 'compras', title: 'Compras', icon: 'shopping-bag' },
  { name: 'terceros', title: 'Contactos', icon: 'users' },
  { name: 'mas', title: 'Más', icon: 'more-horizontal' },
];

export function FinanceTabs() {
  const bar = useTabBar(colors.primary);
  return (
    <Tabs
      screenLayout={(pestana) => <RepasoTrasError>{tabLayout(pestana)}</RepasoTrasError>}
      screenOptions={{
        ...bar,
        // On a tablet too: beside its label, the icon would carry the tab's mark off centre.
        tabBarLabelPosition: 'below-icon',
        // `options.title` is the one set on each Tabs.Screen below.
        header: ({ options }) => <CabeceraFinance titulo={options.title} />,
      }}
    >
      {PESTANAS.map(({ name, title, icon }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title,
            tabBarAccessibilityLabel: `Pestaña ${title}`,
            // `look` brings `focused`, `color` and `size` from the navigator.
            tabBarIcon: (look) => <IconoTab icon={icon} {...look} />,
          }}
        />
      ))}
    </Tabs>
  );
}

interface IconoTabProps {
  icon: NombreIcono;
  focused: boolean;
  color: ColorValue;
  size: number;
}

/**
 * The mark is positioned absolutely, so the icon does not shift when its tab gains or loses focus.
 * Both the mark and the box around the icon are 28 wide, which keeps them aligned.
 */
const IconoTab = ({ icon, focused, color, size }: IconoTabProps) => (
  <View style={styles.icono}>
    {focused ? <View style={styles.marca} /> : null}
    <Icono name={icon} size={size - 4} color={color} />
  </View>
);

const styles = StyleSheet.create({
  icono: { alignItems: 'center', width: 28 },
  marca: {
    position: 'absolute',
    top: -6,
    width: 28,
    height: 3,
    borderRadius: 2,
    backgroundColor: accentFor('finance'),
  },
});
