/*
 * Sends a purchase entered by hand and then refreshes what it may have changed: the received
 * invoices and, if it started from a bank movement, that movement and the bank data. A failure
 * with an unknown outcome is refreshed like a success, since the purchase may exist. The caller
 * has to render `hoja`, because the confirmation for a repeated save appears there.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import {
  claveFinance,
  mensajeDeError,
  resultadoDesconocido,
  useConfirmar,
  useInvalidarBancos,
} from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { invalidarRecibidas } from '../queries';
import { crearCompraManual } from '../services/recibidas';

export const QUIZA_CREADA = 'Puede que ya se haya creado: compruébalo en Compras antes de repetir.';

/** Saves a purchase entered by hand. Once an outcome has been unknown, every further try asks first, in `hoja`. */
export function useCrearCompra(bancoMovId: number | null) {
  const client = useQueryClient();
  const invalidarBancos = useInvalidarBancos();
  const { pedir, hoja } = useConfirmar();
  const [dudosa, setDudosa] = useState(false);

  function invalidar() {
    void invalidarRecibidas();
    // A purchase that did not start from a movement has no bank data to refresh.
    if (bancoMovId === null) return;
    // Until it has been read again, the movement behind this form would still offer a new document.
    void client.resetQueries({ queryKey: claveFinance('movimiento', bancoMovId) });
    void invalidarBancos(bancoMovId);
  }

  const alta = useMutation({
    mutationFn: (cuerpo: object) => crearCompraManual(cuerpo),
    onSuccess() {
      invalidar();
      showToast(
        bancoMovId === null ? 'Compra creada' : 'Compra creada y casada con el movimiento',
        'success',
      );
    },
    onError(error) {
      showToast(mensajeDeError(error), 'error', 'No se pudo crear');
      // After a failure whose outcome is known there is nothing to reload, and the next try can go
      // straight out.
      if (!resultadoDesconocido(error)) return;
      setDudosa(true);
      invalidar();
    },
  });

  function guardar(cuerpo: object) {
    if (!dudosa) return alta.mutate(cuerpo);
    pedir({
      icono: 'alert-triangle',
      titulo: 'Guardar de nuevo',
      texto: QUIZA_CREADA,
      confirmar: 'Guardar',
      peligro: true,
      // `mutateAsync` gives the confirmation a promise that settles with the save, where `mutate`
      // would return nothing to wait for.
      onConfirmar: () => alta.mutateAsync(cuerpo),
    });
  }

  // `ocupado` stays true after a success, so a form that disables saving with it cannot create the
  // same purchase twice.
  return { guardar, dudosa, ocupado: alta.isPending || alta.isSuccess, creada: alta.data?.id ?? null, hoja };
}
