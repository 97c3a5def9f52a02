import type { ReactNode, Ref } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardSpace } from '../screen/KeyboardSpace';
import { useScrollLibre } from '../screen/scrollSujeto';
import { dimmed, radius, space, tone } from '../theme/tokens';
import { Asa } from './Asa';
import { Capa } from './Capa';
import { Cubierta } from './SegundoToque';
import { TituloHoja } from './TituloHoja';
import { useDeslizar } from './useDeslizar';

export interface HojaProps {
  visible: boolean;
  /** The user wants out: by the backdrop, the back action or a pull on the handle. */
  onClose: () => void;
  /** The sheet has slid away. */
  onClosed?: () => void;
  title?: string;
  subtitle?: string;
  /** An "x" beside the title. */
  closeButton?: boolean;
  /** Names the backdrop for a screen reader. */
  closeLabel?: string;
  /** What the "x" or the backdrop does, for a screen reader. */
  closeHint?: string;
  /** Names the sheet for a screen reader when its title is drawn by the content. */
  label?: string;
  children?: ReactNode;
  /** Stays below the content while that scrolls: the sheet's buttons. */
  footer?: ReactNode;
  /** False when the content scrolls by itself, as a list does. */
  scroll?: boolean;
  scrollRef?: Ref<ScrollView>;
  /** True while something runs that must not be left alone: the user cannot close the sheet. */
  loading?: boolean;
  /** False where a stray tap beside the sheet would cost what was typed in it. */
  backdropCloses?: boolean;
  /** Lies over the screen behind it. */
  backdropColor?: string;
  /** It may reach up to the status bar: for a form that would else be cut off just before its end. */
  tall?: boolean;
  /** It leaves a quarter of the screen in sight: for a choice about what stands behind it. */
  low?: boolean;
  /** It fades in where it stands, in place of sliding. */
  fade?: boolean;
  /** Below its last piece, above the system's bar. */
  paddingBottom?: number;
  /** Of the panel: a lower `maxHeight`, say. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The bottom sheet. Leave it in place and change `visible`: then it slides out and what was typed in it survives
 * another sheet, a dialog or a picker that it opens.
 */
export function Hoja({
  visible,
  onClose,
  onClosed,
  title,
  subtitle,
  closeButton = false,
  closeLabel = 'Cerrar',
  closeHint,
  label = title,
  children,
  footer,
  scroll = true,
  scrollRef,
  loading = false,
  backdropCloses = true,
  backdropColor = dimmed,
  tall = false,
  low = false,
  fade = false,
  paddingBottom = 20,
  style,
}: HojaProps) {
  const { open, moving, progress, way, slide, onLayout } = useDeslizar(visible, onClosed, fade);
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const scrollEnabled = useScrollLibre();
  const maxHeight = tall ? height - top - space.s : Math.min(height * (low ? 0.75 : 0.9), height - top);

  function close() {
    if (!loading) onClose();
  }

  return (
    <Capa visible={open} onBack={visible ? close : undefined} label={label}>
      <KeyboardSpace style={styles.screen}>
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor, opacity: progress }]}
        />
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={close}
          disabled={!visible || !backdropCloses}
          {...(closeButton || !backdropCloses
            ? { 'aria-hidden': true, tabIndex: -1 }
            : { role: 'button', 'aria-label': closeLabel, accessibilityHint: closeHint })}
        />
        <Animated.View
          onLayout={onLayout}
          accessibilityViewIsModal
          style={[
            styles.panel,
            { maxHeight, paddingBottom: paddingBottom + bottom },
            // A list has no height of its own: it fills the sheet, down to the edge of the screen.
            !scroll && { height: maxHeight },
            !scroll && !footer && styles.toEdge,
            style,
            slide,
          ]}
        >
          <Asa progress={progress} way={way} onPull={visible ? close : undefined} />
          {title ? (
            <TituloHoja
              title={title}
              subtitle={subtitle}
              closeHint={closeHint}
              onClose={closeButton ? close : undefined}
              disabled={loading}
            />
          ) : null}
          {scroll ? (
            <ScrollView
              ref={scrollRef}
              style={styles.scroll}
              contentContainerStyle={styles.content}
              keyboardShouldPersistTaps="handled"
              scrollEnabled={scrollEnabled}
              alwaysBounceVertical={false}
            >
              {children}
            </ScrollView>
          ) : (
            children
          )}
          {footer ? <View style={styles.footer}>{footer}</View> : null}
        </Animated.View>
        {/* While it slides, other rows than the one that was meant pass under the finger. */}
        {moving ? <Cubierta /> : null}
      </KeyboardSpace>
    </Capa>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    flexShrink: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 560,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: tone.white,
  },
  toEdge: { paddingBottom: 0 },
  scroll: { flexShrink: 1, flexGrow: 0 },
  content: { gap: space.m, paddingHorizontal: space.l },
  footer: { gap: space.s, paddingHorizontal: space.l, paddingTop: space.l },
});
