/*
 * Chooses between two headers by the layout of the agenda and connects both to the same day state.
 * Above a grid, the arrows move the selected day by a whole week; above a list, the strip picks
 * single days and tells the agenda when it goes back a week, through retroceder.
 */
import { StyleSheet, View } from 'react-native';

import { sameYMD } from '@/shared/format/calendario';
import { Button } from '@/shared/ui/basics/Button';
import { BarraSemana } from '@/shared/ui/date/BarraSemana';
import { slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import type { AgendaCargada } from '../../hooks/dia/useAgendaCargada';
import type { DiaAgenda } from '../../hooks/dia/useDiaAgenda';
import { etiquetaSemana } from '../../rules/semana';
import { SemanaDias } from './SemanaDias';

/** The way to other days: the week's arrows above a grid, the strip of days above a list. */
export function CabeceraAgenda({ dia, agenda }: { dia: DiaAgenda; agenda: AgendaCargada }) {
  const { semana } = agenda;
  // "Hoy" is left out when the week on show already contains today.
  if (dia.conRejilla)
    return (
      <View style={styles.head}>
        <BarraSemana
          titulo={etiquetaSemana(semana)}
          onAnterior={() => dia.avanzar(-7)}
          onSiguiente={() => dia.avanzar(7)}
          onHoy={semana.some((uno) => sameYMD(uno, dia.hoy)) ? undefined : dia.elegirHoy}
        />
      </View>
    );
  // The way back to the grid appears if the day was opened from a weekly view. The last entry of
  // agenda.dias limits how far the strip can go forward, so that list must not be empty.
  return (
    <View style={[styles.head, styles.aboveList]}>
      {dia.semanal ? (
        <Button
          variant="ghost"
          icon="grid"
          accent={tone.navy}
          accessibilityLabel="Volver a la vista semanal"
          style={styles.back}
          onPress={dia.cerrar}
        >
          {etiquetaSemana(semana)}
        </Button>
      ) : null}
      <SemanaDias
        pasadoSeleccionable
        diaSel={dia.diaSel}
        hoy={dia.hoy}
        hasta={agenda.dias.at(-1)!}
        claseCountByDay={agenda.claseCountByDay}
        onSelect={dia.elegir}
        onSemanaAnterior={agenda.retroceder}
        onHoy={dia.elegirHoy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    paddingHorizontal: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
    backgroundColor: tone.white,
  },
  aboveList: { paddingBottom: space.s },
  back: { minHeight: touchTarget, marginHorizontal: touchTarget },
});
