import { useMutation } from '@tanstack/react-query';

import { mensajeDeError, useSociedad } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { cuerpoPatch, type FormularioRecibida } from '../rules/formulario';
import type { Recibida } from '../services/registros';
import { useAccionesRecibida } from './useAccionesRecibida';

interface Revision {
  id: number;
  form: FormularioRecibida;
  onGuardada: (recibida: Recibida) => void;
  onContabilizada: () => void;
}

/** Null in place of the answer of a write that failed, once the user has been told. */
export const oAvisar = <Respuesta>(escritura: Promise<Respuesta>, titulo: string) =>
  escritura.catch((error) => {
    showToast(mensajeDeError(error), 'error', titulo);
    return null;
  });

/** The two buttons of a review. Both save the form as it was at the tap, and tell their own outcome. */
export function useGuardarRecibida({ id, form, onGuardada, onContabilizada }: Revision) {
  const acciones = useAccionesRecibida(id);
  const { sociedad } = useSociedad();

  async function guardar() {
    const guardada = await oAvisar(acciones.guardar(cuerpoPatch(form)), 'No se pudo guardar');
    if (guardada) onGuardada(guardada);
    return guardada;
  }

  async function dejarEnBorrador() {
    const guardada = await guardar();
    if (!guardada) return;
    if (guardada.cuadra) showToast('Guardada en la bandeja, sin contabilizar', 'success', 'Borrador');
    else showToast('Guardada en la bandeja, sin contabilizar (aún no cuadra)', 'warning', 'Borrador');
  }

  async function contabilizar() {
    const guardada = await guardar();
    if (!guardada) return;
    // The platform rounds by itself: on an exact half cent it may not agree with the screen.
    if (!guardada.cuadra)
      return showToast('El servidor dice que no cuadra: revisa los importes', 'warning', 'Revisión');
    if (!(await oAvisar(acciones.contabilizar(), 'No se pudo contabilizar'))) return;
    const nombre = sociedad?.nombre ?? 'la sociedad';
    showToast(`Contabilizada en Compras de ${nombre}`, 'success', 'Factura contabilizada');
    onContabilizada();
  }

  const { mutateAsync, isPending, variables } = useMutation({
    mutationFn: ({ tarea }: { accion: 'guardar' | 'contabilizar'; tarea: () => Promise<void> }) => tarea(),
  });

  return {
    enCurso: isPending ? variables.accion : null,
    dejarEnBorrador: () => mutateAsync({ accion: 'guardar', tarea: dejarEnBorrador }),
    contabilizar: () => mutateAsync({ accion: 'contabilizar', tarea: contabilizar }),
  };
}
