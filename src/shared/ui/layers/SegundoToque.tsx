import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const DOUBLE_TAP_MS = 300;

/** Takes every touch that is meant for what lies below it. */
export const Cubierta = () => (
  <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} aria-hidden />
);

/**
 * Lies over what has just come up and catches the second of two taps on the button that brought it: that one is not
 * meant for whatever stands there now. Layers and the navigation have their own. A screen that swaps its view (a step,
 * the next card, a result) ends in `<SegundoToque key={vista} />`, beside its `Pantalla`, so that the footer is covered.
 */
export function SegundoToque() {
  const [waiting, setWaiting] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setWaiting(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return waiting ? <Cubierta /> : null;
}
