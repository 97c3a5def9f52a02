import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { UserAvatarChip } from '@/features/cuenta';
import { accentFor } from '@/shared/edition/colors';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { useSociedad } from '../../hooks/useSociedad';
import { SociedadSheet } from './SociedadSheet';

/** The header of every tab: whose books these are, who is signed in, and the tab's title. */
export function CabeceraFinance({ titulo }: { titulo?: string }) {
  const { top } = useSafeAreaInsets();
  const { sociedades, sociedad, elegir } = useSociedad();
  const [abierta, setAbierta] = useState(false);
  const elegible = sociedades.length > 0;
  const texto = sociedad?.nombre ?? (elegible ? 'Elige una sociedad' : 'Sin sociedad');
  return (
    <View style={[styles.cabecera, { paddingTop: top + space.s }]}>
      <View style={styles.contenido}>
        <View style={styles.fila}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Sociedad: ${texto}`}
            accessibilityHint="Cambia de sociedad o de perfil"
            disabled={!elegible}
            hitSlop={space.xs}
            onPress={() => setAbierta(true)}
            style={({ pressed }) => [styles.pill, pressed && styles.pulsada]}
          >
            <View style={styles.punto} />
            <Text strong numberOfLines={1} style={styles.nombre}>
              {texto}
            </Text>
            {elegible ? <Icono name="chevron-down" size={16} color={tone.muted} /> : null}
          </Pressable>
          <UserAvatarChip />
        </View>
        {titulo ? (
          <Text variant="title" accessibilityRole="header">
            {titulo}
          </Text>
        ) : null}
      </View>
      <SociedadSheet
        visible={abierta}
        sociedades={sociedades}
        activa={sociedad}
        onElegir={elegir}
        onClose={() => setAbierta(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cabecera: {
    paddingBottom: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[200],
    backgroundColor: tone.white,
  },
  // The account chip brings a margin of its own.
  contenido: { ...columna, gap: space.xs, paddingLeft: gutter, paddingRight: gutter - space.m },
  fila: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: space.s,
    minHeight: 36,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: slate[100],
  },
  pulsada: { backgroundColor: slate[200] },
  punto: { width: 8, height: 8, borderRadius: 4, backgroundColor: accentFor('finance') },
  nombre: { flexShrink: 1 },
});
