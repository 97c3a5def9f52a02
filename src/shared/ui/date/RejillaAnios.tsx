/*
 * Lists the years from `first` to `last` in rows of three and reports the one that is tapped. Once
 * the list has a layout it jumps to the chosen year, with an offset worked out from the fixed row
 * height and not measured.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '../basics/Text';
import { radius, slate, space, tone } from '../theme/tokens';

/**
 * Both the height of a cell and the step of the scroll sum, so the two cannot drift apart.
 */
const ROW_HEIGHT = 52;
const PER_ROW = 3;

interface RejillaAniosProps {
  selected: number;
  first: number;
  last: number;
  onSelect: (year: number) => void;
}

/** Years to choose from, scrolled to the chosen one. */
export function RejillaAnios({ selected, first, last, onSelect }: RejillaAniosProps) {
  const list = useRef<ScrollView>(null);
  // Both ends are included: 2011 to 2026 makes 16 years.
  const years = Array.from({ length: last - first + 1 }, (_year, index) => first + index);

  function showSelected() {
    // With 2011 first, 2018 has index 7 and row 2, and the list scrolls to 52, which leaves one
    // row in view above it. A year outside the list has index -1, so row -1, and the offset is
    // held at 0.
    const row = Math.floor(years.indexOf(selected) / PER_ROW);
    list.current?.scrollTo({ y: Math.max(0, row - 1) * ROW_HEIGHT, animated: false });
  }

  return (
    <ScrollView ref={list} style={styles.list} nestedScrollEnabled onLayout={showSelected}>
      <View style={styles.grid}>
        {years.map((year) => (
          <Pressable
            key={year}
            onPress={() => onSelect(year)}
            accessibilityRole="button"
            accessibilityLabel={`Año ${year}`}
            accessibilityState={{ selected: year === selected }}
            style={styles.cell}
          >
            {({ pressed }) => (
              <View style={[styles.pill, pressed && styles.pressed, year === selected && styles.selected]}>
                <Text figures maxFontSizeMultiplier={1.4} style={year === selected && styles.selectedFigure}>
                  {year}
                </Text>
              </View>
            )}
          </Pressable>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 280 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.m },
  cell: { alignItems: 'center', justifyContent: 'center', width: `${100 / PER_ROW}%`, height: ROW_HEIGHT },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 40,
    borderRadius: radius.l,
  },
  pressed: { backgroundColor: slate[100] },
  selected: { backgroundColor: tone.navy },
  selectedFigure: { color: tone.white, fontWeight: '600' },
});
