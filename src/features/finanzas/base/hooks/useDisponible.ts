/*
 * Turns the company's rights, and for writes the connection too, into a flag with its reason: a
 * null reason means available.
 */
import { useNetworkStatus } from '@/shared/offline/useNetworkStatus';

import { motivoCaptura, motivoEscritura } from '../rules/disponibilidad';
import { useSociedad } from './useSociedad';

const disponibilidad = (motivo: string | null) => ({ disponible: motivo === null, motivo });

function useDerechos() {
  const { sociedad, puedeEscribir } = useSociedad();
  return { sociedadElegida: sociedad !== null, puedeEscribir };
}

/** Whether a write can be offered now, and if not, why. */
export function useEscrituraDisponible() {
  const { isConnected } = useNetworkStatus();
  return disponibilidad(motivoEscritura({ conectado: isConnected, ...useDerechos() }));
}

/**
 * The connection is not passed on here, so being offline does not by itself change the answer.
 */
export const useCapturaDisponible = () => disponibilidad(motivoCaptura(useDerechos()));
