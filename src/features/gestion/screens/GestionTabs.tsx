/*
 * Builds the office's tab bar from two tables: the hubs, which get a button when the user may open
 * their module, and the lists, which get none. Each list names its hub, and from that come both
 * the label and the route of the back area in its header. The user comes from the session store,
 * so the buttons follow when that user changes.
 */
import { Tabs } from 'expo-router';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';

import { useContactosSync } from '@/features/contactos';
import { UserAvatarChip } from '@/features/cuenta';
import { tabLayout } from '@/shared/navigation/tabLayout';
import { useTabBar } from '@/shared/navigation/useTabBar';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { fontSize } from '@/shared/ui/theme/tokens';

import { canModule, type Modulo } from '../rules/permisos';
import { HeaderBackArea } from '../components/tabs/HeaderBackArea';
import { IconoGestoria } from '../components/tabs/IconoGestoria';

type Dibujo = (look: { color: ColorValue; size: number }) => ReactNode;

/**
 * Each call makes a new component. Those in HUBS are made once, when the module loads, and so stay
 * the same between renders.
 */
const linea = (name: NombreIcono): Dibujo =>
  function IconoTab({ color, size }) {
    return <Icono name={name} color={color} size={size - 4} />;
  };
const gestoria: Dibujo = ({ color, size }) => <IconoGestoria color={color} size={size - 4} />;
/**
 * The cast changes only the type, not the value. The car is drawn at the full size, the other
 * icons 4 smaller.
 */
const coche: Dibujo = ({ color, size }) => <IconoCoche color={color as string} size={size} />;

/**
 * The keys are the names of the routes, while modulo is the permission asked for: the route rrhh
 * is opened by "personal". Using satisfies checks the entries and still keeps the exact keys, so a
 * wrong hub in LISTAS is a type error.
 */
const HUBS = {
  gestoria: { title: 'Gestoría', modulo: 'gestoria', icon: gestoria },
  autoescuela: { title: 'Autoescuela', modulo: 'autoescuela', icon: coche },
  formacion: { title: 'Formación', modulo: 'formacion', icon: linea('book-open') },
  rrhh: { title: 'RRHH', modulo: 'personal', icon: linea('users') },
} satisfies Record<string, { title: string; modulo: Modulo; icon: Dibujo }>;

/** Tabs without a button. Every route file of the folder must be named here or above, or it gets one. */
const LISTAS: { name: string; title: string; hub: keyof typeof HUBS }[] = [
  { name: 'profesores', title: 'Profesores', hub: 'autoescuela' },
  { name: 'flota', title: 'Vehículos', hub: 'autoescuela' },
  { name: 'asistencia', title: 'Asistencia', hub: 'autoescuela' },
  { name: 'cursos', title: 'Cursos', hub: 'formacion' },
  { name: 'inscripciones', title: 'Inscripciones', hub: 'formacion' },
  { name: 'contactos', title: 'Contactos', hub: 'formacion' },
  { name: 'personal', title: 'Personal', hub: 'rrhh' },
  { name: 'recibos', title: 'Recibos', hub: 'rrhh' },
  { name: 'nominas', title: 'Nóminas', hub: 'rrhh' },
  { name: 'pagos', title: 'Pagos', hub: 'rrhh' },
];

const tab = (title: string, tabBarIcon: Dibujo) => ({ title, tabBarIcon, tabBarAccessibilityLabel: title });

/** The office's tab bar. The flushers of the office's queues are mounted here. */
export function GestionTabs() {
  useContactosSync();
  const bar = useTabBar(KovriColors.blue);
  // Taking only user from the store spares a render when something else in it changes.
  const user = useAuthStore((state) => state.user);
  // An href of null takes the button away but leaves the route registered; undefined keeps the
  // default link. The hubs get null only without the permission, and "inicio" asks for none.
  return (
    <Tabs
      screenLayout={tabLayout}
      screenOptions={{
        ...bar,
        // "Autoescuela" needs the padding of its tab too, on a narrow phone.
        tabBarLabelStyle: { ...bar.tabBarLabelStyle, fontSize: 10, marginHorizontal: -5, maxWidth: 96 },
        headerTitleStyle: { fontSize: fontSize.headline, fontWeight: '600' },
        headerRight: () => <UserAvatarChip />,
      }}
    >
      <Tabs.Screen name="inicio" options={tab('Resumen', linea('home'))} />
      {Object.entries(HUBS).map(([name, { title, modulo, icon }]) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{ ...tab(title, icon), href: canModule(user, modulo) ? undefined : null }}
        />
      ))}
      {LISTAS.map(({ name, title, hub }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title,
            href: null,
            headerTitleAlign: 'center',
            // A larger title would run into the name of the hub beside it.
            headerTitleAllowFontScaling: false,
            // Here hub serves twice, as a key of HUBS and as the end of the route, so renaming a
            // hub's route means renaming its key.
            headerLeft: () => <HeaderBackArea label={HUBS[hub].title} route={`/(app)/(tabs)/${hub}`} />,
          }}
        />
      ))}
    </Tabs>
  );
}
