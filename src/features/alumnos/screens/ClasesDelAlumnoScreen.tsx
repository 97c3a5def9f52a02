/*
 * Lists a student's class history under a header with two dates and a count. Only a usable id from
 * the route mounts `Historico`, which loads the history by itself. The list of assigned students
 * supplies just the title, so the history also opens for a student who is not in it. After a
 * failed refresh the error view replaces the classes.
 */
import { Stack, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type ClaseHistorica, type HistoricoClasesAlumno, useAlumnosAsignados } from '@/features/agenda';
import { useIr } from '@/shared/navigation/useIr';
import { contar } from '@/shared/format/texto';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { AlumnoNoEncontrado } from '../components/AlumnoNoEncontrado';
import { Datos } from '../components/Datos';
import { FilaClaseHistorica } from '../components/FilaClaseHistorica';
import { useHistoricoAlumno } from '../queries';
import { sinDatosTrasFallo } from '../rules/sinDatosTrasFallo';
import { formatFecha } from '../rules/textos';

/**
 * Shared by the header's caption and the empty list, which appear together when there are no
 * classes.
 */
const SIN_CLASES = 'Sin clases registradas';

/** Every class that a student has had, with whichever instructor. */
export function ClasesDelAlumnoScreen() {
  const id = idDeEnlace(useLocalSearchParams().id);
  // While the list loads, or if the student is not in it, this is undefined and the title falls
  // back to "Clases".
  const alumno = useAlumnosAsignados().data?.alumnos.find((uno) => id && uno.alumno_persona_id === id);
  return (
    <Pantalla scroll={false}>
      <Stack.Screen options={{ title: alumno?.nombre_completo ?? 'Clases' }} />
      {id ? <Historico personaId={id} /> : <AlumnoNoEncontrado />}
    </Pantalla>
  );
}

/**
 * Kept apart from the screen because a hook cannot be called conditionally: here
 * `useHistoricoAlumno` runs with a real id.
 */
function Historico({ personaId }: { personaId: number }) {
  const ir = useIr();
  const consulta = useHistoricoAlumno(personaId);
  const recarga = useRecarga(consulta);
  // Route parameters travel as text, hence "1" as the flag and not a boolean. The date goes along
  // with the id.
  const abrir = ({ id, fecha }: ClaseHistorica) =>
    ir({ pathname: '/(app)/(profesor)/clase/[id]', params: { id, fecha, historial: '1' } });
  // Row keys join `fuente` and `id`, so classes from different sources stay distinct even if their
  // ids are equal.
  return (
    <Carga
      query={sinDatosTrasFallo(consulta)}
      error={{ icon: 'alert-triangle', title: 'Error al cargar el histórico de clases' }}
    >
      {(historico) => (
        <Lista
          {...recarga}
          data={historico.clases}
          keyExtractor={({ fuente, id }) => `${fuente}-${id}`}
          renderItem={({ item }) => <FilaClaseHistorica clase={item} onAbrir={() => abrir(item)} />}
          ListHeaderComponent={<Cabecera {...historico} />}
          empty={<Vacio icon="calendar" title={SIN_CLASES} />}
        />
      )}
    </Carga>
  );
}

/**
 * Receives the whole history spread into props. Either date may be missing, and is then passed on
 * as it is, since `formatFecha` needs a text. The count is the length of the loaded list.
 */
const Cabecera = ({ clases, fecha_alta, ultima_clase }: HistoricoClasesAlumno) => (
  <View style={styles.cabecera}>
    <Datos
      datos={[
        { icon: 'calendar', label: 'Alta', value: fecha_alta && formatFecha(fecha_alta) },
        { icon: 'clock', label: 'Última clase', value: ultima_clase && formatFecha(ultima_clase) },
      ]}
    />
    <Text variant="caption" tone="muted">
      {clases.length > 0 ? `${contar(clases.length, 'clase')} · histórico completo` : SIN_CLASES}
    </Text>
  </View>
);

const styles = StyleSheet.create({ cabecera: { gap: space.m, marginBottom: space.m } });
