import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItemInfo,
} from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { gutter, maxContentWidth } from '../theme/breakpoints';
import { columna } from '../theme/columna';
import { space } from '../theme/tokens';
import { Recarga } from './Recarga';

interface ListaProps<Fila> extends Omit<FlashListProps<Fila>, 'refreshControl' | 'ListEmptyComponent'> {
  keyExtractor: (fila: Fila, index: number) => string;
  /** Stands in place of the rows when there are none: a `Vacio`. */
  empty?: ReactElement;
  /** Room between two rows. */
  gap?: number;
  onRefresh?: () => unknown;
  refreshing?: boolean;
  ref?: Ref<FlashListRef<Fila>>;
}

/**
 * The library throws over a row that was measured where the list, shorter by now, has none; on Android that would end
 * the app. It needs no such size: it measures the rows that stay by itself.
 */
function measured(onLayout: ViewProps['onLayout'], event: LayoutChangeEvent) {
  try {
    onLayout?.(event);
  } catch (error) {
    if (!String(error).includes('not enough layouts')) throw error;
  }
}

const Celda = ({ onLayout, ...props }: ViewProps & { ref?: Ref<View> }) => (
  <View {...props} onLayout={(event) => measured(onLayout, event)} />
);

/** See `Lista`. */
export function ListaRapida<Fila>({
  empty,
  gap = 0,
  onRefresh,
  refreshing = false,
  contentContainerStyle,
  renderItem,
  ...props
}: ListaProps<Fila>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FlashList<Fila>
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={gap > 0 ? () => <View style={{ height: gap }} /> : undefined}
      ListHeaderComponentStyle={styles.column}
      ListFooterComponentStyle={styles.column}
      {...props}
      renderItem={
        renderItem &&
        ((info: ListRenderItemInfo<Fila>) => (
          <View style={info.target === 'StickyHeader' ? styles.pinned : styles.column}>
            {renderItem(info)}
          </View>
        ))
      }
      CellRendererComponent={Celda}
      ListEmptyComponent={empty}
      refreshControl={
        onRefresh ? <Recarga refreshing={refreshing} onRefresh={() => void onRefresh()} /> : undefined
      }
      contentContainerStyle={[
        { paddingHorizontal: gutter, paddingTop: space.s, paddingBottom: space.xl + bottom },
        contentContainerStyle,
      ]}
    />
  );
}

// Rows keep a readable width; the list itself scrolls wherever it is touched.
const styles = StyleSheet.create({
  column: { ...columna, maxWidth: maxContentWidth - 2 * gutter },
  // A pinned header is drawn outside the content, and so without its padding.
  pinned: { ...columna, paddingHorizontal: gutter },
});
