import { useEffect, useEffectEvent, useState } from 'react';

/** Should the end of a gesture ever get lost, the grid scrolls again after so long. */
const SEGURO_MS = 6000;

/** The key of the block that is lifted, if any. Its host is told whether there is one. */
export function useLevantada(onCambia: (levantada: boolean) => void) {
  const [levantada, setLevantada] = useState<string | null>(null);
  const avisar = useEffectEvent(onCambia);
  useEffect(() => {
    if (levantada === null) return;
    avisar(true);
    const seguro = setTimeout(() => setLevantada(null), SEGURO_MS);
    return () => {
      clearTimeout(seguro);
      avisar(false);
    };
  }, [levantada]);
  return [levantada, setLevantada] as const;
}
