/*
 * Draws one contact of a list as a pressable row: an initial in a circle, the name on one line,
 * and the NIF beside the role badges.
 */
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { contactoHablado } from '../rules/tercero';
import type { FilaTercero } from '../services/terceros';
import { InsigniasRol } from './InsigniasRol';

/**
 * The name is trimmed and spread into whole characters, so an initial made of two UTF-16 units is
 * not cut in half: ' arga' gives 'A', and a blank name gives '?'. The initial ignores the system's
 * font size because its circle does not grow.
 */
export const ContactoRow = ({ tercero, onPress }: { tercero: FilaTercero; onPress: () => void }) => (
  <Fila
    label={contactoHablado(tercero)}
    hint="Abre la ficha del contacto"
    style={styles.fila}
    onPress={onPress}
  >
    <View style={styles.avatar}>
      <Text strong tone="muted" allowFontScaling={false}>
        {[...tercero.nombre.trim()][0]?.toUpperCase() ?? '?'}
      </Text>
    </View>
    <View style={styles.textos}>
      <Text strong numberOfLines={1}>
        {tercero.nombre}
      </Text>
      <View style={styles.detalle}>
        <Text variant="caption" tone="muted" figures style={styles.nif}>
          {tercero.nif ?? 'Sin NIF'}
        </Text>
        <InsigniasRol small roles={tercero.roles} />
      </View>
    </View>
  </Fila>
);

/**
 * The avatar's radius is half its side of 36, which makes it round; change them together.
 */
const styles = StyleSheet.create({
  fila: { paddingVertical: space.m, paddingRight: space.xs },
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: slate[100],
  },
  textos: { flex: 1, gap: 2 },
  detalle: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  nif: { marginRight: space.xs },
});
