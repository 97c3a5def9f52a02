/*
 * Shows a week as a bar with the month and its navigation above a row of day chips. It keeps no
 * state: the caller supplies the days, the active key and the counts, and gets each tap back
 * through a callback. Days are matched by their isoDe string, not by Date object.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { isoDe, mesLegible, sameYMD } from '@/shared/format/calendario';
import { capitalizeFirst } from '@/shared/format/texto';
import { BarraSemana } from '@/shared/ui/date/BarraSemana';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { ChipDia } from './ChipDia';

interface WeekStripProps {
  dias: Date[];
  /**
   * Has to be in the format that isoDe gives, or no chip will show as selected.
   */
  activeKey: string;
  hoy: Date;
  /**
   * Keyed by the isoDe string as well. A day missing from the map counts as 0 appointments.
   */
  citaCountByDay: ReadonlyMap<string, number>;
  onSelectDay: (dia: Date) => void;
  onPrevWeek: () => void;
  onNextWeek: () => void;
  onGoToHoy: () => void;
}

/**
 * Index into dias, not a getDay value, so it holds for weeks that start on Monday. As the middle
 * of seven days it lies in the month with the majority: with three days in one month and four in
 * the next, index 3 is the first day of the next.
 */
const JUEVES = 3;

/**
 * The rest parameter on gathers the four handlers. dias must have at least four entries, because
 * the title reads index 3 with no check.
 */
export const WeekStrip = ({ dias, activeKey, hoy, citaCountByDay, ...on }: WeekStripProps) => (
  <View style={styles.strip}>
    <View style={columna}>
      <BarraSemana
        // The month that has most of the week's days.
        titulo={capitalizeFirst(mesLegible(dias[JUEVES]!))}
        onAnterior={on.onPrevWeek}
        onSiguiente={on.onNextWeek}
        onHoy={on.onGoToHoy}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.dias}>
        {dias.map((dia) => (
          <ChipDia
            key={isoDe(dia)}
            dia={dia}
            citas={citaCountByDay.get(isoDe(dia)) ?? 0}
            esHoy={sameYMD(dia, hoy)}
            selected={isoDe(dia) === activeKey}
            onPress={() => on.onSelectDay(dia)}
          />
        ))}
      </ScrollView>
    </View>
  </View>
);

/**
 * flexGrow on the scroll content lets the chips fill a wide screen, while on a narrow one the row
 * stays wider than the screen and scrolls.
 */
const styles = StyleSheet.create({
  strip: {
    paddingTop: space.xs,
    paddingBottom: space.m,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
    backgroundColor: tone.white,
  },
  dias: { flexGrow: 1, gap: space.xs, paddingTop: space.xs, paddingHorizontal: gutter },
});
