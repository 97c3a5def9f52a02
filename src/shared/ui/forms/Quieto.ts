import { createContext, use } from 'react';

/**
 * `<Quieto value={guardando}>` around a form turns its fields off while it is being written: what somebody typed or chose
 * meanwhile would be lost under a message of success. Buttons have their own `disabled` and `loading`.
 */
export const Quieto = createContext(false);

/** Whether a field is off: by itself, or with its form. */
export function useApagado(disabled = false) {
  const quieto = use(Quieto);
  return disabled || quieto;
}
