/*
 * Builds the instructor's tabs and marks those where something waits: a dot on students and
 * vehicles, a number on Bolsa. The marks come from hooks of the other features, and `tab` turns an
 * icon, its texts and an optional dot into the options of one tab. While a vehicle has a notice
 * that cannot be closed, pressing the vehicles tab goes to that vehicle instead of just switching
 * tabs.
 */
import { Tabs, useRouter } from 'expo-router';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { useAlumnosNuevos, useSolicitudesPendientes } from '@/features/agenda';
import { BOLSA_COLOR, useBolsaEstado } from '@/features/bolsa';
import { UserAvatarChip } from '@/features/cuenta';
import { tieneAvisoFijo, useAvisosVehiculos } from '@/features/vehiculos';
import { hasta99 } from '@/shared/format/numero';
import { contar } from '@/shared/format/texto';
import { tabLayout } from '@/shared/navigation/tabLayout';
import { useTabBar } from '@/shared/navigation/useTabBar';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { signal, tone } from '@/shared/ui/theme/tokens';

/**
 * Colour and words go together, so that a dot is never given to `tab` without the text a screen
 * reader needs.
 */
const ALUMNOS_NUEVOS = { color: '#2563eb', label: 'Tienes alumnos nuevos' };
const AVISO_FIJO = { color: signal.bad, label: 'Hay un aviso de ITV o seguro' };

/**
 * `punto` accepts `false`, so a caller can write a condition, `&&` and the dot.
 */
const tab = (
  icon: NombreIcono | 'coche',
  label: string,
  title: string,
  punto?: false | typeof ALUMNOS_NUEVOS,
) => ({
  title,
  tabBarLabel: label,
  // A screen reader takes a tab as one thing: the dot is said with its name.
  tabBarAccessibilityLabel: punto ? `${label}, ${punto.label}` : label,
  tabBarIcon: ({ color }: { color: ColorValue }) => (
    <View>
      {icon === 'coche' ? (
        <IconoCoche color={color as string} size={24} />
      ) : (
        <Icono name={icon} color={color} size={21} />
      )}
      {punto ? <View style={[styles.punto, { backgroundColor: punto.color }]} /> : null}
    </View>
  ),
});

/** The instructor's tab bar, with what waits behind each tab. */
export function ProfesorTabs() {
  const router = useRouter();
  const bar = useTabBar(tone.navy);
  const { nuevos } = useAlumnosNuevos();
  const { avisos } = useAvisosVehiculos();
  const bolsa = useBolsaEstado().data;
  // Counts as 0 until the state has loaded, which leaves the tab without a badge.
  const candidatos = bolsa?.candidatos_pendientes ?? 0;
  // The account sheet shows the count the moment it opens.
  useSolicitudesPendientes();

  // Takes the first red notice among those that cannot be closed, or else the first of them: with
  // another grade on vehicle 3 and a red one on vehicle 5, it opens 5. The default is prevented
  // only once a notice is found; earlier, a press with nothing to show would do nothing at all.
  function irAlAvisoFijo(press: { preventDefault(): void }) {
    const fijos = avisos.filter(({ cerrable }) => !cerrable);
    const aviso = fijos.find(({ gravedad }) => gravedad === 'rojo') ?? fijos[0];
    if (!aviso) return;
    press.preventDefault();
    // `t` differs from press to press, so the parameters change even when the same vehicle is
    // asked for again.
    router.navigate({
      pathname: '/(app)/(profesor)/(tabs)/vehiculos',
      params: { vehiculo: String(aviso.vehiculo_id), t: String(Date.now()) },
    });
  }

  // A null `href` takes Bolsa out of the bar, so it is hidden while its state loads as well as
  // without `adherido`. Its options follow the spread of `tab` because they replace the label made
  // there. With 120 candidates the badge is capped and gets the wider style, while the spoken
  // label is built from the full count.
  return (
    <Tabs
      screenLayout={tabLayout}
      screenOptions={{
        ...bar,
        // Beside its icon, as a tablet would have it, a label lies under the badge.
        tabBarLabelPosition: 'below-icon',
        headerRight: () => <UserAvatarChip />,
      }}
    >
      <Tabs.Screen name="resumen" options={tab('home', 'Resumen', 'Hoy')} />
      <Tabs.Screen name="agenda" options={tab('calendar', 'Agenda', 'Mi agenda')} />
      <Tabs.Screen
        name="alumnos"
        options={tab('users', 'Alumnos', 'Mis alumnos', nuevos.length > 0 && ALUMNOS_NUEVOS)}
      />
      <Tabs.Screen
        name="vehiculos"
        options={tab('coche', 'Vehículos', 'Mis vehículos', tieneAvisoFijo(avisos) && AVISO_FIJO)}
        listeners={{ tabPress: irAlAvisoFijo }}
      />
      <Tabs.Screen
        name="bolsa"
        options={{
          ...tab('briefcase', 'Bolsa', 'Bolsa'),
          href: bolsa?.adherido ? undefined : null,
          tabBarActiveTintColor: BOLSA_COLOR,
          headerTintColor: BOLSA_COLOR,
          tabBarBadge: candidatos > 0 ? hasta99(candidatos) : undefined,
          tabBarBadgeStyle: [styles.candidatos, candidatos > 99 && styles.masDe99],
          tabBarAccessibilityLabel: candidatos > 0 ? `Bolsa, ${contar(candidatos, 'candidato')}` : 'Bolsa',
        }}
      />
    </Tabs>
  );
}

/**
 * The border lies inside the 12 points of `punto`: 8 points of colour within a white ring that
 * sets the dot off from the icon.
 */
const styles = StyleSheet.create({
  candidatos: { color: tone.white, backgroundColor: signal.bad },
  // The bar gives a badge its icon's width, which would cut "99+" short. Beside the icon it leaves that in sight.
  masDe99: { end: -14, minWidth: 34 },
  punto: {
    position: 'absolute',
    top: -3,
    right: -6,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: tone.white,
  },
});
