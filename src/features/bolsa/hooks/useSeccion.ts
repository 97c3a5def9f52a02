import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';

const SECCIONES = ['ofertas', 'candidatos', 'contratos', 'reputacion'] as const;
export type SeccionBolsa = (typeof SECCIONES)[number];

const esSeccionBolsa = (valor: unknown): valor is SeccionBolsa => SECCIONES.includes(valor as SeccionBolsa);

/** The segment that is shown: the instructor's choice, or the one that the route's `seccion` has asked for since. */
export function useSeccion() {
  const router = useRouter();
  const [pedida] = [useLocalSearchParams<{ seccion?: string | string[] }>().seccion].flat();
  const [seccion, setSeccion] = useState(esSeccionBolsa(pedida) ? pedida : 'ofertas');
  const [atendida, setAtendida] = useState(pedida);
  if (pedida !== atendida) {
    setAtendida(pedida);
    if (esSeccionBolsa(pedida)) setSeccion(pedida);
  }

  function elegir(otra: SeccionBolsa) {
    setSeccion(otra);
    // The next notification brings the same value, which has to be a change again.
    if (pedida) router.setParams({ seccion: undefined });
  }

  return [seccion, elegir] as const;
}
