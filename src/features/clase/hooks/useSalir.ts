import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { useVolver } from '@/shared/navigation/useVolver';

export const AGENDA = '/(app)/(profesor)/(tabs)/agenda';

/** These screens are opened by links too: with nothing behind them, the way back leads to the agenda. */
export const useVolverAAgenda = () => useVolver(AGENDA);

/** For a screen whose work is done: it goes back once, and only while it is in front, so that it closes no other. */
export function useSalir(deEntrada = false) {
  const [saliendo, setSaliendo] = useState(deEntrada);
  const delante = useIsFocused();
  const volver = useEffectEvent(useVolverAAgenda());
  useEffect(() => {
    if (saliendo && delante) volver();
  }, [saliendo, delante]);
  return { saliendo, salir: () => setSaliendo(true) };
}
