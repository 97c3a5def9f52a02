import { useEffect, useState } from 'react';

import { network, type NetworkState } from '@/shared/native-safe/network';
import { isConnected } from '@/shared/native-safe/network/isConnected';

import { abrirCaptura, alConectar, cancelarDuplicados, guardarBorrador } from '../guardado/cola';
import type { ResultadoGuardado } from '../types';

/** An open capture's side of its draft's save. `leido`: the stored drafts are in. */
export function useGuardado(clave: string, leido: boolean) {
  const [hecho, setHecho] = useState<{ clave: string; resultado: ResultadoGuardado } | null>(null);

  useEffect(() => abrirCaptura(clave, (resultado) => setHecho({ clave, resultado })), [clave]);

  useEffect(() => {
    if (!leido) return;
    const mirar = (red: NetworkState) => isConnected(red) && alConectar(clave);
    network.current().then(mirar, () => {});
    return network.watch(mirar);
  }, [clave, leido]);

  return {
    resultado: hecho?.clave === clave ? hecho.resultado : null,
    // Handed to a button as it is, it would take the press event for a confirmation.
    guardar: (confirmado?: boolean) => guardarBorrador(clave, confirmado === true),
    reintentarGuardado: () => guardarBorrador(clave),
    confirmarDuplicadosYGuardar: () => guardarBorrador(clave, true),
    cancelarConfirmacionDuplicados: () => cancelarDuplicados(clave),
  };
}
