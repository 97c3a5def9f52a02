/*
 * Edits the kind and number of an identity document and offers the camera and NFC readers. It is
 * fully controlled: what it shows comes from values, and each edit goes out through onChange. The
 * readers are merely started here, and what they find has to come back through values.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { space } from '@/shared/ui/theme/tokens';

import type { ValoresContacto } from '../../rules/formulario';

/**
 * Pastillas takes pairs of value and label, which are the same word here: 'DNI' becomes ['DNI',
 * 'DNI'].
 */
const TIPOS = (['DNI', 'NIE', 'Pasaporte'] as const).map((tipo) => [tipo, tipo] as const);
/**
 * Placeholders by document kind; they check nothing about the number typed.
 */
const EJEMPLOS = { DNI: '12345678A', NIE: 'X1234567A', Pasaporte: 'Numero de pasaporte' };

export interface CampoDocumentoProps {
  values: ValoresContacto;
  /**
   * Disables the two reader buttons; the pills and the box take no notice of it here.
   */
  isSubmitting: boolean;
  /**
   * Carries just the changed field, so the owner must merge it. Switching the kind leaves the
   * number as it was.
   */
  onChange: (cambio: Partial<ValoresContacto>) => void;
  onScanDni: () => void;
  onNfcScan: () => void;
}

/** The kind and number of a document, with the two readers that can fill them in. */
export const CampoDocumento = ({
  values,
  isSubmitting,
  onChange,
  onScanDni,
  onNfcScan,
}: CampoDocumentoProps) => (
  <View style={styles.campo}>
    <View style={styles.cabecera}>
      <Text variant="caption" strong tone="muted" aria-hidden style={styles.etiqueta}>
        Documento de identidad
      </Text>
      <Button variant="outline" size="sm" icon="camera" disabled={isSubmitting} onPress={onScanDni}>
        Foto
      </Button>
      <Button variant="outline" size="sm" icon="material:nfc" disabled={isSubmitting} onPress={onNfcScan}>
        NFC
      </Button>
    </View>
    <Pastillas
      label="Tipo de documento"
      options={TIPOS}
      value={values.tipo_documento}
      onChange={(tipo_documento) => onChange({ tipo_documento })}
    />
    <Caja
      accessibilityLabel="Documento de identidad"
      placeholder={EJEMPLOS[values.tipo_documento]}
      autoCapitalize="characters"
      autoCorrect={false}
      value={values.dni_nie}
      onChangeText={(dni_nie) => onChange({ dni_nie })}
    />
  </View>
);

const styles = StyleSheet.create({
  campo: { gap: space.s },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  etiqueta: { flex: 1 },
});
