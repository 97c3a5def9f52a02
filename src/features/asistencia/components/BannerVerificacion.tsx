/*
 * Tells in a green or amber banner how well a verification matched. `match` alone decides colour,
 * icon and wording; the 85% in the text is fixed wording and is not compared with anything here.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, signal, space, tone } from '@/shared/ui/theme/tokens';

import type { ResultadoVerificacion } from '../rules/verificacion';

export function BannerVerificacion({ resultado }: { resultado: ResultadoVerificacion }) {
  const { match } = resultado;
  // Rounded for display only, so 91.4 reads 91%.
  const pct = Math.round(resultado.percentage);
  return (
    <View
      role="alert"
      style={[styles.banner, { backgroundColor: match ? tone.successSoft : tone.warningSoft }]}
    >
      <Icono
        name={match ? 'check-circle' : 'alert-triangle'}
        size={24}
        color={match ? '#22c55e' : signal.fair}
      />
      <Text strong tone={match ? 'success' : 'warning'} style={styles.texto}>
        {match ? `Verificado: ${pct}% coincidencia` : `Coincidencia baja: ${pct}% (umbral 85%)`}
      </Text>
    </View>
  );
}

/**
 * `flexShrink` lets a long text wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.s,
  },
  texto: { flexShrink: 1 },
});
