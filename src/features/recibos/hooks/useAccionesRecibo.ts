/*
 * Runs the office's actions on one receipt through a single mutation: pedir asks, the mutation
 * sends, and its callbacks refresh the cached data and report the outcome.
 */
import { useMutation } from '@tanstack/react-query';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { useDecir } from '@/shared/ui/feedback/useDecir';

import { invalidarRecibos, recargarRecibo } from '../queries';
import { type Accion, TEXTOS_ACCION } from '../rules/acciones';
import { anularRecibo, eliminarRecibo, resetearFirma } from '../services/recibos';

const ENVIAR = { reset: resetearFirma, anular: anularRecibo, delete: eliminarRecibo };

/** Resets, voids or deletes a receipt: one at a time, each after a question. */
export function useAccionesRecibo(id: string, onEliminado: () => void) {
  const estaDelante = useEstaDelante();
  const decir = useDecir();

  const envio = useMutation({
    mutationFn: (accion: Accion) => ENVIAR[accion](id),
    async onSuccess(_answer, accion) {
      // Awaited, so enCurso stays set until the detail has been asked for again. A deleted receipt
      // is not asked for, as there is nothing left to fetch.
      if (accion !== 'delete') await recargarRecibo(id);
      invalidarRecibos();
      decir('success', 'Éxito', TEXTOS_ACCION[accion].hecho);
      // The user may have left while the request ran; onEliminado must not then move them off
      // another screen.
      if (accion === 'delete' && estaDelante()) onEliminado();
    },
    onError: (_error, accion) => decir('error', 'Error', TEXTOS_ACCION[accion].fallo),
  });

  return {
    enCurso: envio.isPending ? envio.variables : null,
    async pedir(accion: Accion) {
      if (await confirmar({ ...TEXTOS_ACCION[accion].pregunta, danger: true })) envio.mutate(accion);
    },
  };
}
