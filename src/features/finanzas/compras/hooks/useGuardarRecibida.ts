import { useMutation } from '@tanstack/react-query';

import { mensajeDeError, resultadoDesconocido, sociedadActiva, useSociedad } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { invalidarRecibidas } from '../queries';
import { cuerpoPatch, type FormularioRecibida } from '../rules/formulario';
import { motivoNoContabilizar } from '../rules/motivoNoContabilizar';
import type { Recibida } from '../services/registros';
import { useAccionesRecibida } from './useAccionesRecibida';

interface Revision {
  id: number;
  form: FormularioRecibida;
  rehacerCon: (guardado: Promise<Recibida | null>) => Promise<Recibida | null>;
  onContabilizada: () => void;
}

/** Null in place of the answer of a write that failed, once the user has been told. `enDuda`: that it may have arrived. */
export const oAvisar = <Respuesta>(escritura: Promise<Respuesta>, titulo: string, enDuda = titulo) =>
  escritura.catch((error) => {
    showToast(mensajeDeError(error), 'error', resultadoDesconocido(error) ? enDuda : titulo);
    return null;
  });

/** The two buttons of a review. Both save the form as it was at the tap, and tell their own outcome. */
export function useGuardarRecibida({ id, form, rehacerCon, onContabilizada }: Revision) {
  const acciones = useAccionesRecibida(id);
  const { sociedad } = useSociedad();

  const guardar = () => rehacerCon(oAvisar(acciones.guardar(cuerpoPatch(form)), 'No se pudo guardar'));

  async function dejarEnBorrador() {
    const guardada = await guardar();
    if (!guardada) return;
    void invalidarRecibidas();
    if (guardada.cuadra) showToast('Guardada en la bandeja, sin contabilizar', 'success', 'Borrador');
    else showToast('Guardada en la bandeja, sin contabilizar (aún no cuadra)', 'warning', 'Borrador');
  }

  async function contabilizar() {
    if (motivoNoContabilizar(form)) return;
    const empresa = sociedadActiva();
    const guardada = await guardar();
    if (!guardada) return;
    // It goes by the total that it holds, which somebody may have corrected since this screen was opened.
    if (!guardada.cuadra) {
      void invalidarRecibidas();
      return showToast('El servidor dice que no cuadra: revisa los importes', 'warning', 'Revisión');
    }
    const contabilizada = await oAvisar(
      acciones.contabilizar(empresa),
      'No se pudo contabilizar',
      'No se sabe si se ha contabilizado',
    );
    if (!contabilizada) return;
    const nombre = sociedad?.nombre ?? 'la sociedad';
    showToast(`Contabilizada en Compras de ${nombre}`, 'success', 'Factura contabilizada');
    onContabilizada();
  }

  // A mutation runs the functions of the latest render: a newer record may have rebuilt the form behind a question.
  const { mutateAsync, isPending, variables } = useMutation({
    mutationFn: (accion: 'guardar' | 'contabilizar') =>
      accion === 'guardar' ? dejarEnBorrador() : contabilizar(),
  });

  return {
    enCurso: isPending ? variables : null,
    dejarEnBorrador: () => mutateAsync('guardar'),
    contabilizar: () => mutateAsync('contabilizar'),
  };
}
