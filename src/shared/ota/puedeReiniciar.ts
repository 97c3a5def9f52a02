import { haySinGuardar } from '@/shared/hooks/sinGuardar';
import { queryClient } from '@/shared/query/queryClient';
import { confirmar } from '@/shared/ui/feedback/dialogos';

/** Something is being written, or waits to be handed in: a restart would take it. */
export const hayAlgoAMedias = () => queryClient.isMutating() > 0 || haySinGuardar();

/** Asks whoever would lose something by a restart of the app. */
export const puedeReiniciar = async () =>
  !hayAlgoAMedias() ||
  confirmar({
    title: 'Hay cambios sin guardar',
    text: 'Si actualizas ahora, se pierden. La versión nueva se aplicará sola la próxima vez que abras la aplicación.',
    yes: 'Actualizar',
    no: 'Ahora no',
    danger: true,
  });
