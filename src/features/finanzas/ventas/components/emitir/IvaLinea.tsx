/*
 * Draws one chip for each VAT rate on offer and one for exemption, and reports a press through
 * `cambiar`. The chosen state is read from `linea` alone, so a chip lights up when the parent
 * passes the changed line back.
 */
import { StyleSheet, View } from 'react-native';

import { Chip } from '@/shared/ui/forms/Chip';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { space } from '@/shared/ui/theme/tokens';

import { IVAS_VENTA } from '../../rules/lineaVenta';
import type { ParteLinea } from './parteLinea';

/**
 * A rate and the exemption exclude each other. Choosing a rate clears `exenta` in the same change;
 * choosing the exemption sets the rate to 0, yet no rate chip is lit while it lasts. Lifting it
 * leaves `iva_pct` at 0: the earlier rate is not restored.
 */
export const IvaLinea = ({ linea, cambiar, disabled }: ParteLinea) => (
  <Etiqueta label="IVA">
    <View style={styles.fila}>
      {IVAS_VENTA.map((iva_pct) => (
        <Chip
          key={iva_pct}
          label={`IVA ${iva_pct} por ciento`}
          selected={!linea.exenta && linea.iva_pct === iva_pct}
          disabled={disabled}
          style={styles.tipo}
          onPress={() => cambiar({ iva_pct, exenta: false })}
        >
          {`${iva_pct} %`}
        </Chip>
      ))}
      <Chip
        multiple
        label="Exenta de IVA"
        hint="Una línea exenta va sin IVA (art. 20 LIVA); no es lo mismo que el tipo 0"
        selected={linea.exenta}
        disabled={disabled}
        style={[styles.tipo, styles.exenta]}
        onPress={() => cambiar(linea.exenta ? { exenta: false } : { exenta: true, iva_pct: 0 })}
      >
        Exenta
      </Chip>
    </View>
  </Etiqueta>
);

/**
 * The exemption chip gets one and a half times the share of a rate chip, as its label is a word.
 */
const styles = StyleSheet.create({
  fila: { flexDirection: 'row', gap: space.xs },
  tipo: { flex: 1, paddingHorizontal: 0 },
  exenta: { flex: 1.5 },
});
