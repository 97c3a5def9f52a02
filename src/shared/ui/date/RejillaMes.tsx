/*
 * Lays out a month in weekday columns and works out for each day whether it is chosen, today or
 * off; `Dia` only draws the result. Nothing is remembered here: a tap goes to `onSelect` with its
 * date, and the mark moves when the parent passes a new `selected`. Cells without a date are drawn
 * as empty boxes, so that the days keep to their columns.
 */
import { type Insets, Pressable, StyleSheet, View } from 'react-native';

import { buildSemanas, DOW, fechaLegible, isoDe, sameYMD } from '@/shared/format/calendario';

import { Text } from '../basics/Text';
import { useApagado } from '../forms/Quieto';
import { slate, space, tone, touchTarget } from '../theme/tokens';

/** Monday and Sunday answer in the margin too. The days between have no room to spare: their cells touch. */
const REACH: Record<number, Insets> = { 0: { left: space.m }, 6: { right: space.m } };

interface RejillaMesProps {
  /**
   * Only its year and month are read; the day in it makes no difference.
   */
  month: Date;
  /**
   * With null no day is marked.
   */
  selected: Date | null;
  today: Date;
  /** Days that cannot be chosen; any can when left out. */
  isOut?: (date: Date) => boolean;
  onSelect: (date: Date) => void;
}

/** The days of a month, a row for each week. It is as high as the longest month, so that nothing below it moves. */
export function RejillaMes({ month, selected, today, isOut = () => false, onSelect }: RejillaMesProps) {
  // Turns off all the days at once, whatever `isOut` says.
  const off = useApagado();
  return (
    <View>
      <View style={styles.week}>
        {DOW.map((initial) => (
          <Text key={initial} variant="caption" tone="muted" style={styles.initial} aria-hidden>
            {initial}
          </Text>
        ))}
      </View>
      <View style={styles.weeks}>
        {buildSemanas(month.getFullYear(), month.getMonth()).map((semana, week) => (
          <View key={week} style={styles.week}>
            {semana.map((date, cell) =>
              date ? (
                <Dia
                  key={cell}
                  date={date}
                  label={fechaLegible(isoDe(date), today)}
                  isSelected={selected !== null && sameYMD(date, selected)}
                  isToday={sameYMD(date, today)}
                  disabled={off || isOut(date)}
                  hitSlop={REACH[cell]}
                  onPress={() => onSelect(date)}
                />
              ) : (
                <View key={cell} style={styles.cell} />
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

interface DiaProps {
  date: Date;
  label: string;
  isSelected: boolean;
  isToday: boolean;
  /**
   * Stops the press, greys the figure and is also told to a screen reader.
   */
  disabled: boolean;
  /**
   * Set for the first and last columns only; the cells between them get undefined.
   */
  hitSlop?: Insets;
  onPress: () => void;
}

/**
 * Later styles win over earlier ones. Today keeps its ring when it is chosen, but its figure turns
 * from navy to white so that it shows on the navy fill. A day that is both off and chosen has a
 * white figure too, not a grey one.
 */
function Dia({ date, label, isSelected, isToday, disabled, hitSlop, onPress }: DiaProps) {
  return (
    <Pressable
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: isSelected, disabled }}
      style={styles.cell}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.circle,
            pressed && styles.pressed,
            isToday && styles.today,
            isSelected && styles.selected,
          ]}
        >
          <Text
            figures
            maxFontSizeMultiplier={1.4}
            style={[
              isToday && styles.todayFigure,
              disabled && styles.outFigure,
              isSelected && styles.selectedFigure,
            ]}
          >
            {date.getDate()}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * `weeks` reserves six rows because a month can touch six weeks: 31 days that begin on a Saturday
 * leave five cells empty before them, which makes 36, one more than five rows hold.
 */
const styles = StyleSheet.create({
  week: { flexDirection: 'row', paddingHorizontal: space.m },
  initial: { flex: 1, paddingVertical: space.s, textAlign: 'center' },
  weeks: { minHeight: 6 * touchTarget },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', height: touchTarget },
  circle: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: 20 },
  pressed: { backgroundColor: slate[100] },
  today: { borderWidth: 1.5, borderColor: tone.navy },
  todayFigure: { color: tone.navy, fontWeight: '600' },
  outFigure: { color: slate[300] },
  selected: { backgroundColor: tone.navy },
  selectedFigure: { color: tone.white, fontWeight: '600' },
});
