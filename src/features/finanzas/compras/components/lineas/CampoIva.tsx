/*
 * Edits the VAT rate of a line in one of two forms, a row of chips or a decimal field, and reports
 * both through the same `onChange`. `modo` picks the form, while the rate itself stays with the
 * parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CampoDecimal } from '@/features/finanzas/base';
import { Chip } from '@/shared/ui/forms/Chip';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { space } from '@/shared/ui/theme/tokens';

import { IVAS } from '../../rules/lineas';

interface CampoIvaProps {
  /** Of the line, from 1. */
  numero: number;
  valor: number | null;
  onChange: (pct: number | null) => void;
  disabled: boolean;
}

/** The usual rates as chips, and a field for any other. */
export function CampoIva({ numero, valor, onChange, disabled }: CampoIvaProps) {
  const habitual = valor !== null && IVAS.includes(valor);
  // "leido" is a line that arrived with an unusual rate, so the field is there from the start but
  // takes no focus; "pedido" is the user asking for the field, which then takes it. The value is
  // looked at just on mount, so typing a usual rate does not swap the field away mid-entry.
  const [modo, setModo] = useState<'chips' | 'leido' | 'pedido'>(
    valor === null || habitual ? 'chips' : 'leido',
  );

  // Leaving the field brings the chips back only if the rate is one of `IVAS`. An unusual or
  // emptied rate keeps the field, as no chip could show it.
  if (modo !== 'chips')
    return (
      <CampoDecimal
        label="IVA %"
        accessibilityLabel={`Tipo de IVA de la línea ${numero}`}
        placeholder="21"
        autoFocus={modo === 'pedido'}
        selectTextOnFocus
        editable={!disabled}
        valor={valor}
        onChange={onChange}
        onBlur={() => habitual && setModo('chips')}
      />
    );

  // Shared by the rate chips and the last one, which is never selected because it opens the field
  // without setting a rate.
  const chip = { disabled, style: styles.chip };
  return (
    <Etiqueta label="IVA %" silent>
      <View style={styles.chips}>
        {IVAS.map((pct) => (
          <Chip
            key={pct}
            {...chip}
            label={`IVA ${pct} por ciento`}
            selected={pct === valor}
            onPress={() => onChange(pct)}
          >
            {String(pct)}
          </Chip>
        ))}
        <Chip {...chip} label="Otro tipo de IVA" selected={false} onPress={() => setModo('pedido')}>
          …
        </Chip>
      </View>
    </Etiqueta>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: space.xs },
  chip: { flex: 1, minHeight: 48, paddingHorizontal: 0 },
});
