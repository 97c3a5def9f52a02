import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, space } from '@/shared/ui/tokens';

import { ORIGENES } from '../rules/origenes';
import type { OrigenDocumento } from '../types';

/** How a document was read, in the colour of that way. One that this version does not know counts as typed. */
export function InsigniaOrigen({ origen, texto }: { origen: OrigenDocumento; texto?: string }) {
  const { icono, color, etiqueta } = ORIGENES[origen] ?? ORIGENES.manual;
  return (
    <View style={[styles.insignia, { backgroundColor: `${color}20` }]}>
      <Icono name={icono} size={14} color={color} />
      <Text variant="caption" strong style={{ color }}>
        {texto ?? etiqueta}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  insignia: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
  },
});
