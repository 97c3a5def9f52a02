/*
 * A header with a title and a count that opens and closes a plain list of names, each with a
 * detail. It starts folded and keeps that state to itself, so two sections on one screen open
 * independently. Rows come ready made, with their keys and texts, and cannot be pressed.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

interface SeccionExProps {
  titulo: string;
  icono: NombreIcono;
  filas: { key: string; nombre: string; detalle: string }[];
}

/** Students that the instructor no longer has, folded away below the list. */
export function SeccionEx({ titulo, icono, filas }: SeccionExProps) {
  const [abierta, setAbierta] = useState(false);
  // Comes after useState because hooks must run on every render. Returning null does not unmount
  // the section, so one that was open is open again when a search that emptied it is cleared.
  if (filas.length === 0) return null;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={abierta}
        onPress={() => setAbierta(!abierta)}
        style={styles.cabecera}
      >
        <Icono name={icono} size={18} color={tone.muted} />
        <Text strong tone="muted" style={styles.titulo}>{`${titulo} (${filas.length})`}</Text>
        <Icono name={abierta ? 'chevron-up' : 'chevron-down'} color={slate[400]} />
      </Pressable>
      {abierta
        ? filas.map(({ key, nombre, detalle }) => (
            <View key={key} accessible accessibilityLabel={`${nombre}, ${detalle}`} style={styles.fila}>
              <Text tone="muted" numberOfLines={1}>
                {nombre}
              </Text>
              <Text variant="caption" tone="muted">
                {detalle}
              </Text>
            </View>
          ))
        : null}
    </View>
  );
}

/**
 * The rows' left margin is the icon's 18 plus the header's padding and gap, which lines the names
 * up with the title.
 */
const styles = StyleSheet.create({
  cabecera: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.m,
  },
  titulo: { flex: 1 },
  fila: {
    marginLeft: 18 + 2 * space.m,
    paddingVertical: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
});
