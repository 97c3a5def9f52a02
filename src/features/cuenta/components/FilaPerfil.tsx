/*
 * Draws one profile as a row: a logo or an initial, the name of its type, a line of detail and a
 * check mark when active. The row only reports the press; changing the profile is left to the
 * caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { Identidad } from '@/features/acceso';
import { nombreAlcance } from '@/shared/edition/identities';
import { logoPerfilDe } from '@/shared/edition/logos';
import { BRAND } from '@/shared/edition/running';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { etiquetaDeTipo } from '../rules/cuenta';

interface FilaPerfilProps {
  perfil: Identidad;
  /**
   * Changes the look and what is announced, but not the press: an active row still calls
   * `onPress`.
   */
  activo: boolean;
  onPress: () => void;
}

export function FilaPerfil({ perfil, activo, onPress }: FilaPerfilProps) {
  const etiqueta = etiquetaDeTipo(perfil.tipo);
  // The name of the scope comes first. `??` moves on only from null or undefined, while `||` also
  // skips an empty description: with no scope and a description of '' the label is shown.
  const detalle = nombreAlcance(perfil) ?? (perfil.descripcion || perfil.label);
  // The `tesk` brand has a logo for each type; any other brand shows the first letter of the
  // type's name, hidden from screen readers because the name follows it. The detail is dropped
  // when it equals that name, so the same words never stand twice.
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={activo}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, activo && styles.active]}
    >
      {BRAND === 'tesk' ? (
        <Imagen source={logoPerfilDe(perfil.tipo)} contentFit="contain" style={styles.logo} />
      ) : (
        <View style={[styles.initial, activo && styles.initialActive]} aria-hidden>
          <Text strong tone={activo ? 'white' : 'muted'}>
            {etiqueta.charAt(0).toUpperCase()}
          </Text>
        </View>
      )}
      <View style={styles.texts}>
        <Text strong style={activo && styles.labelActive}>
          {etiqueta}
        </Text>
        {detalle && detalle !== etiqueta ? (
          <Text variant="caption" tone="muted" numberOfLines={2}>
            {detalle}
          </Text>
        ) : null}
      </View>
      {activo ? <Icono name="check" size={18} color={KovriColors.blue} /> : null}
    </Pressable>
  );
}

/**
 * In the row's style list `active` follows `pressed`, so pressing the active row does not change
 * its background. The radius of 18 is half of 36, which makes the initial a circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  pressed: { backgroundColor: slate[50] },
  active: { backgroundColor: tone.navySoft },
  logo: { width: 52, height: 28 },
  initial: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: slate[200],
  },
  initialActive: { backgroundColor: KovriColors.blue },
  texts: { flex: 1 },
  labelActive: { color: KovriColors.blue },
});
