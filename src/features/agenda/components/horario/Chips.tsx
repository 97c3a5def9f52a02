import { StyleSheet, View } from 'react-native';

import { Chip } from '@/shared/ui/forms/Chip';

interface ChipsProps<Valor> {
  /** What is chosen here, for a screen reader. */
  label: string;
  valores: Valor[];
  elegido: Valor;
  onSelect: (valor: Valor) => void;
  columnas: number;
  texto: (valor: Valor) => string;
  /** Spoken before the text of each. */
  prefijo?: string;
  accent?: string;
}

/** Short values in a grid, one of which is chosen. */
export function Chips<Valor extends string | number>(props: ChipsProps<Valor>) {
  const { label, valores, elegido, onSelect, columnas, texto, prefijo, accent } = props;
  // Rounded down: a row whose cells add up to a hair more than its width would wrap early.
  const width = `${Math.floor(1000 / columnas) / 10 - 0.01}%` as const;
  return (
    <View accessibilityRole="radiogroup" aria-label={label} style={styles.rejilla}>
      {valores.map((valor) => (
        <View key={valor} style={[styles.celda, { width }]}>
          <Chip
            label={prefijo && prefijo + texto(valor)}
            selected={valor === elegido}
            accent={accent}
            onPress={() => onSelect(valor)}
            style={styles.chip}
          >
            {texto(valor)}
          </Chip>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rejilla: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
  celda: { padding: 2 },
  chip: { paddingHorizontal: 0 },
});
