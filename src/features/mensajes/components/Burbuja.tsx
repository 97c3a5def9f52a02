/*
 * Draws one message of a conversation, with a line below it for the class it concerns and its
 * delivery state. The direction decides the side, the colours and whether the office's label
 * appears. The delivery icon belongs to outgoing messages only, and a tap on the chip hands the
 * class back to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { ClaseHilo, MensajeHilo } from '../services/mensajes';
import { ChipClase } from './ChipClase';

/**
 * `name` and `color` are spread into the icon, while `label` is taken out for screen readers.
 */
const ENTREGAS = {
  pendiente: { name: 'clock', color: slate[500], label: 'Pendiente' },
  fallido: { name: 'alert-triangle', color: '#f87171', label: 'Fallido' },
  entregado: { name: 'check', color: slate[500], label: 'Entregado' },
} as const;

function EstadoIcono({ estado }: { estado: string | null }) {
  // Only the two named states are told apart. Null or any other value shows the check of
  // "Entregado", so a new state needs its own case here as well as in `ENTREGAS`.
  const { label, ...icono } = ENTREGAS[estado === 'pendiente' || estado === 'fallido' ? estado : 'entregado'];
  return (
    <View accessible role="img" aria-label={label}>
      <Icono {...icono} size={16} />
    </View>
  );
}

interface BurbujaProps {
  mensaje: MensajeHilo;
  /**
   * Null or undefined leaves the chip out.
   */
  clase: ClaseHilo | null | undefined;
  onAbrirClase: (clase: ClaseHilo) => void;
}

/** One message: the student's at the left, the instructor's and the office's at the right. */
export function Burbuja({ mensaje, clase, onAbrirClase }: BurbujaProps) {
  // Any direction but this one goes to the right, in white on a dark bubble.
  const delAlumno = mensaje.direccion === 'alumno_profesor';
  const deOficina = mensaje.direccion === 'oficina_alumno';
  return (
    <View style={[styles.mensaje, !delAlumno && styles.saliente]}>
      {deOficina ? (
        <Text variant="caption" tone="muted" strong style={styles.oficina}>
          Oficina
        </Text>
      ) : null}
      <View style={[styles.burbuja, delAlumno ? styles.recibida : styles.enviada, deOficina && styles.gris]}>
        <Text selectable tone={delAlumno ? 'ink' : 'white'}>
          {mensaje.texto}
        </Text>
      </View>
      <View style={styles.pie}>
        {clase ? <ChipClase clase={clase} onPress={() => onAbrirClase(clase)} /> : null}
        {delAlumno ? null : <EstadoIcono estado={mensaje.entrega_estado} />}
      </View>
    </View>
  );
}

/**
 * `gris` has to follow `enviada` in the bubble's style array: both set the background, and the
 * later one wins.
 */
const styles = StyleSheet.create({
  mensaje: { alignItems: 'flex-start', gap: space.xs, paddingVertical: space.s },
  saliente: { alignItems: 'flex-end' },
  oficina: { textTransform: 'uppercase' },
  burbuja: { maxWidth: '82%', paddingVertical: space.s, paddingHorizontal: space.m, borderRadius: radius.m },
  recibida: { borderBottomLeftRadius: space.xs, backgroundColor: slate[100] },
  enviada: { borderBottomRightRadius: space.xs, backgroundColor: tone.navy },
  gris: { backgroundColor: slate[600] },
  pie: { flexDirection: 'row', alignItems: 'center', gap: space.s, maxWidth: '100%' },
});
