import { type DatosReprogramacion, enDuda, errorClaseLegible, useReprogramarClase } from '@/features/agenda';
import { errorField } from '@/shared/api/ApiError';
import { dateDe } from '@/shared/format/calendario';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

/**
 * Re-dates a class. A refusal that the instructor may overrule is asked about, and what they confirm adds up. Once the
 * sheet is closed nothing is asked any more: the refusal is only told.
 */
export function useGuardarFecha(
  claseId: number,
  visible: boolean,
  onClose: () => void,
  onCambiada: (dia: Date) => void,
) {
  const { mutateAsync, isPending } = useReprogramarClase();
  const sigueAhi = useSigueAbierta(visible);

  /** Gives the flag with which to try again, if the instructor wants to. */
  async function insistir(error: unknown) {
    const legible = errorClaseLegible(errorField(error, 'code'), errorField(error, 'mensaje', 'error'));
    const { titulo, mensaje, campoConfirmacion } = legible;
    if (!campoConfirmacion || !sigueAhi()) return showToast(mensaje, 'error', titulo);
    if (await confirmar({ title: titulo, text: mensaje, yes: 'Guardar igualmente' }))
      return campoConfirmacion;
  }

  async function handleGuardar(datos: DatosReprogramacion) {
    let input = datos;
    while (true) {
      const fallo = await mutateAsync({ claseId, input }).then(
        () => null,
        (error: Error) => error,
      );
      if (!fallo || enDuda(fallo)) onCambiada(dateDe(datos.fecha)!);
      if (!fallo) break;
      const campo = await insistir(fallo);
      if (!campo) return;
      input = { ...input, [campo]: true };
    }
    showToast('Clase actualizada.', 'success', 'Guardado');
    if (sigueAhi()) onClose();
  }

  return { handleGuardar, guardando: isPending };
}
