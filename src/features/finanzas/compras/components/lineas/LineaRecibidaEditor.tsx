/*
 * Edits one line of a purchase: concept, base, VAT, withholding and account, with its total in the
 * heading. It keeps no copy of the line. Each field reports through `cambiar`, which hands the
 * parent a whole new line, and the total is recomputed from the line that comes back. The sole
 * local state is whether the withholding field has been touched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CampoDecimal } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { num, resumenLineas } from '@/shared/format/importes';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { LineaFormulario } from '../../rules/lineas';
import type { CuentaContable } from '../../services/cuentas';
import { CampoIva } from './CampoIva';
import { CuentaSelector } from './CuentaSelector';

interface LineaRecibidaEditorProps {
  /** From 0. */
  indice: number;
  linea: LineaFormulario;
  /**
   * Receives the complete line with the change applied, not just the changed fields.
   */
  onChange: (linea: LineaFormulario) => void;
  /**
   * Without it there is no bin. `SeccionLineas` leaves it out when a single line remains, so the
   * list cannot be emptied from here.
   */
  onQuitar?: () => void;
  cuentaSugerida?: string | null;
  buscarCuentas: (texto: string) => Promise<CuentaContable[]>;
  disabled?: boolean;
  /** False hides the withholding of a line that has none. */
  conRetencion?: boolean;
}

export function LineaRecibidaEditor({
  indice,
  linea,
  onChange,
  onQuitar,
  cuentaSugerida,
  buscarCuentas,
  disabled = false,
  conRetencion = true,
}: LineaRecibidaEditorProps) {
  // People read lines from 1, so index 0 is "Línea 1" in the title and in the accessibility
  // labels.
  const numero = indice + 1;
  // Starts from the `linea` of this render. Two calls within one event would both start from the
  // same line and the second would undo the first, so fields that change together belong in one
  // call.
  const cambiar = (campos: Partial<LineaFormulario>) => onChange({ ...linea, ...campos });
  // The field must not vanish under whoever has emptied it to type another rate.
  const [retencionTocada, setRetencionTocada] = useState(false);

  // The withholding shows if any of three things holds: `conRetencion`, a rate above zero, or the
  // field having been focused. With `conRetencion` false and a rate of 15 it shows; emptying it
  // gives 0 through `vacio`, and by then the focus has already set `retencionTocada`, which keeps
  // it there until the editor unmounts.
  return (
    <Card style={styles.tarjeta}>
      <View style={styles.cabecera}>
        <Text strong tone="muted" style={styles.titulo}>{`Línea ${numero}`}</Text>
        <Text variant="headline" figures>
          {euros(resumenLineas([linea]).total)}
        </Text>
        {onQuitar && !disabled ? (
          <View style={styles.quitar}>
            <BotonIcono
              icon="trash-2"
              label={`Quitar la línea ${numero}`}
              color={tone.danger}
              onPress={onQuitar}
            />
          </View>
        ) : null}
      </View>
      <Caja
        accessibilityLabel={`Concepto de la línea ${numero}`}
        placeholder="Concepto"
        editable={!disabled}
        value={linea.concepto}
        onChangeText={(concepto) => cambiar({ concepto })}
      />
      <View style={styles.importes}>
        <View style={styles.cifra}>
          <CampoDecimal
            label="Base"
            accessibilityLabel={`Base de la línea ${numero}`}
            placeholder="0,00"
            conSigno
            editable={!disabled}
            valor={linea.base}
            onChange={(base) => cambiar({ base })}
          />
        </View>
        <View style={styles.iva}>
          <CampoIva
            numero={numero}
            disabled={disabled}
            valor={linea.iva_pct}
            onChange={(iva_pct) => cambiar({ iva_pct })}
          />
        </View>
      </View>
      {conRetencion || retencionTocada || num(linea.retencion_pct) > 0 ? (
        <CampoDecimal
          label="Retención %"
          accessibilityLabel={`Retención de la línea ${numero}`}
          placeholder="0"
          vacio={0}
          selectTextOnFocus
          editable={!disabled}
          valor={linea.retencion_pct}
          onFocus={() => setRetencionTocada(true)}
          onChange={(retencion_pct) => cambiar({ retencion_pct })}
        />
      ) : null}
      <CuentaSelector
        valor={linea.cuenta_codigo}
        sugerida={cuentaSugerida}
        buscar={buscarCuentas}
        disabled={disabled}
        onChange={(cuenta_codigo) => cambiar({ cuenta_codigo })}
      />
    </Card>
  );
}

/**
 * The negative margins of `quitar` let the bin keep its full touch area without making the heading
 * taller. In `importes`, the bases 88 and 236 need 324 plus the gap to share a row; any narrower
 * and the VAT wraps. On a shared row, spare width goes two parts to the base and one to the VAT.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.m, padding: space.m },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  titulo: { flex: 1 },
  quitar: { marginVertical: -space.m, marginRight: -space.s },
  // Five chips that a finger can hit leave no room for the base on a narrow phone: they go below it.
  importes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s, rowGap: space.m },
  cifra: { flexGrow: 2, flexBasis: 88 },
  iva: { flexGrow: 1, flexBasis: 236 },
});
