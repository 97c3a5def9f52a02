import { Platform } from 'react-native';

/** Tells a screen reader that a button is the chosen one. In a browser a button cannot be selected, only pressed. */
export const elegido = (si: boolean) =>
  Platform.OS === 'web' ? { 'aria-pressed': si } : { 'aria-selected': si };
