/*
 * Shows the current company and centre as a pill, which is a button only when there is something
 * to choose. The text comes from `textoContexto`, fed with the profiles, the active identity of
 * the session store and the centre name given by the parent. A press sets local state that shows
 * `ContextoSheet`; the sheet gets the remaining props unchanged and reports a chosen centre
 * straight to the parent.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { usePerfilesApp } from '@/features/acceso';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { textoContexto } from '../../rules/contexto';
import { ContextoSheet, type EleccionCentro } from './ContextoSheet';

/** Says in which company and centre one works, and opens their choice when there is one. */
export function ContextoPill({
  centroNombre,
  ...eleccion
}: EleccionCentro & { centroNombre: string | null }) {
  const [abierta, setAbierta] = useState(false);
  const activa = useAuthStore((state) => state.identidadActiva);
  // The selector yields a boolean, so it causes a render when a user appears or goes, not when a
  // field of the user changes.
  const perfiles = usePerfilesApp(useAuthStore((state) => state.user !== null));
  const cuantosCentros = eleccion.centros.length;
  const texto = textoContexto({ perfiles, activa, cuantosCentros, centroNombre });
  // One profile with one centre leaves nothing to choose; one profile with three centres, or two
  // profiles with one centre, makes the pill a button.
  const elegible = perfiles.length > 1 || cuantosCentros > 1;
  const color = elegible ? KovriColors.blue : tone.muted;
  const rotulo = (
    <>
      <Icono name="briefcase" size={16} color={color} />
      <Text variant="caption" strong numberOfLines={1} style={[styles.texto, { color }]}>
        {texto}
      </Text>
    </>
  );
  // This return has to stay below the hooks, since React needs the same hooks to run on each
  // render. The fixed pill mounts no sheet.
  if (!elegible) return <View style={[styles.pill, styles.fija]}>{rotulo}</View>;

  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Trabajando en ${texto}`}
        accessibilityHint="Cambia de sociedad o de centro"
        hitSlop={space.xs}
        onPress={() => setAbierta(true)}
        style={({ pressed }) => [styles.pill, pressed && styles.pulsada]}
      >
        {rotulo}
        <Icono name="chevron-down" size={16} color={color} />
      </Pressable>
      <ContextoSheet {...eleccion} visible={abierta} onClose={() => setAbierta(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.s,
    maxWidth: '100%',
    minHeight: 36,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: KovriColors.bgSoftBlue,
  },
  fija: { backgroundColor: slate[200] },
  pulsada: { opacity: 0.7 },
  texto: { flexShrink: 1 },
});
