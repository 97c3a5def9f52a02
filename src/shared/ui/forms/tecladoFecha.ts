import { Platform } from 'react-native';

/** An Android phone has no keyboard of numbers and punctuation, and would show its letters. */
export const TECLADO_FECHA = Platform.OS === 'android' ? 'number-pad' : 'numbers-and-punctuation';
