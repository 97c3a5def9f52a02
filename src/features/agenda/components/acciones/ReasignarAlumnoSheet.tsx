/*
 * Searches the students who can take a class and assigns the one that is tapped. The typed text is
 * debounced into `buscado`, which is part of the query's key, so a new search is a new query.
 * `resultado` then picks between spinner, error and list, and a tap on a row goes to `asignar`.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDebounced } from '@/shared/hooks/useDebounced';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Lista } from '@/shared/ui/screen/Lista';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { useReasignar } from '../../hooks/acciones/useReasignar';
import { fetchAlumnosElegibles } from '../../services/reasignar';
import { FilaElegible } from './FilaElegible';

interface ReasignarAlumnoProps {
  /** The sheet is open while there is one. */
  claseId: number | null;
  /** 09:00–09:45 */
  franja?: string;
  /** Its student has given the slot up. */
  liberada?: boolean;
  onClose: () => void;
  /** Before `onClose`; also when the sheet was closed meanwhile. */
  onReasignada: () => void;
}

/** Puts another student of the centre into a class. What was searched stays for the next class. */
export function ReasignarAlumnoSheet(props: ReasignarAlumnoProps) {
  const visible = props.claseId !== null;
  // On closing, `claseId` turns null in the props; the last open props keep the title, the hours
  // and the query's key as they were. Before the first opening there are none, hence the fallback.
  const { claseId, franja, liberada } = useLastPresent(visible ? props : null) ?? props;
  const [texto, setTexto] = useState('');
  // Typing waits for a pause of 300 ms, so "ana" typed quickly makes one search. Clearing the
  // field asks for no delay, and the full list comes back without that wait.
  const buscado = useDebounced(texto, texto ? 300 : 0);
  const elegibles = useQuery({
    queryKey: ['profesor', 'alumnos-elegibles', claseId, buscado],
    // `enabled` keeps the query from starting while the sheet is closed, which is what the `!`
    // relies on. With both times at 0 no earlier answer is reused: who is eligible is asked
    // afresh.
    queryFn: () => fetchAlumnosElegibles(claseId!, buscado),
    enabled: visible,
    staleTime: 0,
    gcTime: 0,
    retry: false,
  });
  // `asignando` is the `matricula_id` being assigned, or null. While it is set every row is
  // disabled, and only the matching one shows as loading.
  const { asignar, asignando } = useReasignar(props);

  function resultado() {
    // During the pause in typing the data still belongs to the old text, so its rows are held back
    // and cannot be tapped by mistake. A refetch over data already held shows the spinner too.
    if (texto !== buscado || elegibles.isPending || elegibles.isFetching) return <Cargando />;
    if (elegibles.isError)
      return <ErrorCarga title="No se pudieron buscar los alumnos" onRetry={elegibles.refetch} />;
    return (
      <Lista
        data={elegibles.data}
        gap={space.s}
        keyExtractor={(alumno) => String(alumno.matricula_id)}
        renderItem={({ item }) => (
          <FilaElegible
            alumno={item}
            disabled={asignando !== null}
            loading={asignando === item.matricula_id}
            onPress={() => void asignar(item.matricula_id)}
          />
        )}
        empty={
          <Vacio
            icon="users"
            title={
              buscado
                ? 'Ningún alumno de este centro con ese nombre o DNI.'
                : 'No hay alumnos disponibles en este centro.'
            }
          />
        }
      />
    );
  }

  return (
    <Hoja
      visible={visible}
      onClose={props.onClose}
      title={liberada ? 'Asignar alumno al hueco' : 'Cambiar de alumno'}
      subtitle={franja}
      closeButton
      backdropCloses={false}
      scroll={false}
    >
      <View style={styles.buscador}>
        <Buscador placeholder="Nombre o DNI" value={texto} onChangeText={setTexto} />
      </View>
      {resultado()}
    </Hoja>
  );
}

const styles = StyleSheet.create({ buscador: { paddingHorizontal: space.l, paddingBottom: space.xs } });
