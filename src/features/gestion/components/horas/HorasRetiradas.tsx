/*
 * Lists the withdrawn hours of a month, one entry per class, and renders nothing when there are
 * none. Each entry is a line built by `lineaRetirada`, with a mark added if the class was deleted
 * and the reason below it if one was given. An entry without a `claseId` takes its position as
 * key, as in `fila-2` for the third, so several such entries can sit side by side.
 */
import { StyleSheet, View } from 'react-native';

import { lineaRetirada } from '@/shared/format/horasMes';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { HorasMesProfesor } from '../../services/horas';

/** The classes whose hours were taken off the month, and why. */
export const HorasRetiradas = ({ retiradas }: Pick<HorasMesProfesor, 'retiradas'>) =>
  retiradas.length === 0 ? null : (
    <View style={styles.section}>
      <TituloSeccion>Horas retiradas</TituloSeccion>
      <Card variant="outlined" style={styles.card}>
        {retiradas.map((retirada, i) => (
          <View key={retirada.claseId ?? `fila-${i}`}>
            <Text variant="caption" figures>
              {lineaRetirada(retirada)}
              {retirada.borrada ? (
                <Text variant="caption" strong tone="danger">
                  {'  · clase borrada'}
                </Text>
              ) : null}
            </Text>
            {retirada.motivo ? (
              <Text variant="caption" tone="muted">
                {retirada.motivo}
              </Text>
            ) : null}
          </View>
        ))}
        <Text variant="caption" strong tone="danger">
          No suman al total
        </Text>
      </Card>
    </View>
  );

/**
 * The gap separates the entries and also sets the closing line about the total apart from the last
 * of them.
 */
const styles = StyleSheet.create({
  section: { gap: space.s },
  card: { gap: space.m, borderColor: tone.dangerSoft, backgroundColor: '#fef2f2' },
});
