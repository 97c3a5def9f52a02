import { Fragment, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BotonIcono } from '../basics/BotonIcono';
import { Text } from '../basics/Text';
import { Quieto } from '../forms/Quieto';
import { Pantalla } from '../screen/Pantalla';
import { slate, space, tone, touchTarget } from '../theme/tokens';
import { Capa } from './Capa';
import { Cubierta, SegundoToque } from './SegundoToque';
import { useDeslizar } from './useDeslizar';

interface HojaCompletaProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** A small line below the title. */
  subtitle?: string;
  /** At the left end, in place of the "x": it closes the sheet too. */
  backArrow?: boolean;
  /** At the right end of the header: icon buttons. */
  right?: ReactNode;
  /** False when the content fills the sheet by itself. */
  scroll?: boolean;
  /** As in `Pantalla`. */
  sticky?: number;
  /** True while something runs that must not be left alone: the user cannot close the sheet. */
  loading?: boolean;
  /** The form in it is being written: its fields are off. */
  quieto?: boolean;
  /** Names the view, in a sheet that has several: each starts at its top, safe from the tap that brought it. */
  step?: string;
  /** The main action: always in sight, above the keyboard. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A sheet over the whole screen, for what is too much for a `Hoja` and is no place to navigate to. */
export function HojaCompleta({
  visible,
  onClose,
  title,
  subtitle,
  backArrow = false,
  right,
  scroll,
  sticky,
  loading = false,
  quieto = false,
  step,
  footer,
  children,
}: HojaCompletaProps) {
  const { open, moving, slide, onLayout } = useDeslizar(visible);
  const { top } = useSafeAreaInsets();

  function close() {
    if (!loading) onClose();
  }

  return (
    <Capa visible={open} onBack={visible ? close : undefined} label={title}>
      <Animated.View onLayout={onLayout} style={[styles.page, { paddingTop: top }, slide]}>
        <View style={styles.header}>
          <BotonIcono
            icon={backArrow ? 'arrow-left' : 'x'}
            label={backArrow ? 'Volver' : 'Cerrar'}
            disabled={loading}
            onPress={close}
          />
          <View style={styles.titles}>
            <Text variant="headline" accessibilityRole="header" numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            {subtitle ? (
              <Text variant="caption" tone="muted" style={styles.title}>
                {subtitle}
              </Text>
            ) : null}
          </View>
          <View style={styles.right}>{right}</View>
        </View>
        <Fragment key={step}>
          <Quieto value={quieto}>
            <Pantalla footer={footer} scroll={scroll} sticky={sticky}>
              {children}
            </Pantalla>
          </Quieto>
          {step ? <SegundoToque /> : null}
        </Fragment>
      </Animated.View>
      {moving ? <Cubierta /> : null}
    </Capa>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: space.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
  },
  titles: { flex: 1, paddingVertical: space.xs },
  title: { textAlign: 'center' },
  // At least as wide as the button opposite, so that the title stands in the middle.
  right: { flexDirection: 'row', minWidth: touchTarget },
});
