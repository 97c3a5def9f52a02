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

const DOUBLE_TAP_MS = 500;

let last: Promise<unknown> = Promise.resolve();
/** The latest question, until it is answered. */
let open: { words: string; at: number } | null = null;

/**
 * Asks with a dialog; answers with the key of the chosen button, or null when dismissed. Dialogs take turns: on Android
 * a second one would dismiss the first.
 */
export function preguntar<Clave extends string>(pregunta: Pregunta<Clave>): Promise<Clave | null> {
  const asked = { words: JSON.stringify(pregunta), at: Date.now() };
  // The second of two taps would have its turn too, and ask the same again.
  if (open?.words === asked.words && asked.at - open.at < DOUBLE_TAP_MS) return Promise.resolve(null);
  open = asked;
  const answer = last.then(async () => {
    if (isAway()) await inFront();
    const key = await mostrarDialogo(pregunta);
    if (open === asked) open = null;
    return key;
  });
  last = answer.catch(() => {});
  return answer;
}
