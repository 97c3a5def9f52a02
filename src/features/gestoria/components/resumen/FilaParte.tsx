/*
 * Draws one summary row: an icon, a small label above its value and, if the identity was verified,
 * a badge at the end. It only displays what it is given and cannot be pressed.
 */
import { StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

interface FilaParteProps {
  icono: NombreIcono;
  etiqueta: string;
  valor: string;
  /** The identity was read from the card's chip. */
  verificado?: boolean;
}

/**
 * `verificado` defaults to false, so a caller that leaves it out gets no badge. The text column
 * takes the spare width, which keeps the badge at the right edge whatever the length of the value.
 */
export const FilaParte = ({ icono, etiqueta, valor, verificado = false }: FilaParteProps) => (
  <View style={styles.fila}>
    <Icono name={icono} color={tone.muted} />
    <View style={styles.textos}>
      <Text variant="caption" tone="muted" style={styles.etiqueta}>
        {etiqueta}
      </Text>
      <Text strong>{valor}</Text>
    </View>
    {verificado ? (
      <Insignia icon="shield" color={tone.success} background={tone.successSoft}>
        chip
      </Insignia>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  textos: { flex: 1 },
  etiqueta: { textTransform: 'uppercase', letterSpacing: 0.4 },
});
