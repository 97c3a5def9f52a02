import { useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { ContenidoOverlay } from '../rules/resultado';

const FONDOS = {
  ok: 'rgba(22, 101, 52, 0.94)',
  info: 'rgba(0, 75, 147, 0.94)',
  aviso: 'rgba(146, 64, 14, 0.94)',
};

/** A result over the whole screen, to be read from a step away. Touches pass through it. */
export function FichajeOverlay({ data }: { data: ContenidoOverlay | null }) {
  useEffect(() => {
    if (data) AccessibilityInfo.announceForAccessibility(unir(data.titulo, data.subtitulo));
  }, [data]);
  if (!data) return null;
  return (
    <View role="status" style={[styles.capa, { backgroundColor: FONDOS[data.variante] }]}>
      <Text tone="white" numberOfLines={3} adjustsFontSizeToFit style={styles.titulo}>
        {data.titulo}
      </Text>
      {data.subtitulo ? (
        <Text tone="white" numberOfLines={2} adjustsFontSizeToFit style={styles.subtitulo}>
          {data.subtitulo}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  capa: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    justifyContent: 'center',
    gap: space.l,
    padding: space.l,
    pointerEvents: 'none',
  },
  titulo: { fontSize: 44, lineHeight: 52, fontWeight: '800', textAlign: 'center' },
  subtitulo: { fontSize: 30, lineHeight: 38, fontWeight: '600', textAlign: 'center' },
});
