import { useRef } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { slate, space } from '../theme/tokens';
import { useNativeDriver } from './useDeslizar';

const FAR = 80;
/** Points in a millisecond. */
const FAST = 0.5;

interface AsaProps {
  /** The sheet's place: the finger moves it, and lets it go back when pulled too little. */
  progress: Animated.Value;
  way: number;
  /** None while the sheet is on its way out: then nothing holds it. */
  onPull?: () => void;
}

/** The handle of a sheet: pulled down, it closes the sheet. */
export function Asa({ progress, way, onPull }: AsaProps) {
  const start = useRef({ y: 0, at: 0 });

  function pulled({ nativeEvent: { pageY, timestamp } }: GestureResponderEvent) {
    const far = Math.max(0, pageY - start.current.y);
    return { far, speed: far / Math.max(1, timestamp - start.current.at) };
  }

  function letGo(far: number, speed: number) {
    if (!onPull) return;
    Animated.timing(progress, { toValue: 1, duration: 150, useNativeDriver }).start();
    if (far > FAR || (far > 10 && speed > FAST)) onPull();
  }

  return (
    <View
      style={styles.area}
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent }) => {
        start.current = { y: nativeEvent.pageY, at: nativeEvent.timestamp };
      }}
      onResponderMove={(event) => onPull && progress.setValue(1 - pulled(event).far / way)}
      onResponderRelease={(event) => {
        const { far, speed } = pulled(event);
        letGo(far, speed);
      }}
      onResponderTerminate={() => letGo(0, 0)}
    >
      <View style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingTop: space.m, paddingBottom: space.l },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: slate[300] },
});
