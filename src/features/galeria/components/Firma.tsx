/*
 * Tries the signature pad: each signature it hands over is added to a list, the count is shown,
 * and the newest is drawn as an image from its string.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';
import { slate, space } from '@/shared/ui/theme/tokens';

export function Firma() {
  const [firmas, setFirmas] = useState<string[]>([]);
  // Stands in for a send in progress: only the button flips it, and the pad is disabled meanwhile.
  const [busy, setBusy] = useState(false);
  // Undefined while the list is empty, which keeps the image out.
  const last = firmas.at(-1);
  return (
    <View style={{ gap: space.l }}>
      <SignaturePad onSignature={(firma) => setFirmas([...firmas, firma])} disabled={busy} />
      <Button variant="ghost" onPress={() => setBusy(!busy)}>
        {busy ? 'Terminar el envío' : 'Enviando'}
      </Button>
      <Text tone="muted">Firmas recibidas: {firmas.length}</Text>
      {last ? (
        <Image
          source={{ uri: last }}
          accessibilityLabel="Firma recibida"
          resizeMode="contain"
          style={{ height: 120, backgroundColor: slate[100] }}
        />
      ) : null}
    </View>
  );
}
