import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import { dateDe, isoDe, sameYMD } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { useTodayKey } from '@/shared/hooks/useTodayKey';

/** Another screen asks for a day by the route's `dia`; a new `t` makes it a new request. */
interface Peticion {
  dia?: string;
  t?: string;
}

/**
 * The day that the agenda shows. Each time the screen comes to the front that is today, unless a day was asked for or
 * the instructor returns from a class.
 */
export function useDiaAgenda({ dia, t }: Peticion, semanal: boolean) {
  const hoyKey = useTodayKey();
  // Null is today, and on the next morning that day.
  const [otroDia, setOtroDia] = useState<string | null>(null);
  // In a weekly view: the selected day is shown as a list, in place of the grid.
  const [abierto, setAbierto] = useState(false);
  const atendida = useRef<string>(null);
  const vuelveDeClase = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const conservar = vuelveDeClase.current;
      vuelveDeClase.current = false;
      const pedido = t && typeof dia === 'string' && atendida.current !== `${dia}|${t}` ? dateDe(dia) : null;
      if (pedido) atendida.current = `${dia}|${t}`;
      else if (conservar) return;
      setOtroDia(pedido && !sameYMD(pedido, new Date()) ? isoDe(pedido) : null);
      setAbierto(semanal && pedido !== null);
    }, [dia, t, semanal]),
  );

  const hoy = dateDe(hoyKey)!;
  const diaSel = otroDia ? dateDe(otroDia)! : hoy;
  const elegir = (otro: Date) => setOtroDia(sameYMD(otro, hoy) ? null : isoDe(otro));
  return {
    hoy,
    diaSel,
    semanal,
    conRejilla: semanal && !abierto,
    elegir,
    elegirHoy: () => elegir(hoy),
    avanzar: (dias: number) => elegir(addDays(diaSel, dias)),
    abrir(otro: Date) {
      elegir(otro);
      setAbierto(true);
    },
    cerrar: () => setAbierto(false),
    /** Call it before a class is opened on a screen of its own. */
    conservarAlVolver() {
      vuelveDeClase.current = true;
    },
  };
}

export type DiaAgenda = ReturnType<typeof useDiaAgenda>;
