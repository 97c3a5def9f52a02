/*
 * Shows the name of the PDF that goes with the email, derived from the invoice number, and groups
 * icon and text into one element for screen readers.
 */
import { View } from 'react-native';

import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { nombreAdjunto } from '../../rules/destinatariosEmail';

export function AdjuntoEmail({ numero }: { numero?: string | null }) {
  const nombre = nombreAdjunto(numero);
  return (
    <View accessible accessibilityLabel={`Adjunto ${nombre}`}>
      <LineaAviso tone="muted" icon="paperclip" title={nombre}>
        Se adjunta la factura en PDF
      </LineaAviso>
    </View>
  );
}
