import { useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, View, type ViewProps } from 'react-native';

const EVENTS =
  Platform.OS === 'ios'
    ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** A frame whose content ends where the keyboard begins, wherever on the screen the frame stands. */
export function KeyboardSpace({ style, ...props }: ViewProps) {
  const frame = useRef<View>(null);
  const keyboardTop = useRef<number | null>(null);
  const [covered, setCovered] = useState(0);

  function measure() {
    const top = keyboardTop.current;
    if (top === null) setCovered(0);
    // Not `measureInWindow`: on Android that counts from below the status bar, and the keyboard from above it.
    else
      frame.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
        setCovered(Math.max(0, pageY + height - top)),
      );
  }

  useEffect(() => {
    function follow(event: KeyboardEvent) {
      Keyboard.scheduleLayoutAnimation(event);
      keyboardTop.current = event.endCoordinates.height > 0 ? event.endCoordinates.screenY : null;
      measure();
    }
    // One that is open already sends no event. A browser has no `metrics`.
    const open = Keyboard.metrics?.();
    if (open?.height) keyboardTop.current = open.screenY;
    measure();
    const listeners = EVENTS.map((name) => Keyboard.addListener(name, follow));
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  // Some Android windows shrink by themselves: then there is nothing left to make room for.
  return <View ref={frame} {...props} onLayout={measure} style={[style, { paddingBottom: covered }]} />;
}
