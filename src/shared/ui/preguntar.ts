import { Alert } from 'react-native';

import type { Pregunta } from './dialogoTipos';

/** Asks with the system's own dialog; answers with the key of the chosen button, or null when dismissed. */
export function preguntar<Clave extends string>({
  titulo,
  texto,
  botones,
}: Pregunta<Clave>): Promise<Clave | null> {
  return new Promise((resolve) => {
    Alert.alert(
      titulo,
      texto,
      botones.map(({ clave, texto: text, estilo }) => ({
        text,
        style: estilo,
        onPress: () => resolve(clave),
      })),
      { cancelable: true, onDismiss: () => resolve(null) },
    );
  });
}
