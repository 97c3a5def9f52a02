/*
 * Shows appointments grouped by day in one scrolling list. The days are flattened into a single
 * array where each header is followed by its appointments, and the same test, whether a row has
 * the property dia, tells the two kinds apart for keys, types, sticky rows and drawing. Pressing a
 * card passes its appointment to onAbrir.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import type { useRecarga } from '@/shared/ui/screen/useRecarga';
import { slate, space } from '@/shared/ui/theme/tokens';

import { type DiaDeCitas, tituloDia } from '../../rules/citas/semana';
import type { Cita } from '../../services/citas';
import { CitaCard } from './CitaCard';

interface ListaCitasProps {
  /**
   * The order is kept as given, for the days and for the appointments in them; nothing is sorted
   * here.
   */
  dias: DiaDeCitas[];
  hoy: Date;
  recarga: ReturnType<typeof useRecarga>;
  /** Stands where the days would, and can be pulled like them. */
  empty: ReactElement;
  onAbrir: (cita: Cita) => void;
}

/** A day's header stays in sight while its appointments scroll. */
export function ListaCitas({ dias, hoy, recarga, empty, onAbrir }: ListaCitasProps) {
  // Two days with 2 and 0 appointments give day, cita, cita, day, so the sticky indices are 0 and
  // 3. A day without appointments still adds its header, so empty shows only when dias itself has
  // no entries.
  const filas = dias.flatMap((dia) => [dia, ...dia.citas]);
  // A field named dia on Cita would turn every card into a header. Day keys and appointment ids
  // share one key space, so they must not coincide.
  return (
    <Lista
      {...recarga}
      data={filas}
      keyExtractor={(fila) => ('dia' in fila ? fila.key : String(fila.id))}
      getItemType={(fila) => ('dia' in fila ? 'dia' : 'cita')}
      stickyHeaderIndices={filas.flatMap((fila, i) => ('dia' in fila ? [i] : []))}
      maintainVisibleContentPosition={{ disabled: true }}
      empty={empty}
      renderItem={({ item }) =>
        'dia' in item ? (
          <Text
            accessibilityRole="header"
            {...(item.citas.length > 0 ? { strong: true } : { variant: 'caption' })}
            style={[styles.dia, item.citas.length === 0 && styles.vacio]}
          >
            {tituloDia(item, hoy)}
          </Text>
        ) : (
          <View style={styles.cita}>
            <CitaCard cita={item} onPress={() => onAbrir(item)} />
          </View>
        )
      }
    />
  );
}

/**
 * The header needs its opaque background: while it sticks, cards scroll underneath and would show
 * through.
 */
const styles = StyleSheet.create({
  dia: { paddingVertical: space.s, backgroundColor: slate[100] },
  vacio: { color: slate[400] },
  cita: { paddingBottom: space.s },
});
