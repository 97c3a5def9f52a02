/*
 * Draws a horizontal row of chips that act as radio buttons, one per category. The choice lives in
 * the parent: a press reports the id, and the chip turns blue once elegida comes back changed.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import type { CategoriaAula } from '@/features/aula/base';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space } from '@/shared/ui/theme/tokens';

interface ChipsCategoriaProps {
  categorias: CategoriaAula[];
  elegida: number;
  onElegir: (categoria: number) => void;
}

/** The exam category that a screen works with. Nothing to choose, nothing to see. */
export function ChipsCategoria({ categorias, elegida, onElegir }: ChipsCategoriaProps) {
  // A single category leaves no choice, so the row takes up no space.
  if (categorias.length < 2) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
    >
      {categorias.map(({ id, nombre }) => (
        <Pressable
          key={id}
          accessibilityRole="radio"
          aria-checked={id === elegida}
          onPress={() => onElegir(id)}
          style={[styles.chip, id === elegida && styles.chosen]}
        >
          <Text strong tone={id === elegida ? 'white' : 'ink'}>
            {nombre}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * The padding inside equals the negative margin outside, so the first chip starts where the row
 * would without either, and chips scroll out past that line.
 */
const styles = StyleSheet.create({
  // The row runs to both edges of the screen.
  row: { flexGrow: 0, marginHorizontal: -space.l },
  content: { gap: space.s, paddingHorizontal: space.l },
  chip: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: space.l,
    borderRadius: 22,
    backgroundColor: slate[100],
  },
  chosen: { backgroundColor: KovriColors.blue },
});
