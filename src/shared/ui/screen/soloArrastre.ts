import { Platform, type ViewStyle } from 'react-native';

/** For what is dragged up and down: a browser would scroll under a finger, and select its text under a mouse. */
export const SOLO_ARRASTRE = Platform.select({
  web: { touchAction: 'none', userSelect: 'none', cursor: 'ns-resize' } as unknown as ViewStyle,
});
