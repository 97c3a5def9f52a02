/*
 * Offers the button that starts a contact's sign-up, and builds the route it opens. The search
 * text travels in the route's `q` parameter, encoded so that characters such as `&` cannot split
 * it: "a&b" gives `/alta?q=a%26b`. An empty text gives plain `/alta`.
 */
import type { Href } from 'expo-router';
import { StyleSheet } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { Abre } from './Abre';

/** The sign-up, with what was searched for already written in. */
export const rutaAlta = (q: string): Href => (q ? `/alta?q=${encodeURIComponent(q)}` : '/alta');

/**
 * `principal` changes only the look, from outlined to filled, and the icon and both texts turn
 * white to stay readable on blue. The route is the same either way.
 */
export const BotonCrear = ({ q, principal = false, onOpen }: Abre & { q: string; principal?: boolean }) => (
  <CardPulsable
    label="Crear contacto"
    hint="Abre el alta de contacto con lectura del DNI por NFC o escaneo"
    style={[styles.boton, principal && styles.principal]}
    onPress={() => onOpen(rutaAlta(q))}
  >
    <Icono name="user-plus" size={18} color={principal ? tone.white : KovriColors.blue} />
    <Text strong tone={principal ? 'white' : 'accent'}>
      Crear contacto
    </Text>
    <Text variant="caption" tone={principal ? 'white' : 'muted'} style={styles.como}>
      NFC o escaneo del DNI
    </Text>
  </CardPulsable>
);

/**
 * The border stays in both looks, so the button keeps its size when `principal` adds the fill.
 */
const styles = StyleSheet.create({
  boton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 48,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: KovriColors.blue,
  },
  principal: { backgroundColor: KovriColors.blue },
  como: { flex: 1, textAlign: 'right' },
});
