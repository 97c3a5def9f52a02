/*
 * Derives the day's three figures from the list of sessions on each render and puts a pressable
 * row for the clock below them. It keeps no state, so the figures follow the list, and an empty
 * list gives three zeros.
 */
import { StyleSheet } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, tone } from '@/shared/ui/theme/tokens';

import type { SesionHoy } from '../../services/sesiones';
import { StatBox } from '../StatBox';

/** The day's figures, and the way to the course-day clock. */
export function ResumenDia({ sesiones, onFichaje }: { sesiones: SesionHoy[]; onFichaje: () => void }) {
  // Only 'completa' counts; a roll taken in part is left out.
  const completas = sesiones.filter(({ estado_lista }) => estado_lista === 'completa').length;
  // Adds up enrolments, not distinct people: sessions with 12 and 8 enrolled give 20, even if
  // someone attends both.
  const alumnos = sesiones.reduce((suma, { total_inscritos }) => suma + total_inscritos, 0);
  return (
    <>
      <Card variant="outlined" padding="sm" style={styles.cifras}>
        <StatBox label="Sesiones" value={sesiones.length} color={tone.navy} />
        <StatBox label="Completas" value={completas} color={signal.good} />
        <StatBox label="Alumnos" value={alumnos} color={tone.navy} />
      </Card>
      <Fila onPress={onFichaje}>
        <Icono name="edit-3" color={tone.navy} />
        <Text strong style={styles.texto}>
          Fichaje de jornada
        </Text>
      </Fila>
    </>
  );
}

const styles = StyleSheet.create({ cifras: { flexDirection: 'row' }, texto: { flex: 1 } });
