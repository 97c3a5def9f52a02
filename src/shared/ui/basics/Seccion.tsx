import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from './Card';
import { Icono, type NombreIcono } from './Icono';
import { Text } from './Text';
import { TituloSeccion } from './TituloSeccion';
import { space, tone } from '../theme/tokens';

/** A group of settings. */
export const Seccion = ({ titulo, children }: { titulo: string; children: ReactNode }) => (
  <View style={styles.seccion}>
    <TituloSeccion capitals>{titulo}</TituloSeccion>
    <Card variant="outlined" style={styles.tarjeta}>
      {children}
    </Card>
  </View>
);

/** What a group is about, laid out like the row of a switch. */
export const Asunto = ({
  icon,
  titulo,
  detalles,
}: {
  icon: NombreIcono;
  titulo: string;
  detalles: (string | null | undefined)[];
}) => (
  <View style={styles.asunto}>
    <Icono name={icon} color={tone.navy} />
    <View style={styles.textos}>
      <Text>{titulo}</Text>
      {detalles.filter(Boolean).map((detalle) => (
        <Text key={detalle} variant="caption" tone="muted">
          {detalle}
        </Text>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  seccion: { gap: space.s },
  tarjeta: { gap: space.m },
  asunto: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  textos: { flex: 1 },
});
