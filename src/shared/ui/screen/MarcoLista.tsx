import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BotonFlotante, FLOATING_SIZE } from '../basics/BotonFlotante';
import { Buscador } from '../forms/Buscador';
import { Carga } from '../states/Carga';
import type { MensajeProps } from '../states/Mensaje';
import { Vacio } from '../states/Vacio';
import { gutter } from '../theme/breakpoints';
import { columna } from '../theme/columna';
import { slate, space } from '../theme/tokens';
import { Lista } from './Lista';
import { Pantalla } from './Pantalla';

const MARGIN = 20;

type Texts = Pick<MensajeProps, 'title' | 'text'>;

interface MarcoListaProps<Fila> {
  /** What a query hook gives; `{ ...query, data: filtered }` where the screen picks the rows. */
  query: { data: Fila[] | undefined; isError: boolean; isFetching: boolean; refetch: () => Promise<unknown> };
  loadingText: string;
  keyExtractor: (fila: Fila, index: number) => string;
  renderRow: (fila: Fila) => ReactElement;
  empty: Texts & Pick<MensajeProps, 'icon'>;
  /** The search field, and what an empty list says while that holds text. */
  search?: ComponentProps<typeof Buscador> & { empty: Texts };
  /** Stands above the list, also while another answer loads or has failed: a `BarraMes`. */
  bar?: ReactNode;
  /** Scrolls with the rows, and is drawn only with an answer: their totals. */
  header?: ReactElement;
  add?: { label: string; onPress: () => void };
}

/** A whole screen that is one list of cards. */
export function MarcoLista<Fila>({
  query,
  loadingText,
  keyExtractor,
  renderRow,
  empty,
  search,
  bar,
  header,
  add,
}: MarcoListaProps<Fila>) {
  // Only the first opening hides the controls: a field that went away later would take the keyboard with it.
  const [opened, setOpened] = useState(false);
  if (!opened && (query.data !== undefined || query.isError)) setOpened(true);

  // Not `isRefetching`: a search or a renewal in the background is no pull.
  const [pulling, setPulling] = useState(false);
  function pull() {
    setPulling(true);
    void query.refetch().finally(() => setPulling(false));
  }

  // What a search finds is read from its first row.
  const list = useRef<FlashListRef<Fila>>(null);
  const sought = search?.value;
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [sought]);

  const { empty: noMatch, ...field } = search ?? {};
  return (
    <Pantalla scroll={false} background={slate[100]}>
      {opened ? bar : null}
      {opened && 'value' in field ? (
        <View style={styles.search}>
          <Buscador {...field} />
        </View>
      ) : null}
      <Carga query={query} loadingText={loadingText}>
        {(filas) => (
          <Lista
            ref={list}
            data={filas}
            keyExtractor={keyExtractor}
            renderItem={({ item }) => renderRow(item)}
            gap={space.m}
            ListHeaderComponent={header ? <View style={styles.header}>{header}</View> : null}
            empty={<Vacio {...empty} {...(sought ? noMatch : null)} color={slate[300]} />}
            refreshing={pulling}
            onRefresh={pull}
            keyboardDismissMode="on-drag"
            // Another answer is another list: following the row that stood first would hide those now above it.
            maintainVisibleContentPosition={{ disabled: true }}
            contentContainerStyle={[styles.rows, add && styles.aboveButton]}
          />
        )}
      </Carga>
      {opened && add ? <BotonFlotante {...add} style={styles.add} /> : null}
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  search: { ...columna, paddingHorizontal: gutter, paddingTop: space.m },
  header: { paddingBottom: space.m },
  rows: { paddingTop: space.m },
  aboveButton: { paddingBottom: FLOATING_SIZE + 2 * MARGIN },
  add: { position: 'absolute', right: MARGIN, bottom: MARGIN },
});
