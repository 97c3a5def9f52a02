import type { ReactElement, ReactNode, Ref } from 'react';
import {
  type RefreshControlProps,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { gutter, maxActionWidth } from '../theme/breakpoints';
import { columna } from '../theme/columna';
import { slate, space, tone } from '../theme/tokens';
import { ThemedSurface } from '../theme/useThemeColor';
import { Desplazable } from './Desplazable';
import { KeyboardSpace } from './KeyboardSpace';
import { useScrollLibre } from './scrollSujeto';
import type { AlDesplazar } from './useApartar';
import { useAlturaTeclado } from './useAlturaTeclado';

interface PantallaProps {
  children: ReactNode;
  /** The screen's main action: always in sight, above the keyboard. */
  footer?: ReactNode;
  /** False when the content scrolls by itself, as a `Lista` does: over the whole width, for a thumb at the edge. */
  scroll?: boolean;
  scrollRef?: Ref<ScrollView>;
  /** The index of a direct child that stays at the upper edge when it would be scrolled past it. It has a background. */
  sticky?: number;
  refreshControl?: ReactElement<RefreshControlProps>;
  /** Of `useApartar`, on a screen with floating buttons. */
  alDesplazar?: AlDesplazar;
  /** True for a screen without a header: its content starts below the status bar. */
  headerless?: boolean;
  /** White unless told. Cards with a shadow stand on `slate[100]`. */
  background?: string;
  contentStyle?: StyleProp<ViewStyle>;
}

/** The frame of a screen: white, as wide as one reads well, and never covered by the keyboard. */
export function Pantalla({
  children,
  footer,
  scroll = true,
  scrollRef,
  sticky,
  refreshControl,
  alDesplazar,
  headerless = false,
  background = tone.white,
  contentStyle,
}: PantallaProps) {
  const { top, bottom } = useSafeAreaInsets();
  const scrollEnabled = useScrollLibre();
  const paddingTop = headerless ? top : 0;
  return (
    <ThemedSurface value={false}>
      <KeyboardSpace style={[styles.screen, { paddingTop, backgroundColor: background }]}>
        {scroll ? (
          <Desplazable
            ref={scrollRef}
            scrollEnabled={scrollEnabled}
            stickyHeaderIndices={sticky === undefined ? undefined : [sticky]}
            style={styles.scroll}
            contentContainerStyle={[
              styles.content,
              { paddingBottom: space.xl + (footer ? 0 : bottom) },
              contentStyle,
            ]}
            keyboardShouldPersistTaps="handled"
            refreshControl={refreshControl}
            {...alDesplazar}
          >
            {children}
          </Desplazable>
        ) : (
          <View style={[styles.still, contentStyle]}>{children}</View>
        )}
        {footer ? <Footer inset={bottom}>{footer}</Footer> : null}
      </KeyboardSpace>
    </ThemedSurface>
  );
}

/** On the keyboard it needs no room for the system's bar, which lies below that. */
function Footer({ inset, children }: { inset: number; children: ReactNode }) {
  const onKeyboard = useAlturaTeclado() > 0;
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(onKeyboard ? 0 : inset, space.m) }]}>
      <View style={styles.footerContent}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  scroll: { flex: 1 },
  content: {
    ...columna,
    flexGrow: 1,
    gap: space.l,
    padding: gutter,
  },
  still: { flex: 1 },
  footer: {
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[300],
    backgroundColor: tone.white,
  },
  footerContent: {
    ...columna,
    maxWidth: maxActionWidth + 2 * gutter,
    gap: space.s,
    paddingHorizontal: gutter,
  },
});
