import { useEffect, useState } from 'react';

import { abrirCaptura, cancelarDuplicados, guardarBorrador, reanudar } from '../jobs/guardado/cola';
import type { ResultadoGuardado } from '../types';

/** An open capture's side of its draft's save. `leido`: the stored drafts are in. */
export function useGuardado(clave: string, leido: boolean) {
  const [hecho, setHecho] = useState<{ clave: string; resultado: ResultadoGuardado } | null>(null);

  useEffect(() => abrirCaptura(clave, (resultado) => setHecho({ clave, resultado })), [clave]);

  useEffect(() => {
    if (leido) void reanudar(clave);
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
