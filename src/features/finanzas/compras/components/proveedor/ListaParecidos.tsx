/*
 * Renders a question followed by one row per candidate supplier, with a button that hands the
 * whole candidate to `onElegir`. It holds no state: the caller owns the candidates, the choice in
 * progress and whatever stands below the rows. While `ocupado` holds an account, the buttons of
 * all the rows are disabled, and the row with that account shows the spinner.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import type { ProveedorParecido } from '../../services/registros';

interface ListaParecidosProps {
  pregunta: string;
  /**
   * `cuenta_codigo` is both the React key and the value compared with `ocupado`, so it has to be
   * unique in the list: two rows with the same account would both show as loading.
   */
  parecidos: ProveedorParecido[];
  /** The account of the one that is being applied. */
  ocupado: string | null;
  onElegir: (parecido: ProveedorParecido) => void;
  /** Below the rows. */
  children?: ReactNode;
}

/** Asks whether the supplier is one that the books already hold. */
export const ListaParecidos = ({ pregunta, parecidos, ocupado, onElegir, children }: ListaParecidosProps) => (
  <View style={styles.caja} accessibilityLiveRegion="polite">
    <Text strong tone="warning">
      {pregunta}
    </Text>
    {parecidos.map((parecido) => (
      <View key={parecido.cuenta_codigo} style={styles.fila}>
        <View style={styles.textos}>
          <Text strong numberOfLines={2}>
            {parecido.nombre}
          </Text>
          <Text variant="caption" tone="muted" figures>
            {unir(parecido.cuenta_codigo, parecido.nif)}
          </Text>
        </View>
        <Button
          variant="outline"
          size="sm"
          accessibilityLabel={`Sí, es ${parecido.nombre}`}
          disabled={ocupado !== null}
          loading={ocupado === parecido.cuenta_codigo}
          onPress={() => onElegir(parecido)}
        >
          Es este
        </Button>
      </View>
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  caja: { gap: space.s, padding: space.m, borderRadius: radius.s, backgroundColor: tone.warningSoft },
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  textos: { flex: 1 },
});
