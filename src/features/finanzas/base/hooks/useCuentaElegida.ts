/*
 * Loads the bank accounts and keeps the chosen one in step with them, passing the choice through
 * cuentaVigente on each render.
 */
import { useState } from 'react';

import { type CuentaElegida, cuentaVigente } from '../rules/movimiento';
import { useCuentasBancarias } from './useCuentasBancarias';

/** The accounts on offer, asked for while `enabled`, and the one that is chosen. */
export function useCuentaElegida({ enabled = true, permitirAdministrador = false }) {
  const bancos = useCuentasBancarias({ enabled });
  const administrador = permitirAdministrador ? bancos.cuentaAdministrador : null;
  const [elegida, elegir] = useState<CuentaElegida | null>(null);
  const cuenta = cuentaVigente(elegida, bancos.cuentas, administrador !== null);
  // Corrected while rendering, so a choice that no longer holds is replaced before anything is
  // drawn; it settles once cuentaVigente returns the stored value itself.
  if (cuenta !== elegida) elegir(cuenta);
  return { bancos, administrador, cuenta, elegir };
}

export type CuentaAElegir = ReturnType<typeof useCuentaElegida>;
