/*
 * Lists the courses with a search box whose text goes into the query, so nothing is filtered here.
 * Pressing a course opens its route by id.
 */
import { useState } from 'react';

import { useCursos } from '@/features/asistencia';
import { useIr } from '@/shared/navigation/useIr';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { CursoCard } from '../components/listas/CursoCard';

/** Asks at every change of the text, and for the text as it was typed. */
export function CursosScreen() {
  const [texto, setTexto] = useState('');
  // Empty text sends no filter at all; blanks alone are still sent.
  const cursos = useCursos(texto ? { query: texto } : undefined);
  const ir = useIr();
  // The answer holds its rows in a data field of its own, so they are taken out for MarcoLista
  // while the rest of the query passes unchanged.
  return (
    <MarcoLista
      query={{ ...cursos, data: cursos.data?.data }}
      loadingText="Cargando cursos..."
      keyExtractor={({ id_curso }) => String(id_curso)}
      renderRow={(curso) => <CursoCard curso={curso} onPress={() => ir(`/(app)/curso/${curso.id_curso}`)} />}
      empty={{ icon: 'book-open', title: 'No hay cursos', text: 'Los cursos de formacion apareceran aqui' }}
      search={{
        value: texto,
        onChangeText: setTexto,
        placeholder: 'Buscar cursos...',
        empty: { title: 'Sin resultados', text: 'Prueba con otro termino de busqueda' },
      }}
    />
  );
}
