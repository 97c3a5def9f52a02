/*
 * Shows a student's attendance state and reports the one that a tap asks for. It stores nothing:
 * onMark goes to the caller, and the new state appears when the student comes back changed. A
 * known state gives one button that leads to the next state, otherwise two quick buttons are
 * offered.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { radius, space, touchTarget } from '@/shared/ui/theme/tokens';

import { estadoConocido, siguienteEstado } from '../../rules/lista';
import type { AlumnoSesion, EstadoAsistencia } from '../../types';

/**
 * The Record type demands an entry for each attendance state, so adding one to the type fails to
 * compile until it is given a look here. Colours must be six-digit hex, since fondo appends the
 * alpha.
 */
const ESTADOS: Record<EstadoAsistencia, { label: string; color: string; icon: NombreIcono }> = {
  presente: { label: 'Presente', color: '#22c55e', icon: 'check-circle' },
  ausente: { label: 'Ausente', color: '#ef4444', icon: 'x-circle' },
  retraso: { label: 'Retraso', color: '#f59e0b', icon: 'clock' },
  justificado: { label: 'Justificado', color: '#3b82f6', icon: 'info' },
  na: { label: 'N/A', color: '#94a3b8', icon: 'minus-circle' },
};

/**
 * State and icon of the quick buttons, in display order. The other states are reached by tapping
 * on from one of these.
 */
const RAPIDOS = [
  ['presente', 'check'],
  ['ausente', 'x'],
] as const;

/**
 * Returns the style function that Pressable calls with its pressed state. '#22c55e' turns into
 * '#22c55e20' at rest, about 13% opaque, and '#22c55e40' under the finger, about 25%.
 */
const fondo =
  (color: string) =>
  ({ pressed }: { pressed: boolean }) => [styles.boton, { backgroundColor: color + (pressed ? '40' : '20') }];

interface EstadoAlumnoProps {
  student: AlumnoSesion;
  onMark: (estado: EstadoAsistencia) => void;
}

/** The row's state, which a tap moves on to the next; without one, a button each for present and absent. */
export function EstadoAlumno({ student, onMark }: EstadoAlumnoProps) {
  // A falsy result means there is no state to show, and the quick buttons are drawn instead.
  const estado = estadoConocido(student);
  if (estado) {
    const { label, color, icon } = ESTADOS[estado];
    // Worked out before the tap so that the accessibility hint can name the state it leads to.
    const siguiente = siguienteEstado(estado);
    return (
      <View style={styles.sitio}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${student.nombre_completo}: ${label}`}
          accessibilityHint={`Cambia a ${ESTADOS[siguiente].label}`}
          onPress={() => onMark(siguiente)}
          style={fondo(color)}
        >
          <Icono name={icon} size={16} color={color} />
          <Text variant="caption" strong style={{ color }}>
            {label}
          </Text>
        </Pressable>
        {/* It comes up under the finger that tapped a quick button. */}
        <SegundoToque />
      </View>
    );
  }
  // These buttons show only an icon, so the accessibility label has to carry both the state and
  // the student's name.
  return (
    <View style={styles.sitio}>
      {RAPIDOS.map(([rapido, icon]) => (
        <Pressable
          key={rapido}
          accessibilityRole="button"
          accessibilityLabel={`Marcar ${rapido} a ${student.nombre_completo}`}
          onPress={() => onMark(rapido)}
          style={fondo(ESTADOS[rapido].color)}
        >
          <Icono name={icon} size={22} color={ESTADOS[rapido].color} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // One width for every state, so that the buttons beside it stay where they are.
  sitio: { flexDirection: 'row', gap: space.s, minWidth: 112 },
  boton: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: touchTarget,
    paddingHorizontal: space.s,
    borderRadius: radius.m,
  },
});
