import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { hoyMadrid } from '@/shared/format/diasContables';
import { redondear2 } from '@/shared/format/importes';

import { mensajeDeError, resultadoDesconocido } from '../rules/errores';
import {
  type CuentaElegida,
  cuerpoCuenta,
  type CuerpoMovimiento,
  validarMovimiento,
} from '../rules/movimiento';
import type { Duda } from './useDuda';

export interface DatosMovimiento {
  visible: boolean;
  pendiente: number;
  cuenta: CuentaElegida | null;
  duda: Duda;
  onConfirmar: (cuerpo: CuerpoMovimiento) => Promise<unknown>;
  /** Loads anew what shows the document beside its own query: lists, summary, home panel. */
  invalidar: () => unknown;
  onClose: () => void;
}

const alPrincipio = (pendiente: number) => ({
  texto: String(pendiente).replace('.', ','),
  fecha: hoyMadrid(),
  fallo: null as string | null,
});

/** One opening of the payment sheet: what is entered, whether it will do, and its confirmation. */
export function useFormularioMovimiento(datos: DatosMovimiento) {
  const { visible, cuenta, duda } = datos;
  const [entrada, setEntrada] = useState(() => alPrincipio(datos.pendiente));
  const cambiar = (cambios: Partial<typeof entrada>) => setEntrada((antes) => ({ ...antes, ...cambios }));

  const envio = useMutation({
    mutationFn: ({ cuerpo }: { cuerpo: CuerpoMovimiento; pendiente: number }) => datos.onConfirmar(cuerpo),
    onSuccess: () => datos.onClose(),
    onError(error, { pendiente }) {
      cambiar({ fallo: mensajeDeError(error) });
      if (!resultadoDesconocido(error)) return;
      duda.anotar(pendiente);
      void datos.invalidar();
    },
  });
  const ocupado = envio.isPending || envio.isSuccess;

  // A change that this sheet may have caused itself must not offer the rest on a live button.
  const [visto, setVisto] = useState(datos.pendiente);
  if (visto !== datos.pendiente) {
    setVisto(datos.pendiente);
    if (visible && !ocupado && duda.pendienteAntes === undefined) setEntrada(alPrincipio(datos.pendiente));
  }

  const pendiente = ocupado ? envio.variables.pendiente : datos.pendiente;
  const validacion = validarMovimiento(entrada.texto, pendiente, cuenta);
  const resto = validacion.ok ? redondear2(pendiente - validacion.importe) : 0;
  const puedeConfirmar = visible && validacion.ok && !ocupado && !duda.sinReleer;

  function confirmar() {
    if (!puedeConfirmar || cuenta === null) return;
    cambiar({ fallo: null });
    // The user has seen the document as it stands: from here on, a change is this attempt's.
    duda.olvidar();
    const importe = resto > 0 ? { importe: validacion.importe } : null;
    envio.mutate({ cuerpo: { ...importe, fecha: entrada.fecha, ...cuerpoCuenta(cuenta) }, pendiente });
  }

  return { ...entrada, cambiar, pendiente, validacion, resto, ocupado, puedeConfirmar, confirmar };
}
