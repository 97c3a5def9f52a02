/*
 * Holds the departure km and the GPS choice for the sheet that starts a class. Opening the sheet
 * fetches the last odometer reading, which prefills the field, and checks the location permission.
 */
import { useEffect, useState } from 'react';

import { hayPermisoGps } from '@/features/recorrido';
import { showToast } from '@/shared/ui/feedback/showToast';

import { getKmEstado } from '../services/km';

/** What the instructor says before a class starts. Each opening of the sheet looks up the odometer and asks for the GPS. */
export function useSalida(claseId: number, abierta: boolean) {
  const [km, setKm] = useState('');
  const [ultimaLectura, setUltimaLectura] = useState<number | null>(null);
  const [quiereGps, setQuiereGps] = useState(true);
  const [sinPermiso, setSinPermiso] = useState(false);

  useEffect(() => {
    if (!abierta) return;
    let vigente = true;
    getKmEstado(claseId).then(
      ({ vehiculo }) => {
        const lectura = vehiculo?.km_actual ?? null;
        if (!vigente || lectura === null) return;
        setUltimaLectura(lectura);
        // What was typed before the answer came is kept. A reading of 0 is remembered but not
        // proposed.
        if (lectura > 0) setKm((escrito) => escrito || String(lectura));
      },
      () => {},
    );
    void hayPermisoGps().then((concedido) => vigente && setSinPermiso(!concedido));
    // Closing the sheet or changing class makes the pending answers of this opening count for
    // nothing.
    return () => {
      vigente = false;
    };
  }, [claseId, abierta]);

  async function alternarGps() {
    // Without permission a tap asks for it again instead of flipping the choice, and a grant turns
    // recording on.
    if (!sinPermiso) return setQuiereGps(!quiereGps);
    if (await hayPermisoGps()) {
      setSinPermiso(false);
      setQuiereGps(true);
    } else
      showToast(
        'Sin permiso de ubicación no se puede grabar el recorrido. Actívalo en Ajustes.',
        'warning',
        'Ubicación',
      );
  }

  return { km, setKm, ultimaLectura, quiereGps, sinPermiso, alternarGps };
}
