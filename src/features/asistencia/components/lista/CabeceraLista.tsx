/*
 * Sums up one session's roll above the list: times, optional topic, a progress bar and the counts
 * in words. Everything is worked out from the students passed in, so a new mark shows as soon as
 * the caller passes the changed list.
 */
import { StyleSheet, View } from 'react-native';

import { Barra } from '@/shared/ui/basics/Barra';
import { Text } from '@/shared/ui/basics/Text';
import { signal, space } from '@/shared/ui/theme/tokens';

import { cuantosEstan } from '../../rules/lista';
import type { ListaSesion } from '../../services/listas';
import type { AlumnoSesion } from '../../types';

interface CabeceraListaProps {
  sesion: NonNullable<ListaSesion['sesion']>;
  students: AlumnoSesion[];
}

/** Which session this is, and how far its roll has come. */
export function CabeceraLista({
  sesion: { hora_inicio, hora_fin, horas, tema },
  students,
}: CabeceraListaProps) {
  // Any state counts as registered, absent included. With 12 of 20 marked the bar stands at 100 *
  // 12 / 20 = 60; for an empty roll the divisor becomes 1, which gives 0 instead of NaN.
  const marcados = students.filter(({ estado }) => estado).length;
  return (
    <View style={styles.cabecera}>
      <View>
        <Text variant="headline" figures>
          {`${hora_inicio} - ${hora_fin}${horas === null ? '' : ` (${horas}h)`}`}
        </Text>
        {tema ? (
          <Text tone="muted" numberOfLines={2} style={styles.tema}>
            {tema}
          </Text>
        ) : null}
      </View>
      <Barra
        thin
        label="Alumnos registrados"
        color={signal.good}
        percent={(100 * marcados) / (students.length || 1)}
      />
      <Text variant="caption" tone="muted" figures>
        {`${marcados}/${students.length} registrados - ${cuantosEstan(students, 'presente')} presentes`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cabecera: { gap: space.s },
  tema: { fontStyle: 'italic' },
});
