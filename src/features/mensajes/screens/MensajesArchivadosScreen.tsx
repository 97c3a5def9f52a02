/*
 * Lists the archived conversations and opens each thread marked as archived, which is the state
 * its archive button receives.
 */
import { Pantalla } from '@/shared/ui/screen/Pantalla';

import { ListaConversaciones } from '../components/ListaConversaciones';
import { useAbrirHilo } from '../hooks/useAbrirHilo';

export function MensajesArchivadosScreen() {
  const abrir = useAbrirHilo(true);
  return (
    <Pantalla scroll={false}>
      <ListaConversaciones archivadas onAbrir={abrir} />
    </Pantalla>
  );
}
