/*
 * Wraps FlashList with the app's margins, row gaps, empty state and pull to refresh. The caller's
 * props are spread in the middle: they can replace the separator and the tap handling set before
 * them, but not what is set after them.
 */
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { gutter } from './breakpoints';
import { Recarga } from './Recarga';
import { space } from './tokens';

export interface ListaProps<Fila> extends Omit<
  FlashListProps<Fila>,
  'refreshControl' | 'ListEmptyComponent'
> {
  /**
   * Required here, so a list cannot be drawn without saying how its rows are told apart.
   */
  keyExtractor: (fila: Fila, index: number) => string;
  /** Stands in place of the rows when there are none: a `Vacio`. */
  vacio?: ReactElement;
  /** Room between two rows. */
  gap?: number;
  onRefresh?: () => unknown;
  refreshing?: boolean;
}

/** See `Lista`. */
export default function ListaRapida<Fila>({
  vacio,
  gap = 0,
  onRefresh,
  refreshing = false,
  contentContainerStyle,
  ...props
}: ListaProps<Fila>) {
  // Added to the bottom padding, so that the last row can scroll clear of the system's bar.
  const { bottom } = useSafeAreaInsets();
  return (
    <FlashList
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={gap > 0 ? () => <View style={{ height: gap }} /> : undefined}
      {...props}
      ListEmptyComponent={vacio}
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
