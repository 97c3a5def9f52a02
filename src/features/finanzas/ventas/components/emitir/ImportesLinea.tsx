/*
 * Draws the number fields of one invoice line, and under them a caption with the net base while
 * the discount is above zero. It holds no state of its own: each field shows a value of `linea`
 * and sends back just its own property through `cambiar`. The parent merges that into the line and
 * passes it down again, which is what redraws the field and the caption.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { CampoDecimal, textoDecimal } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { num } from '@/shared/format/importes';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { baseLinea } from '../../rules/lineaVenta';
import type { ParteLinea } from './parteLinea';

/**
 * Given a string pattern, `replace` swaps just the first hyphen, which is enough for a leading
 * sign: "-5" becomes "−5".
 */
const conMenos = (valor: number | null) => textoDecimal(valor).replace('-', '−');
/**
 * `||` sends 0 down the same path as null, so a discount of 0 is written as if there were none.
 */
const sinCero = (valor: number | null) => conMenos(valor || null);

interface ImportesLineaProps extends ParteLinea {
  /**
   * Counted from 1; it goes into the accessibility labels, so that equal fields of different lines
   * can be told apart.
   */
  n: number;
  /** The price may be negative, and there is no discount. */
  conSigno: boolean;
}

export function ImportesLinea({ linea, cambiar, disabled, n, conSigno }: ImportesLineaProps) {
  // Spread first in each field, so a property written after it wins: the discount replaces
  // `escribir` with `sinCero`, while the other two keep `conMenos`.
  const campo = { editable: !disabled, selectTextOnFocus: true, escribir: conMenos };
  // Room for the word "Cantidad", which larger letters would break.
  const minWidth = 60 * useWindowDimensions().fontScale;
  return (
    <>
      <View style={styles.fila}>
        <View style={[styles.corto, { minWidth }]}>
          <CampoDecimal
            {...campo}
            label="Cantidad"
            accessibilityLabel={`Cantidad de la línea ${n}`}
            placeholder="1"
            valor={linea.cantidad}
            onChange={(cantidad) => cambiar({ cantidad })}
          />
        </View>
        <View style={styles.largo}>
          <CampoDecimal
            {...campo}
            label={conSigno ? 'Precio (con signo)' : 'Precio'}
            accessibilityLabel={`Precio de la línea ${n}`}
            placeholder="0,00"
            keyboardType={conSigno ? 'numbers-and-punctuation' : 'decimal-pad'}
            valor={linea.precio}
            onChange={(precio) => cambiar({ precio })}
          />
        </View>
        {conSigno ? null : (
          <View style={styles.corto}>
            <CampoDecimal
              {...campo}
              label="Dto. %"
              accessibilityLabel={`Descuento en porcentaje de la línea ${n}`}
              placeholder="0"
              vacio={0}
              escribir={sinCero}
              valor={linea.descuento_pct}
              onChange={(descuento_pct) => cambiar({ descuento_pct })}
            />
          </View>
        )}
      </View>
      {num(linea.descuento_pct) > 0 ? (
        <Text variant="caption" tone="muted" figures>
          {`Base neta ${euros(baseLinea(linea))} · el concepto llevará «(dto ${conMenos(linea.descuento_pct)} %)»`}
        </Text>
      ) : null}
    </>
  );
}

/**
 * With the discount shown the row is shared out 2:3:2, without it 2:3. The quantity also has its
 * scaled minimum, 90 at a font scale of 1.5.
 */
const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'flex-end', gap: space.s },
  corto: { flex: 2 },
  largo: { flex: 3 },
});
