/*
 * Shows a phone number in readable form beside the WhatsApp icon, or a warning when there is none
 * to show. The caller words the warning, since a missing number means different things in the two
 * places that use this line.
 */
import { StyleSheet, View } from 'react-native';

import { IconoWhatsApp } from '@/shared/ui/basics/IconoWhatsApp';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import { telefonoLegible } from '../../rules/firma/textos';

interface LineaWhatsAppProps {
  telefono: string | null | undefined;
  /** What it says when there is no number. */
  sinTelefono: string;
}

/** The number that a signer's link goes to. */
export function LineaWhatsApp({ telefono, sinTelefono }: LineaWhatsAppProps) {
  const legible = telefonoLegible(telefono);
  // Tests the formatted text and not the raw value, so a number for which telefonoLegible gives
  // nothing counts as missing too.
  if (!legible)
    return (
      <Text variant="caption" tone="warning">
        {sinTelefono}
      </Text>
    );
  return (
    <View style={styles.linea}>
      <IconoWhatsApp size={16} color={tone.success} />
      <Text strong figures tone="success" style={styles.numero}>
        {legible}
      </Text>
    </View>
  );
}

/**
 * flexShrink keeps a long number within the row, next to the icon.
 */
const styles = StyleSheet.create({
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  numero: { flexShrink: 1 },
});
