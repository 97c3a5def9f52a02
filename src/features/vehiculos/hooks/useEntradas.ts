import { useRef, useState } from 'react';
import { shallow } from 'zustand/shallow';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';

import { useFotosEnUso } from './useFotosEnUso';

interface Entrada<Campos> {
  id: number;
  vehiculoId: number;
  campos: Campos;
  guardando: boolean;
}

/**
 * The entries of a sheet whose form outlives its closing. Each is one vehicle's, and stays until it is saved. While one is
 * on its way the sheet opens on a fresh one; the first comes back, should it be refused, with the next opening.
 */
export function useEntradas<Campos extends { fileUri: string | null }>(vacia: Campos) {
  const [entradas, setEntradas] = useState<Entrada<Campos>[]>([]);
  const [abierta, setAbierta] = useState<number | null>(null);
  const ultimoId = useRef(0);
  // The sheet slides out with what it showed.
  const entrada = useLastPresent(entradas.find(({ id }) => id === abierta) ?? null);
  useFotosEnUso(entradas.map(({ campos }) => campos.fileUri));
  useSinGuardar(entradas.some(({ campos }) => !shallow(campos, vacia)));

  const poner = (id: number, cambios: (antes: Entrada<Campos>) => Partial<Entrada<Campos>>) =>
    setEntradas((antes) => antes.map((una) => (una.id === id ? { ...una, ...cambios(una) } : una)));

  function cambiarDe(id: number, cambios: Partial<Campos> | ((antes: Campos) => Partial<Campos>)) {
    const de = typeof cambios === 'function' ? cambios : () => cambios;
    poner(id, ({ campos }) => ({ campos: { ...campos, ...de(campos) } }));
  }

  return {
    visible: abierta !== null,
    vehiculoId: entrada?.vehiculoId,
    campos: entrada?.campos ?? vacia,
    guardando: entrada?.guardando ?? false,
    cerrar: () => setAbierta(null),
    /** Gives the entry's number, for what is read for it later. */
    abrir(vehiculoId: number, cambios: Partial<Campos> = {}) {
      const libre = entradas.find((una) => una.vehiculoId === vehiculoId && !una.guardando);
      const id = libre?.id ?? (ultimoId.current += 1);
      if (!libre) setEntradas((antes) => [...antes, { id, vehiculoId, campos: vacia, guardando: false }]);
      cambiarDe(id, cambios);
      setAbierta(id);
      return id;
    },
    cambiar: (cambios: Partial<Campos>) => entrada && cambiarDe(entrada.id, cambios),
    cambiarDe,
    /** Once the open entry is saved it goes, and the sheet closes if it still shows it. */
    async guardar(peticion: (vehiculoId: number) => Promise<unknown>) {
      if (!entrada) return;
      const { id, vehiculoId } = entrada;
      poner(id, () => ({ guardando: true }));
      try {
        await peticion(vehiculoId);
      } catch (error) {
        poner(id, () => ({ guardando: false }));
        throw error;
      }
      setEntradas((antes) => antes.filter((una) => una.id !== id));
      setAbierta((antes) => (antes === id ? null : antes));
    },
  };
}
