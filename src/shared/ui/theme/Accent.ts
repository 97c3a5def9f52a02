import { createContext, use } from 'react';

import { accent } from './tokens';

/**
 * An area with a colour of its own puts `<Accent value={…}>` around its layout's body or its screen: buttons, fields,
 * switches, pills and spinners below it take that colour, so that nobody paints over them.
 */
export const Accent = createContext<string | undefined>(undefined);

/** A piece's own colour, else its area's, else the edition's. */
export function useAccent(own?: string) {
  const ofArea = use(Accent);
  return own ?? ofArea ?? accent;
}
