import { Fragment, type ReactNode, useEffect, useId, useLayoutEffect, useRef } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { create } from 'zustand';

import { ThemedSurface } from '../theme/useThemeColor';
import { SegundoToque } from './SegundoToque';
import { useConRuta } from './useConRuta';
import { useTurnoTeclado } from './useTurnoTeclado';

interface Pieza {
  id: string;
  label?: string;
  node: ReactNode;
  onBack?: () => void;
}

interface CapasState {
  /** The one layer that has the phone's modal window. */
  host: string | null;
  /** Layers opened meanwhile: a phone cannot show two modal windows, so they are drawn in the host's. */
  guests: Pieza[];
  /** What each `Encima` draws. */
  above: Pieza[];
}

const useCapas = create<CapasState>(() => ({ host: null, guests: [], above: [] }));
const { getState, setState } = useCapas;

/** iOS refuses a modal window while the one before it is on its way out. */
const LEAVING_MS = Platform.OS === 'ios' ? 100 : 0;
let leaving: ReturnType<typeof setTimeout> | undefined;

function takeTurn() {
  leaving = undefined;
  const [next, ...guests] = getState().guests;
  if (next) setState({ host: next.id, guests });
}

function enter(piece: Pieza) {
  const { host, guests } = getState();
  if (host === piece.id) return;
  const known = guests.some(({ id }) => id === piece.id);
  setState({
    guests: known ? guests.map((guest) => (guest.id === piece.id ? piece : guest)) : [...guests, piece],
  });
  if (host === null && leaving === undefined) takeTurn();
}

function leave(id: string) {
  const { host, guests } = getState();
  if (host === id) {
    setState({ host: null });
    leaving = setTimeout(takeTurn, LEAVING_MS);
  } else if (guests.some((guest) => guest.id === id)) {
    setState({ guests: guests.filter((guest) => guest.id !== id) });
  }
}

export const hayCapaAbierta = () => getState().host !== null;

interface CapaProps {
  visible: boolean;
  /** The phone's back action, or Escape; none while the layer is on its way out. */
  onBack?: () => void;
  /** Names the layer for a screen reader. */
  label?: string;
  children: ReactNode;
}

/**
 * Covers the whole screen while `visible`. The first layer opens the phone's modal window; what opens while it is
 * there, from inside it or from anywhere else, is drawn in the same window, above it. Its route goes along;
 * any other provider that its content needs must stand inside the layer.
 */
export function Capa({ visible, onBack, label, children }: CapaProps) {
  const id = useId();
  const node = useConRuta(children);
  const isHost = useCapas((state) => state.host === id);
  const guests = useCapas((state) => (isHost ? state.guests : null));
  const above = useCapas((state) => (isHost ? state.above : null));
  // The window stays for its guests when the host's own content has gone.
  const open = visible || Boolean(guests?.length);

  useLayoutEffect(() => {
    if (visible) enter({ id, label, node, onBack });
    else if (!open) leave(id);
  });
  useEffect(() => () => leave(id), [id]);

  if (!guests || !above) return null;
  const back = guests.findLast((guest) => guest.onBack)?.onBack ?? onBack;
  return (
    <Modal
      visible={open}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
      onRequestClose={back}
      aria-label={label}
    >
      <ThemedSurface value={false}>
        <Plano covered={guests.length > 0} onBack={onBack}>
          {visible ? children : null}
        </Plano>
        {guests.map((guest, index) => (
          <Plano key={guest.id} guest={guest} covered={index < guests.length - 1} onBack={guest.onBack}>
            {guest.node}
          </Plano>
        ))}
        {above.map((piece) => (
          <Fragment key={piece.id}>{piece.node}</Fragment>
        ))}
      </ThemedSurface>
    </Modal>
  );
}

interface PlanoProps {
  guest?: Pieza;
  /** Another one lies above it: out of reach for fingers, keyboard and screen reader. */
  covered: boolean;
  onBack?: () => void;
  children: ReactNode;
}

function Plano({ guest, covered, onBack, children }: PlanoProps) {
  const layer = useRef<View>(null);
  useTurnoTeclado(layer, covered, Boolean(guest));
  return (
    <View
      ref={layer}
      style={[styles.fill, guest && styles.guest]}
      aria-hidden={covered}
      onAccessibilityEscape={onBack}
      {...(guest && {
        role: 'dialog',
        'aria-label': guest.label,
        accessibilityViewIsModal: true,
        tabIndex: -1,
      })}
    >
      {children}
      <SegundoToque />
    </View>
  );
}

/** Draws its content above every layer, without stopping touches beside it. */
export function Encima({ children }: { children: ReactNode }) {
  const covered = useCapas((state) => state.host !== null);
  const id = useId();
  useLayoutEffect(() => {
    setState(({ above }) => ({ above: [...above, { id, node: children }] }));
    return () => setState(({ above }) => ({ above: above.filter((piece) => piece.id !== id) }));
  }, [id, children]);
  return covered ? null : children;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  guest: { ...StyleSheet.absoluteFill, outlineWidth: 0, outlineStyle: 'solid' },
});
