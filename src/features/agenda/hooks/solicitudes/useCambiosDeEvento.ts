import { franjaEscrita } from '@/shared/format/horas';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { mensajeCambiado } from '../../rules/solicitud';
import type { EventoAgenda } from '../../services/agenda';
import { type CambioEvento, mensajeErrorAgenda } from '../../services/eventos';
import { useBorrarEvento, useEditarEvento } from './useSolicitudes';

/** Saves or deletes the event of a sheet and says how it went. After a failure the sheet stays as it is. */
export function useCambiosDeEvento(evento: EventoAgenda, visible: boolean, onClose: () => void) {
  const edicion = useEditarEvento();
  const borrado = useBorrarEvento();
  const sigueAbierta = useSigueAbierta(visible);

  function hecho(texto: string, titulo: string) {
    showToast(texto, 'success', titulo);
    if (sigueAbierta()) onClose();
  }

  function guardar(cambio: CambioEvento) {
    edicion.mutateAsync({ id: evento.claseId, cambio }).then(
      (nuevo) => hecho(mensajeCambiado(evento.etiqueta, nuevo), 'Guardado'),
      (error) =>
        showToast(mensajeErrorAgenda(error, 'No se pudo guardar el cambio.'), 'error', 'No guardado'),
    );
  }

  async function borrar() {
    const seguro = await confirmar({
      title: `¿Borrar ${evento.etiqueta.toLowerCase()}?`,
      text: `${franjaEscrita(evento)}. La oficina recibirá el aviso.`,
      yes: 'Borrar',
      danger: true,
    });
    if (!seguro) return;
    await borrado.mutateAsync(evento.claseId).then(
      () => hecho(`${evento.etiqueta} borrado.`, 'Borrado'),
      (error) => showToast(mensajeErrorAgenda(error, 'No se pudo borrar.'), 'error', 'No borrado'),
    );
  }

  return { guardar, borrar, ocupado: [edicion, borrado].some((una) => una.isPending || una.isSuccess) };
}
