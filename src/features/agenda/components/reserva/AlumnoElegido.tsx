/*
 * Shows the chosen student as a selected row whose press clears the choice through
 * `alumno.elegir(null)`, and below it whatever the enrolment query yields. A single enrolment
 * becomes the row's detail, an empty list raises an alert, and several become a radio group of
 * chips that report the pick to `elegirMatricula`. No state is held here: the query, the chosen id
 * and both setters come in with `alumno`.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Chip } from '@/shared/ui/forms/Chip';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { AlumnoReserva } from '../../hooks/reserva/useAlumnoReserva';
import { etiquetaMatricula } from '../../rules/matricula';
import { AvisoFallo } from '../horario/AvisoFallo';
import { FilaEleccion } from '../horario/FilaEleccion';

/** The student of the booking, and the enrolment that it is charged to. */
export function AlumnoElegido({ nombre, alumno }: { nombre: string; alumno: AlumnoReserva }) {
  // `matriculas` is undefined until there is data, so while loading, or after a failure that left
  // nothing, neither the alert nor the chips appear. Only a loaded, empty list says that there is
  // no active enrolment.
  const { data: matriculas, isLoading } = alumno.matriculas;
  return (
    <>
      <FilaEleccion
        elegida
        icono={<Icono name="user" size={18} color={tone.navy} />}
        texto={nombre}
        // A blank keeps the line's place, so that the hours below do not move when it arrives.
        detalle={matriculas?.length === 1 ? etiquetaMatricula(matriculas[0]!) : isLoading ? ' ' : undefined}
        label={`Alumno ${nombre}`}
        hint="Pulsa para cambiar de alumno"
        loading={isLoading}
        onPress={() => alumno.elegir(null)}
      />
      <AvisoFallo consulta={alumno.matriculas}>No se pudieron cargar sus matrículas.</AvisoFallo>
      {matriculas?.length === 0 ? (
        <View accessibilityRole="alert">
          <LineaAviso tone="danger">Sin matrícula activa</LineaAviso>
        </View>
      ) : null}
      {matriculas && matriculas.length > 1 ? (
        <View accessibilityRole="radiogroup" aria-label="Categoría" style={styles.matriculas}>
          {matriculas.map((matricula) => (
            <Chip
              quiet
              key={matricula.id_matricula}
              label={`Categoría ${etiquetaMatricula(matricula)}`}
              selected={matricula.id_matricula === alumno.matriculaId}
              onPress={() => alumno.elegirMatricula(matricula.id_matricula)}
              style={styles.matricula}
            >
              {etiquetaMatricula(matricula)}
            </Chip>
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * The chips grow to share the width of their row and wrap onto the next when they no longer fit.
 */
const styles = StyleSheet.create({
  matriculas: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  matricula: { flexGrow: 1 },
});
