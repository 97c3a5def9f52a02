import { Fragment, type ReactNode, useState } from 'react';

interface CadaAperturaProps {
  visible: boolean;
  /** A sheet and the state that it starts with. */
  children: ReactNode;
}

/** Starts a sheet afresh each time it opens, also while the one before it is still on its way out. */
export function CadaApertura({ visible, children }: CadaAperturaProps) {
  const [was, setWas] = useState(visible);
  const [opening, setOpening] = useState(0);
  if (visible !== was) {
    setWas(visible);
    if (visible) setOpening(opening + 1);
  }
  return <Fragment key={opening}>{children}</Fragment>;
}
