/*
 * Lists the students of a session, each with a button to sign or a badge once signed, and covers
 * the loading, failed and empty states of that list. The count in the title and the badges rest on
 * the same test, so they cannot disagree. No state is kept here: a tap passes the student up, and
 * the row of whoever comes back as elegido is marked.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Cargando } from '@/shared/ui/states/Cargando';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import type { useSesionAlumnos } from '../../queries';
import type { AlumnoSesion } from '../../services/firmas/sesiones';

interface AlumnosSesionProps {
  lista: ReturnType<typeof useSesionAlumnos>;
  /** Enrolments that have signed, whether the list knows it yet or not. */
  firmados: number[];
  /**
   * Null while no student is chosen; then no row reads 'Firmando…'.
   */
  elegido: AlumnoSesion | null;
  disabled: boolean;
  onElegir: (alumno: AlumnoSesion) => void;
}

/**
 * Only an explicit false means that there is no enrolment number to expect; a missing or null flag
 * falls through to the number. Without a number the result is falsy, and the row leaves the
 * caption out.
 */
const matriculaDe = ({ tiene_matricula, numero_matricula }: AlumnoSesion) =>
  tiene_matricula === false
    ? 'sin matrícula · solo asistencia'
    : numero_matricula && `matrícula ${numero_matricula}`;

/** The students of a course-A session, and who of them has signed. */
export function AlumnosSesion({ lista, firmados, elegido, disabled, onElegir }: AlumnosSesionProps) {
  // Undefined until a load has succeeded. The error text therefore shows only when there is no
  // list to fall back on, and during a retry the loading state takes its place.
  const alumnos = lista.data?.alumnos;
  // A student found in both sources still counts once, because students are filtered and not
  // signatures. With five students, two of them marked firmada and firmados holding one of those
  // two and a third, the title says 3/5.
  const haFirmado = (alumno: AlumnoSesion) => alumno.firmada || firmados.includes(alumno.id_inscripcion);
  return (
    <Card variant="outlined" style={styles.card}>
      <TituloSeccion>
        Alumnos {alumnos?.length ? `· ${alumnos.filter(haFirmado).length}/${alumnos.length} firmados` : null}
      </TituloSeccion>
      {alumnos ? null : lista.isError && !lista.isFetching ? (
        <>
          <Text tone="muted">No se pudo cargar la lista de alumnos. Puedes firmar tú igualmente.</Text>
          <Button variant="outline" onPress={() => void lista.refetch()}>
            Reintentar
          </Button>
        </>
      ) : (
        <Cargando />
      )}
      {alumnos?.length === 0 ? <Text tone="muted">El curso no tiene alumnos inscritos.</Text> : null}
      {alumnos?.map((alumno) => {
        // Compared by enrolment and not by object, so the mark survives a reload of the list that
        // brings new objects.
        const firmando = alumno.id_inscripcion === elegido?.id_inscripcion;
        const matricula = matriculaDe(alumno);
        return (
          <View key={alumno.id_inscripcion} style={styles.fila}>
            <View style={styles.textos}>
              <Text strong numberOfLines={1}>
                {alumno.nombre}
              </Text>
              {matricula ? (
                <Text variant="caption" tone="muted">
                  {matricula}
                </Text>
              ) : null}
            </View>
            {/* Whoever is chosen keeps the button, or nothing could put their pad away. */}
            {haFirmado(alumno) && !firmando ? (
              <Insignia icon="check" color={tone.success} background={tone.successSoft}>
                firmado
              </Insignia>
            ) : (
              <Button
                size="sm"
                variant={firmando ? 'primary' : 'outline'}
                disabled={disabled}
                accessibilityHint={alumno.nombre}
                onPress={() => onElegir(alumno)}
              >
                {firmando ? 'Firmando…' : 'Firmar'}
              </Button>
            )}
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.s },
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touchTarget },
  textos: { flex: 1 },
});
