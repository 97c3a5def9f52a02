/*
 * Lists the driving school's instructors; a tap on a card opens that person's hours, with the name
 * passed along in the route.
 */
import { useIr } from '@/shared/navigation/useIr';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { ProfesorCard } from '../components/listas/ProfesorCard';
import { useProfesores } from '../queries';

export function ProfesoresScreen() {
  const profesores = useProfesores();
  const ir = useIr();
  // Route parameters travel as text, so the numeric id is converted here.
  const abrir = (personaId: number, nombre: string) =>
    ir({ pathname: '/(app)/profesor-horas/[personaId]', params: { personaId: String(personaId), nombre } });
  // An instructor may come without an id. Such a row is keyed by its position, 'fila-3' for the
  // fourth.
  return (
    <MarcoLista
      query={profesores}
      loadingText="Cargando profesores..."
      keyExtractor={({ id }, index) => (id === null ? `fila-${index}` : String(id))}
      renderRow={(profesor) => <ProfesorCard profesor={profesor} onOpen={abrir} />}
      empty={{ icon: 'users', title: 'No hay profesores', text: 'Los profesores aparecerán aquí' }}
    />
  );
}
