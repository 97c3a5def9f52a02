/*
 * Sets the sum of the lines against the total of the document and tells whether they agree. The
 * sums are worked out by `cuadreDeLineas` on each render and not stored, so they follow every
 * change to the lines. Only the document's total can be edited here, and it is sent up together
 * with `totalEditado`, so that the caption stops presenting a typed figure as one that was read.
 */
import { StyleSheet, View } from 'react-native';

import { CampoDecimal } from '@/features/finanzas/base';
import { euros, textoDiferencia } from '@/shared/format/dinero';
import { cuadreDeLineas } from '@/shared/format/importes';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { FormularioRecibida } from '../../rules/formulario';

interface TotalRecibidaProps {
  /**
   * A null `total` means that there is nothing to compare with, and the verdict is left out. Zero
   * is a total like any other and does get one.
   */
  form: FormularioRecibida;
  /** The platform found a total in the document. */
  leido: boolean;
  onChange: (campos: Partial<FormularioRecibida>) => void;
  disabled: boolean;
}

/** What the lines add up to, against what the document says. */
export function TotalRecibida({ form, leido, onChange, disabled }: TotalRecibidaProps) {
  // `total` is the sum of the lines, while `form.total` is the document's figure. The withholding
  // is shown with its sign turned: a base of 100, IVA of 21 and withholding of 15 read as 100, 21
  // and -15, and add up to 106.
  const { base, iva, retencion, total, cuadra, diferencia } = cuadreDeLineas(form.lineas, form.total);
  // Used only until the total is edited by hand; from then on `totalEditado` decides the caption,
  // whether or not a total was read.
  const lectura = leido ? 'Leído del documento' : 'La lectura no trajo total';

  return (
    <Card style={styles.tarjeta}>
      <View>
        <FilaDato label="Base" value={euros(base)} />
        <FilaDato label="IVA" value={euros(iva)} />
        {/* A credit note's withholding is negative, and adds to its total. */}
        {retencion !== 0 ? <FilaDato label="Retención" value={euros(-retencion)} /> : null}
        <FilaDato label="Suma de las líneas" value={euros(total)} strong />
      </View>
      <View style={styles.documento}>
        <View style={styles.textos}>
          <Text strong>Total del documento</Text>
          <Text variant="caption" tone="muted">
            {form.totalEditado ? 'Corregido a mano' : lectura}
          </Text>
        </View>
        <View style={styles.campo}>
          <CampoDecimal
            accessibilityLabel="Total del documento"
            placeholder="0,00"
            conSigno
            style={styles.cifra}
            editable={!disabled}
            valor={form.total}
            onChange={(tecleado) => onChange({ total: tecleado, totalEditado: true })}
          />
        </View>
      </View>
      {form.total === null ? null : (
        <LineaAviso tone={cuadra ? 'success' : 'danger'} icon={cuadra ? 'check-circle' : 'alert-triangle'}>
          {cuadra ? 'Cuadra' : `No cuadra: las líneas suman ${textoDiferencia(diferencia)} respecto al total`}
        </LineaAviso>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  tarjeta: { gap: space.m, padding: space.m, paddingTop: space.xs },
  documento: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
  textos: { flex: 1 },
  campo: { width: 112 },
  cifra: { textAlign: 'right' },
});
