import { StyleSheet } from 'react-native';

import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { space } from '@/shared/ui/theme/tokens';

/** The last press of a form's main button, and the first place that was wrong then: a field's name or a line's key. */
export interface Intento {
  vez: number;
  donde: string | undefined;
}

export const otroIntento = (donde: string | undefined) => (anterior: Intento | null) => ({
  vez: (anterior?.vez ?? 0) + 1,
  donde,
});

/** Takes no room, and scrolls to its place when it appears. */
export const Ancla = ({ detras }: { detras?: boolean }) => (
  <ALaVista atBottom={detras} style={styles.sinHueco} />
);

interface PrimerErrorProps {
  intento: Intento | null;
  en: string;
  /** It stands after a part that has its error at the foot, and may be taller than a small screen. */
  detras?: boolean;
}

/** Stands before a part of a form, and scrolls there when an attempt stumbles over it. */
export const PrimerError = ({ intento, en, detras }: PrimerErrorProps) =>
  intento?.donde === en ? <Ancla key={intento.vez} detras={detras} /> : null;

const styles = StyleSheet.create({ sinHueco: { marginBottom: -space.l } });
