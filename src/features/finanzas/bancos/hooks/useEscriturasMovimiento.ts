/*
 * Runs the writes of one movement one at a time and reports each outcome in a toast. `escribir` is
 * the common path: it drops a call while another is under way, and on success empties the
 * selection and closes the reason sheet. A match refused for a difference is the exception: its
 * items are kept in `rechazo`, the sheet opens, and confirming there sends them again with the
 * reason.
 */
import { useRef, useState } from 'react';

import {
  codigoDeError,
  diferenciaDeError,
  mensajeDeError,
  useInvalidarBancos,
} from '@/features/finanzas/base';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAccionesMovimiento } from '../queries';
import type { CuerpoCasar } from '../services/movimientos';

type Items = CuerpoCasar['items'];

/** The four writes of a movement, each of which tells its own outcome. `vaciar` empties the selection. */
export function useEscriturasMovimiento(id: number, vaciar: () => void) {
  const acciones = useAccionesMovimiento(id);
  const invalidar = useInvalidarBancos();
  const estaDelante = useEstaDelante();
  // Outlives the closing of the sheet, which only `pideMotivo` controls; the next such refusal
  // replaces it.
  const [rechazo, setRechazo] = useState<{ items: Items; diferencia: number | null } | null>(null);
  const [pideMotivo, setPideMotivo] = useState(false);
  // Two taps can come before the first is drawn.
  const enCurso = useRef(false);

  // Splits failures in two. The three known codes mean that the data on screen is stale, so they
  // go on to the clean-up; others return early and leave the selection for another try.
  function contarFallo(error: unknown) {
    const codigo = codigoDeError(error);
    const mensaje = mensajeDeError(error);
    if (codigo === 'ya_conciliado') showToast('Ya se concilió desde la web', 'warning');
    else if (codigo === 'casado_con_facturas') showToast(mensaje, 'warning');
    else if (codigo === 'documento_no_disponible') showToast(mensaje, 'error', 'No se pudo casar');
    else return showToast(mensaje, 'error', 'No se pudo completar');
    // The books have changed elsewhere: what was chosen, and the lists too, are out of date.
    vaciar();
    setPideMotivo(false);
    void invalidar(id);
  }

  // A call made while another runs is dropped, not queued. The promise resolves after a failed
  // request too, because `alFallar` handles it.
  async function escribir(enviar: () => Promise<unknown>, hecho: string, alFallar = contarFallo) {
    if (enCurso.current) return;
    enCurso.current = true;
    await enviar().then(() => {
      vaciar();
      setPideMotivo(false);
      showToast(hecho, 'success');
    }, alFallar);
    // Reached after success and handled failure alike; without it the first write would block all
    // later ones.
    enCurso.current = false;
  }

  function casar(elegidas: Items, motivo?: string) {
    // Strips contact, number and the like, so only the fields of the request are sent and
    // remembered.
    const items = elegidas.map(({ tipo, id, importe }) => ({ tipo, id, importe }));
    return escribir(
      () => acciones.casar.mutateAsync(motivo ? { items, forzar_diferencia: { motivo } } : { items }),
      `Movimiento casado con ${items.length === 1 ? 'la factura' : `${items.length} facturas`}`,
      (error) => {
        // The sheet opens only for a first try refused with `diferencia` while `estaDelante()`
        // holds. A second refusal, with the reason already given, is told as a plain failure, so
        // the sheet does not open in a loop.
        if (motivo || codigoDeError(error) !== 'diferencia' || !estaDelante()) return contarFallo(error);
        setRechazo({ items, diferencia: diferenciaDeError(error) });
        setPideMotivo(true);
      },
    );
  }

  const conciliar = (apunteId: number) =>
    escribir(
      () => acciones.conciliar.mutateAsync([apunteId]),
      'Movimiento conciliado con el apunte',
      (error) => {
        // The selection stays as it is here, since nothing was booked.
        if (codigoDeError(error) !== 'no_cuadra') return contarFallo(error);
        const texto = 'El apunte tiene que cuadrar al céntimo y en el mismo sentido que el movimiento.';
        showToast(texto, 'error', 'No se pudo conciliar');
      },
    );

  return {
    ocupado: acciones.ocupado,
    casar,
    conciliar,
    descasar: (casacionId: number) =>
      escribir(() => acciones.descasar.mutateAsync(casacionId), 'Casación deshecha'),
    desconciliar: () => escribir(() => acciones.desconciliar.mutateAsync(), 'Conciliación deshecha'),
    /** For the reason sheet, which sends again what was refused, whatever is chosen by now. */
    motivo: {
      visible: pideMotivo,
      diferencia: rechazo?.diferencia ?? null,
      ocupado: acciones.casar.isPending,
      onClose: () => setPideMotivo(false),
      // Does nothing if no match has been refused yet.
      onConfirmar: (motivo: string) => rechazo && casar(rechazo.items, motivo),
    },
  };
}
