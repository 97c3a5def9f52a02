/*
 * Wraps the reopening call of useAccionesRecibida in a mutation: a failure is told in a toast, and
 * the caller's `alTerminar` runs after success and failure alike.
 */
import { useMutation } from '@tanstack/react-query';

import { mensajeDeError } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAccionesRecibida } from './useAccionesRecibida';

/** Sends a purchase back to the review. */
export function useReabrir(id: number, alTerminar: () => void) {
  const { reabrir } = useAccionesRecibida(id);
  return useMutation({
    mutationFn: () => reabrir(),
    onError: (error) => showToast(mensajeDeError(error), 'error', 'No se pudo editar'),
    onSettled: alTerminar,
  });
}
