import { StyleSheet } from 'react-native';

import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { ALERTA_BORDE } from '../colores';

/** How the job board's cards lay out their lines. */
export const disposicion = StyleSheet.create({
  tarjeta: { gap: space.s },
  alerta: { borderColor: ALERTA_BORDE },
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  /** What does not fit on its line goes on the next. */
  suelta: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  /** In a `fila`: takes what the others leave. */
  resto: { flex: 1 },
  /** In a `suelta`: pushes the others to the right, or down. */
  empuja: { flexGrow: 1, flexShrink: 1 },
  caja: { padding: space.m, borderRadius: radius.s, backgroundColor: slate[100] },
  centrado: { textAlign: 'center' },
});
