/*
 * Edits the number and the three dates of the invoice held in `form`: issue, due and VAT
 * registration. The registration date hangs on the invoice date: it is offered only once there is
 * one, takes it as its minimum and equals it until another is chosen. A new invoice date goes
 * through `conFecha`, which is given the whole form, while the other fields are sent up one at a
 * time.
 */
import type { Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { hoyMadrid } from '@/shared/format/diasContables';
import { useAhora } from '@/shared/hooks/useAhora';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { Campo } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { space } from '@/shared/ui/theme/tokens';

import { conFecha, type FormularioRecibida, trimestreDe } from '../../rules/formulario';
import { CampoVencimiento } from '../CampoVencimiento';

interface DocumentoRecibidaProps {
  form: FormularioRecibida;
  onChange: (campos: Partial<FormularioRecibida>) => void;
  disabled: boolean;
  numeroRef: Ref<TextInput>;
}

/** The number and the dates of an invoice under review. */
export function DocumentoRecibida({ form, onChange, disabled, numeroRef }: DocumentoRecibidaProps) {
  // Only fills the picker while the invoice has no date. It is not written to the form, so
  // `form.fecha` stays empty until the user picks a day.
  const hoy = hoyMadrid(new Date(useAhora()));
  const { fecha } = form;
  // An empty `fechaRegistro` stands for the invoice's own date. An invoice of late March with
  // nothing set is therefore announced in the VAT of quarter 1.
  const registro = form.fechaRegistro || fecha;
  // Governs both the wording and the emphasis of the caption. The same March invoice registered in
  // April makes this true: the caption names quarter 2, in the warning tone, and says that a note
  // will explain the difference.
  const distinta = registro !== fecha;

  return (
    <Card style={styles.tarjeta}>
      <Campo
        ref={numeroRef}
        label="Número"
        accessibilityLabel="Número de factura"
        // In a field that cannot be typed in, the example would pass for the number.
        placeholder={disabled ? '—' : 'F-2026-0455'}
        autoCorrect={false}
        editable={!disabled}
        value={form.numero}
        onChangeText={(numero) => onChange({ numero })}
      />
      {fecha || !disabled ? (
        <FechaPicker
          label="Fecha"
          numerica
          maxHoy
          disabled={disabled}
          value={fecha || hoy}
          // Today stands in the field, and would pass for the invoice's date.
          help={fecha ? undefined : 'Sin confirmar: toca para elegirla.'}
          onChange={(dia) => onChange(conFecha(form, dia))}
        />
      ) : (
        <Etiqueta label="Fecha">
          <Text>—</Text>
        </Etiqueta>
      )}
      <CampoVencimiento
        fecha={fecha}
        vencimiento={form.vencimiento}
        disabled={disabled}
        onChange={(vencimiento) => onChange({ vencimiento })}
      />
      {fecha ? (
        <View style={styles.registro}>
          <FechaPicker
            label="Fecha de registro (IVA)"
            numerica
            minFecha={fecha}
            disabled={disabled}
            value={registro}
            onChange={(fechaRegistro) => onChange({ fechaRegistro })}
          />
          <Text variant="caption" tone={distinta ? 'warning' : 'muted'} strong={distinta}>
            {`Entra en el IVA del ${trimestreDe(registro)}T. `}
            {distinta
              ? 'Distinta de la fecha de la factura: queda una nota que lo explica.'
              : 'Ponla posterior si el IVA se deduce en otro trimestre.'}
          </Text>
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  tarjeta: { gap: space.m, padding: space.m },
  registro: { gap: space.xs },
});
