/*
 * Shows a one-line hint until the user closes it, and remembers the closing in device storage so
 * that later mounts render nothing.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone } from '@/shared/ui/theme/tokens';

/**
 * Changing this key would bring the hint back for those who have already closed it.
 */
const CERRADO = 'agenda_gestos_hint_v1';
const almacen = createMmkvStorage();

/** Tells of the gestures that nothing on the screen shows, until it is closed once. */
export function AvisoGestos() {
  // Storage is read once, on mount. A key that was never written is not true, so the hint shows.
  const [cerrado, setCerrado] = useState(() => almacen.getItem(CERRADO) === true);
  if (cerrado) return null;

  function cerrar() {
    // The stored flag serves later mounts, while the state hides this one at once.
    almacen.setItem(CERRADO, true);
    setCerrado(true);
  }

  return (
    <LineaAviso
      style={styles.line}
      right={
        <BotonIcono
          icon="x"
          label="Cerrar aviso"
          accessibilityHint="Oculta este aviso de forma permanente"
          color={tone.navy}
          onPress={cerrar}
        />
      }
    >
      Desliza una clase para firmar o cancelar. Mantenla pulsada para copiarla a otro día.
    </LineaAviso>
  );
}

const styles = StyleSheet.create({
  line: { paddingVertical: space.xs, paddingLeft: space.l, paddingRight: space.xs, borderRadius: 0 },
});
