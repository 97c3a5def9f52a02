import { AppState } from 'react-native';

import type { Pregunta } from './dialogoTipos';
import { mostrarDialogo } from './mostrarDialogo';

const isAway = () => AppState.currentState === 'background' || AppState.currentState === 'inactive';

/** Without a window Android never answers a dialog, and all later ones would wait for ever. */
function inFront() {
  return new Promise<void>((resolve) => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      listener.remove();
      resolve();
    });
  });
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Asks with a dialog; answers with the key of the chosen button, or null when dismissed. Dialogs take turns: on Android
 * a second one would dismiss the first.
 */
export function preguntar<Clave extends string>(pregunta: Pregunta<Clave>): Promise<Clave | null> {
  const answer = last.then(async () => {
    if (isAway()) await inFront();
    return mostrarDialogo(pregunta);
  });
  last = answer.catch(() => {});
  return answer;
}
