import { useStore } from 'zustand';

import { juntarMarcas } from '../rules/marcas';
import type { ColaFichajes } from '../jobs/crearCola';
import type { MarcaFichaje } from '../types';

/**
 * Gives a student's marks of a day: the platform's, and those that this device has sent or still has to send. Of what
 * was sent before `sabidoHasta` (ms), the platform's list has the last word: the office may have deleted it.
 */
export function useMarcas(cola: ColaFichajes, fecha: string | undefined, sabidoHasta = 0) {
  const enviados = useStore(cola.store, (state) => state.enviados);
  const pendientes = useStore(cola.store, (state) => state.pendingEventos);
  return (inscripcionId: number, dePlataforma?: MarcaFichaje[]) => {
    const propias = [
      ...enviados.filter(({ enviadoEn }) => !dePlataforma || enviadoEn >= sabidoHasta),
      ...pendientes.map(({ evento }) => evento),
    ];
    return juntarMarcas(
      dePlataforma ?? [],
      propias.filter((uno) => uno.fecha === fecha && uno.inscripcionId === inscripcionId),
    );
  };
}
