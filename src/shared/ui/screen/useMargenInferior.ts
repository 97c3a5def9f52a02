import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const paddingInferior = (base: number, inset?: number) =>
  inset !== undefined && Number.isFinite(inset) && inset > 0 ? base + inset : base;

/** The room below what is drawn under the system's bar, outside a `Pantalla` that scrolls or a `Hoja`. */
export const useMargenInferior = (base: number) => paddingInferior(base, useSafeAreaInsets().bottom);
