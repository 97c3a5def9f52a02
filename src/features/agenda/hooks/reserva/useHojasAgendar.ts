import { useEffect, useEffectEvent, useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

export type HojaAgendar = 'clase' | 'solicitar';

/** A day at its midnight and a time on it, on the device's clock. */
export interface HuecoElegido {
  fecha: Date;
  hora: number;
  minuto: number;
}

interface Estado {
  abierta?: HojaAgendar;
  /** The one that opens when the other has gone. */
  siguiente?: HojaAgendar;
  /** A slot is for the sheet that it was chosen for, also after a visit to the other. */
  huecos?: Partial<Record<HojaAgendar, HuecoElegido>>;
}

const CAMBIO_MS = 600;

/** Which of the booking sheet and the request sheet is open. `HojasAgendar` draws them. */
export function useHojasAgendar() {
  const [{ abierta, siguiente, huecos }, setEstado] = useState<Estado>({});
  const [usadas, setUsadas] = useState(false);
  if (abierta && !usadas) setUsadas(true);
  const estaDelante = useEstaDelante();

  const mostrar = useEffectEvent(() => setEstado(estaDelante() ? { abierta: siguiente, huecos } : {}));
  useEffect(() => {
    if (!siguiente) return;
    const timer = setTimeout(mostrar, CAMBIO_MS);
    return () => clearTimeout(timer);
  }, [siguiente]);

  return {
    abierta,
    huecos,
    /** One has been opened: until then a screen need not draw them. */
    usadas,
    abrir: (hoja: HojaAgendar, hueco?: HuecoElegido) =>
      setEstado({ abierta: hoja, huecos: { [hoja]: hueco } }),
    cambiarHoja: (hoja: HojaAgendar) => setEstado({ siguiente: hoja, huecos }),
    cerrar: () => setEstado({}),
  };
}
