/*
 * One row of the student list: portrait, name and a line of badges and figures on priority,
 * readiness and classes given. The priority's label and colour come from the rules, the figures
 * from the agenda's record; the row itself adds a badge for a new student and one for a student
 * who is no longer active. Pressing it passes the person's id to onAbrir.
 */
import { StyleSheet, View } from 'react-native';

import type { AlumnoAsignado } from '@/features/agenda';
import { Fila } from '@/shared/ui/basics/Fila';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { accent, signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import { nombreDe, prioridadLabel } from '../rules/textos';
import { AlumnoAvatar } from './AlumnoAvatar';

/**
 * Checked from the top down: 80 is good, 79 and 40 are fair, 39 is grey.
 */
const colorPreparacion = (pct: number) => (pct >= 80 ? signal.good : pct >= 40 ? signal.fair : slate[400]);

interface FilaAlumnoProps {
  alumno: AlumnoAsignado;
  nuevo: boolean;
  onAbrir: (personaId: number) => void;
}

export function FilaAlumno({ alumno, nuevo, onAbrir }: FilaAlumnoProps) {
  const { alumno_persona_id: personaId, pct_preparacion } = alumno;
  // The colour has to be six-digit hex, because the badge's background appends 20 to it as alpha,
  // about 13% opacity.
  const { label, color } = prioridadLabel(alumno.prioridad);
  // Without a person id there is nothing to open, so the row is disabled; the check in onPress
  // also narrows the type for onAbrir.
  return (
    <Fila disabled={!personaId} onPress={() => personaId && onAbrir(personaId)}>
      <AlumnoAvatar personaId={personaId} nombre={alumno.nombre_completo} />
      <View style={styles.textos}>
        <View style={styles.linea}>
          <Text strong style={styles.nombre}>
            {nombreDe(alumno)}
          </Text>
          {nuevo ? (
            <Insignia color={tone.white} background={accent}>
              Nuevo
            </Insignia>
          ) : null}
        </View>
        <View style={styles.linea}>
          {alumno.activo ? null : (
            <Insignia color={tone.danger} background={tone.dangerSoft}>
              Baja
            </Insignia>
          )}
          <Insignia color={color} background={`${color}20`}>
            {label}
          </Insignia>
          <Text variant="caption" strong figures style={{ color: colorPreparacion(pct_preparacion) }}>
            {`${pct_preparacion}% prep.`}
          </Text>
          <Text variant="caption" tone="muted" figures>
            {`${alumno.clases_impartidas_historico} clases`}
          </Text>
        </View>
      </View>
    </Fila>
  );
}

const styles = StyleSheet.create({
  textos: { flex: 1, gap: space.xs },
  linea: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s, rowGap: 2 },
  nombre: { flexShrink: 1 },
});
