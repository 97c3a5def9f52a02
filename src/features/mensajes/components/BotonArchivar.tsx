/*
 * Puts an icon button into the navigation header through `Stack.Screen` and adds nothing to the
 * screen's body. A press asks for the opposite of `archivada` and tells the result in a toast.
 */
import { Stack } from 'expo-router';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { showToast } from '@/shared/ui/feedback/showToast';
import { tone } from '@/shared/ui/theme/tokens';

import { useArchivarConversacion } from '../queries';

interface BotonArchivarProps {
  alumnoId: number;
  archivada: boolean;
  onHecho: () => void;
}

/** Stands in the screen's header: archives the open conversation, or restores it. */
export function BotonArchivar({ alumnoId, archivada, onHecho }: BotonArchivarProps) {
  const { mutateAsync, isPending } = useArchivarConversacion();
  const estaDelante = useEstaDelante();

  const archivarDesdeHilo = () =>
    mutateAsync({ alumnoId, archivar: !archivada }).then(
      () => {
        // `archivada` is the value from the render that was pressed, so the words fit the request
        // even if the prop has changed since.
        showToast(archivada ? 'Conversación restaurada' : 'Conversación archivada', 'success');
        // After a slow request the user may be elsewhere, where `onHecho` must not act.
        if (estaDelante()) onHecho();
      },
      () => showToast('No se pudo archivar. Inténtalo de nuevo.', 'error', 'Error'),
    );

  const headerRight = () => (
    <BotonIcono
      icon={archivada ? 'mci:archive-arrow-up-outline' : 'mci:archive-arrow-down-outline'}
      label={archivada ? 'Restaurar conversación' : 'Archivar conversación'}
      color={tone.navy}
      disabled={isPending}
      onPress={archivarDesdeHilo}
    />
  );
  return <Stack.Screen options={{ headerRight }} />;
}
