import { Alert } from 'react-native';

import type { Pregunta } from './dialogoTipos';

/** For `preguntar` alone. Asks with the system's own dialog; answers with the key of the chosen button, or null when dismissed. */
export function mostrarDialogo<Clave extends string>({
  title,
  text,
  buttons,
  dismissable = true,
}: Pregunta<Clave>): Promise<Clave | null> {
  return new Promise((resolve) => {
    Alert.alert(
      title,
      text,
      buttons.map(({ key, text, style }) => ({
        text,
        style,
        onPress: () => resolve(key),
      })),
      { cancelable: dismissable, onDismiss: () => resolve(null) },
    );
  });
}
