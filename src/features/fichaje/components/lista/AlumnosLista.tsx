/*
 * Flattens the day's courses into a single list of rows, where the first row of each course may
 * also draw that course's title. Look options that this component does not use itself pass through
 * to each row, and a tap gives the caller the student together with their course.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Lista } from '@/shared/ui/screen/Lista';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { ordenarPorNombre } from '../../rules/estadoAlumno';
import type { AlumnoDelDia, JornadaCurso } from '../../types';
import { type AspectoFila, FilaAlumno } from './FilaAlumno';

interface AlumnosListaProps extends AspectoFila {
  jornadas: JornadaCurso[];
  onSelect: (alumno: AlumnoDelDia) => void;
  textoVacio?: string;
  /** Each course's name above its rows: when there are several, unless told. */
  mostrarCurso?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The day's students by course and name, each with what they have clocked. */
export function AlumnosLista({
  jornadas,
  onSelect,
  textoVacio = 'No hay alumnos convocados hoy',
  mostrarCurso,
  style,
  ...aspecto
}: AlumnosListaProps) {
  // An explicit `false` wins even with several courses, because `??` falls back to the count only
  // when the prop is left out.
  const conTitulos = mostrarCurso ?? jornadas.length > 1;
  // Courses of 2 and 3 students give 5 rows, with titles at positions 0 and 2. A course without
  // students gives no row, and so no title either.
  const filas = jornadas.flatMap(({ cursoId, nombre, alumnos }) =>
    ordenarPorNombre(alumnos).map((alumno, lugar) => ({
      alumno: { ...alumno, cursoId, cursoNombre: nombre },
      abreCurso: conTitulos && lugar === 0,
    })),
  );
  return (
    <View style={[styles.lista, style]}>
      <Lista
        data={filas}
        keyExtractor={({ alumno }) => String(alumno.inscripcionId)}
        gap={space.s}
        empty={<Vacio icon="users" title={textoVacio} />}
        renderItem={({ item: { alumno, abreCurso } }) => (
          <>
            {abreCurso ? (
              <TituloSeccion capitals style={styles.curso}>
                {alumno.cursoNombre}
              </TituloSeccion>
            ) : null}
            <FilaAlumno alumno={alumno} {...aspecto} onPress={() => onSelect(alumno)} />
          </>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  lista: { flex: 1 },
  curso: { paddingVertical: space.s },
});
