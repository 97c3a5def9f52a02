import { Fragment, type ReactNode, useState } from 'react';

interface CadaAperturaProps {
  visible: boolean;
  /** A sheet and the state that it starts with. */
  children: ReactNode;
}

/**
 * Starts a sheet afresh each time it opens, also while the one before it is still on its way out. Before the first time it
 * is not there at all.
 */
export function CadaApertura({ visible, children }: CadaAperturaProps) {
  const [was, setWas] = useState(visible);
  const [opening, setOpening] = useState(visible ? 1 : 0);
  if (visible !== was) {
    setWas(visible);
    if (visible) setOpening(opening + 1);
  }
  return opening > 0 ? <Fragment key={opening}>{children}</Fragment> : null;
}
