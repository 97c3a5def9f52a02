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

interface Intento {
  cuerpo: CuerpoMovimiento;
  pendiente: number;
  /** It follows a try of unknown outcome. */
  repetido: boolean;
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
    mutationKey: duda.mutationKey,
    mutationFn({ cuerpo, pendiente }: Intento) {
      duda.anotar(pendiente);
      return datos.onConfirmar(cuerpo);
    },
    onSuccess() {
      duda.olvidar();
      datos.onClose();
    },
    onError(error, { repetido }) {
      cambiar({ fallo: mensajeDeError(error) });
      // The refusal of a second try says nothing about the first.
      if (!repetido && !resultadoDesconocido(error)) return duda.olvidar();
      duda.releer();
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
  const puedeConfirmar = visible && validacion.ok && !ocupado && !duda.enCamino && !duda.sinReleer;

  function confirmar() {
    if (!puedeConfirmar || cuenta === null) return;
    cambiar({ fallo: null });
    const importe = resto > 0 ? { importe: validacion.importe } : null;
    envio.mutate({
      cuerpo: { ...importe, fecha: entrada.fecha, ...cuerpoCuenta(cuenta) },
      pendiente,
      repetido: duda.pendienteAntes !== undefined,
    });
  }

  return { ...entrada, cambiar, pendiente, validacion, resto, ocupado, puedeConfirmar, confirmar };
}
