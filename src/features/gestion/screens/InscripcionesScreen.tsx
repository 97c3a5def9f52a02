/*
 * Lists the enrolments with a search that waits for the typing to pause before it asks. The field
 * shows texto at once, while the request follows a delayed and trimmed copy of it.
 */
import { useState } from 'react';

import { useDebounced } from '@/shared/hooks/useDebounced';
import { useIr } from '@/shared/navigation/useIr';
import { showToast } from '@/shared/ui/feedback/showToast';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { InscripcionCard } from '../components/listas/InscripcionCard';
import { useInscripciones } from '../queries';

const sinDetalle = () => showToast('El detalle de la inscripción aún no está disponible en la app', 'info');

export function InscripcionesScreen() {
  const [texto, setTexto] = useState('');
  const query = useDebounced(texto).trim();
  // Blanks alone trim to empty text, and then no filter is sent.
  const inscripciones = useInscripciones(query ? { query } : undefined);
  const ir = useIr();
  // The search is marked as loading only while a filter is set, so the first load or a plain
  // refresh leaves the field alone.
  return (
    <MarcoLista
      query={inscripciones}
      loadingText="Cargando inscripciones..."
      keyExtractor={({ id_inscripcion }) => String(id_inscripcion)}
      renderRow={(item) => <InscripcionCard item={item} onPress={sinDetalle} />}
      empty={{ icon: 'user-plus', title: 'No hay inscripciones', text: 'Las inscripciones apareceran aqui' }}
      search={{
        value: texto,
        onChangeText: setTexto,
        placeholder: 'Buscar por nombre o DNI...',
        loading: inscripciones.isFetching && query !== '',
        empty: { title: 'Sin resultados', text: 'Prueba con otro termino de busqueda' },
      }}
      add={{ label: 'Nuevo alumno', onPress: () => ir('/(app)/alumno/nuevo') }}
    />
  );
}
