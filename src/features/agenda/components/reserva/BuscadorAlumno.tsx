/*
 * Filters the assigned students in memory by the typed text and hands the pressed one to
 * `onSelect` as an id and a name. The text is state of this component, so each keystroke renders
 * `lista` anew over data that is already loaded. `Carga` gets the query together with `lista`,
 * which turns its data into rows or into an empty notice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { normalizaBusqueda } from '@/shared/format/texto';
import { Icono } from '@/shared/ui/basics/Icono';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space, tone } from '@/shared/ui/theme/tokens';

import { useAlumnosAsignados } from '../../hooks/alumnos/useAlumnosAsignados';
import type { Candidato } from '../../hooks/reserva/useAlumnoReserva';
import type { AlumnosAsignados } from '../../services/alumnos';
import { FilaEleccion } from '../horario/FilaEleccion';

/**
 * Caps the rows drawn, not the search: the cut comes after the filter. With 45 matches the first
 * 30 show, and a longer text brings the others within reach.
 */
const MAXIMO = 30;

/** The instructor's students, to choose one by name. */
export function BuscadorAlumno({ onSelect }: { onSelect: (alumno: Candidato) => void }) {
  const asignados = useAlumnosAsignados();
  const [texto, setTexto] = useState('');
  const buscado = texto.trim();

  function lista({ alumnos }: AlumnosAsignados) {
    // A choice is reported by person id, so students without one are dropped first. The `!` on
    // `alumno_persona_id` below relies on this, and a list made up only of such students counts as
    // empty.
    const todos = alumnos.filter((alumno) => alumno.alumno_persona_id !== null);
    if (todos.length === 0) return <Vacio icon="users" title="No tienes alumnos asignados." />;
    // Both sides pass through the same normalising, so they are compared in one form.
    const hallados = todos.filter((alumno) =>
      normalizaBusqueda(alumno.nombre_completo).includes(normalizaBusqueda(buscado)),
    );
    if (hallados.length === 0)
      return <Vacio icon="search" title={`Ningún alumno coincide con “${buscado}”.`} />;
    return (
      <View style={styles.lista}>
        {hallados.slice(0, MAXIMO).map(({ asignacion_id, alumno_persona_id, nombre_completo }) => {
          // A student without a name goes by id, for example "#57", and `onSelect` receives that
          // same text.
          const nombre = nombre_completo ?? `#${alumno_persona_id}`;
          return (
            <FilaEleccion
              key={asignacion_id}
              icono={<Icono name="user" size={18} color={tone.navy} />}
              texto={nombre}
              onPress={() => onSelect({ personaId: alumno_persona_id!, nombre })}
            />
          );
        })}
      </View>
    );
  }

  return (
    <>
      <Buscador
        autoFocus
        accessibilityLabel="Alumno"
        placeholder="Busca el alumno por nombre"
        value={texto}
        onChangeText={setTexto}
      />
      <Carga query={asignados} error={{ title: 'No se pudieron cargar tus alumnos' }}>
        {lista}
      </Carga>
    </>
  );
}

const styles = StyleSheet.create({ lista: { gap: space.s } });
