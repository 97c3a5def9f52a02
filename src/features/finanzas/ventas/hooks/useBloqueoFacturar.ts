import { MOTIVO_NO_FACTURAR, useEscrituraDisponible, useSociedad } from '@/features/finanzas/base';

/** Why this profile cannot issue anything right now, if so. */
export function useBloqueoFacturar(): string | null {
  const { motivo } = useEscrituraDisponible();
  const { listo, puedeFacturar } = useSociedad();
  return motivo ?? (listo && !puedeFacturar ? MOTIVO_NO_FACTURAR : null);
}
