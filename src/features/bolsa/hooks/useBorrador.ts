/*
 * Holds the draft of a new offer and passes each change through the rules, which settle school and
 * licence against the current status.
 */
import { useState } from 'react';

import { type Borrador, BORRADOR_INICIAL, conCambios, conEstado } from '../rules/nuevaOferta';
import type { EstadoBolsa } from '../services/estado';

/** The choices of the new offer, kept in step with the status. */
export function useBorrador(estado: EstadoBolsa) {
  const [borrador, setBorrador] = useState(() => conEstado(BORRADOR_INICIAL, estado));
  const [visto, setVisto] = useState(estado);
  // Done while rendering, not in an effect: React renders again at once, before the children see a
  // draft settled for the old status. Setting `visto` is what stops the repetition.
  if (estado !== visto) {
    setVisto(estado);
    setBorrador(conEstado(borrador, estado, visto));
  }
  const cambiar = (cambios: Partial<Borrador>) =>
    setBorrador((actual) => conCambios(actual, estado, cambios));
  return [borrador, cambiar] as const;
}
