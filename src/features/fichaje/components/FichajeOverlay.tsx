import { useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { Encima } from '@/shared/ui/layers/Capa';
import { space } from '@/shared/ui/theme/tokens';
import { useDeviceClass } from '@/shared/ui/theme/useDeviceClass';

import type { ContenidoOverlay } from '../rules/resultado';

const FONDOS = {
  ok: 'rgba(22, 101, 52, 0.94)',
  info: 'rgba(0, 75, 147, 0.94)',
  aviso: 'rgba(146, 64, 14, 0.94)',
};

/** A result over the whole screen, to be read from a step away. Touches pass through it. */
export function FichajeOverlay({ data }: { data: ContenidoOverlay | null }) {
  // Two lines of a phone would end before they say that a mark still waits, or why it was refused.
  const lineas = useDeviceClass().deviceClass === 'phone' ? 5 : 2;
  useEffect(() => {
    if (data) AccessibilityInfo.announceForAccessibility(unir(data.titulo, data.subtitulo));
  }, [data]);
  if (!data) return null;
  const capa = (
    <View role="status" style={[styles.capa, { backgroundColor: FONDOS[data.variante] }]}>
      <Text tone="white" numberOfLines={3} allowFontScaling={false} style={styles.titulo}>
        {data.titulo}
      </Text>
      {data.subtitulo ? (
        <Text tone="white" numberOfLines={lineas} allowFontScaling={false} style={styles.subtitulo}>
          {data.subtitulo}
        </Text>
      ) : null}
    </View>
  );
  // On a slow line the next student is signing by now. A greeting may stay behind their sheet; a refusal may not.
  return data.variante === 'aviso' ? <Encima>{capa}</Encima> : capa;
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
