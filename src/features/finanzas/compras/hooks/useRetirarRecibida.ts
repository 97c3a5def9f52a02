/*
 * Moves a proposal to another company or discards it, the two kinds of discard only after a
 * question put through the caller's `pedir`. Each write goes through oAvisar, which tells a
 * failure itself, so the caller's callbacks run only after a write that went through.
 */
import { useMutation } from '@tanstack/react-query';

import { type PeticionConfirmar, type Sociedad } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAccionesRecibida } from './useAccionesRecibida';
import { oAvisar } from './useGuardarRecibida';

interface Retirada {
  id: number;
  pedir: (peticion: PeticionConfirmar) => void;
  onRetirada: () => void;
  onRepetir: () => void;
}

/** The three ways in which a proposal leaves the inbox without being posted. */
export function useRetirarRecibida({ id, pedir, onRetirada, onRepetir }: Retirada) {
  const acciones = useAccionesRecibida(id);
  // These writes resolve to undefined, and only a failure caught by oAvisar gives null. The
  // comparison must stay strict with null: a test for truthiness would take each success for a
  // failure.
  const hecho = async (escritura: Promise<void>, titulo: string, enDuda: string) =>
    (await oAvisar(escritura, titulo, enDuda)) !== null;
  const descartar = (motivo: string, titulo: string) =>
    hecho(acciones.descartar(motivo), titulo, 'No se sabe si se ha descartado');

  const mudanza = useMutation({
    async mutationFn({ codigo, nombre }: Sociedad) {
      if (!(await hecho(acciones.mover(codigo), 'No se pudo mover', 'No se sabe si se ha movido'))) return;
      showToast(`Movida a ${nombre}`, 'success', 'Bandeja');
      onRetirada();
    },
  });

  return {
    mover: mudanza.mutate,
    moviendo: mudanza.isPending,
    repetirFoto: () =>
      pedir({
        icono: 'camera',
        titulo: 'Repetir la foto',
        texto: 'Se descarta esta lectura y vuelves a fotografiar la factura.',
        confirmar: 'Repetir',
        // A retake is a discard with its own reason. It shows no toast on success, since onRepetir
        // leads on at once.
        async onConfirmar() {
          if (await descartar('Repetida desde el móvil', 'No se pudo repetir')) onRepetir();
        },
      }),
    descartar: () =>
      pedir({
        icono: 'trash-2',
        titulo: 'Descartar la factura',
        texto: 'Sale de la bandeja y se borra su asiento en borrador. El original se guarda.',
        confirmar: 'Descartar',
        peligro: true,
        async onConfirmar() {
          if (!(await descartar('Descartada desde el móvil', 'No se pudo descartar'))) return;
          showToast('Factura descartada', 'info', 'Bandeja');
          onRetirada();
        },
      }),
  };
}
