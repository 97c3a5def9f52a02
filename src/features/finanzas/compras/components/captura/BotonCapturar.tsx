/*
 * Draws a floating button whose tap either starts a capture or shows a toast with the reason why
 * none can be made.
 */
import { StyleSheet } from 'react-native';

import { useCapturaDisponible } from '@/features/finanzas/base';
import { BotonFlotante } from '@/shared/ui/basics/BotonFlotante';
import { showToast } from '@/shared/ui/feedback/showToast';
import { useMargenInferior } from '@/shared/ui/screen/useMargenInferior';
import { space } from '@/shared/ui/theme/tokens';

/** Floats over the inbox. Where no invoice can be captured, a tap says why. */
export function BotonCapturar({ onPress }: { onPress: () => void }) {
  const { motivo } = useCapturaDisponible();
  const bottom = useMargenInferior(space.l);
  // The button keeps a handler even when it is off, because that tap is what explains the reason.
  // The same motivo also replaces the usual hint.
  return (
    <BotonFlotante
      label="Nueva factura recibida"
      hint={motivo ?? 'Escáner, galería o PDF'}
      off={motivo !== null}
      style={[styles.boton, { bottom }]}
      onPress={motivo ? () => showToast(motivo, 'info', 'Recibidas') : onPress}
    />
  );
}

const styles = StyleSheet.create({ boton: { position: 'absolute', right: space.l } });
