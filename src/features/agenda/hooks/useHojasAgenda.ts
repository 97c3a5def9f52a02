import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { EventoAgenda } from '../services/agenda';
import { useHojasDeClase } from './acciones/useHojasDeClase';
import { useHojasAgendar } from './reserva/useHojasAgendar';

/** Another screen asks for the booking sheet by the route's `agendar`; a new `t` makes it a new request. */
interface Peticion {
  agendar?: string;
  t?: string;
}

/** The sheets that open over the agenda: for something new, for a class, for a work event. */
export function useHojasAgenda({ agendar, t }: Peticion) {
  const nuevas = useHojasAgendar();
  const deClase = useHojasDeClase();
  const [evento, abrirEvento] = useState<EventoAgenda | null>(null);

  const atendida = useRef<string>(null);
  const abrirReserva = useEffectEvent(() => nuevas.abrir('clase'));
  useEffect(() => {
    if (agendar !== '1' || !t || atendida.current === t) return;
    atendida.current = t;
    abrirReserva();
  }, [agendar, t]);

  return { nuevas, deClase, evento, abrirEvento };
}
