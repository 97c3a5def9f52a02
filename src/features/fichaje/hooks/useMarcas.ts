import { useStore } from 'zustand';

import { juntarMarcas } from '../rules/marcas';
import type { ColaFichajes } from '../services/crearCola';
import type { MarcaFichaje } from '../types';

/** Gives a student's marks of a day: the platform's, and those that this device has sent or still has to send. */
export function useMarcas(cola: ColaFichajes, fecha: string | undefined) {
  const enviados = useStore(cola.store, (state) => state.enviados);
  const pendientes = useStore(cola.store, (state) => state.pendingEventos);
  const delDia = [...enviados, ...pendientes.map(({ evento }) => evento)].filter(
    (uno) => uno.fecha === fecha,
  );
  return (inscripcionId: number, dePlataforma: MarcaFichaje[] = []) =>
    juntarMarcas(
      dePlataforma,
      delDia.filter((uno) => uno.inscripcionId === inscripcionId),
    );
}
