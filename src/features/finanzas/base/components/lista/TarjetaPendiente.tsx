import { StyleSheet } from 'react-native';

import { formatoEuro } from '@/shared/format/dinero';
import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

export interface Pendiente {
  etiqueta: string;
  /** Nothing while it is not known: a 0 would say that nothing is owed. */
  importe: number | null | undefined;
  hint: string;
  onPress: () => void;
}

/** What is still to pay or to collect. A tap narrows the list to it. */
export function TarjetaPendiente({
  etiqueta,
  importe,
  hint,
  cargando,
  onPress,
}: Pendiente & { cargando: boolean }) {
  const texto = cargando ? '…' : formatoEuro(importe);
  return (
    <Fila label={`${etiqueta} ${texto}`} hint={hint} style={styles.fila} onPress={onPress}>
      <Text tone="muted" style={styles.etiqueta}>
        {etiqueta}
      </Text>
      <Text variant="headline" figures>
        {texto}
      </Text>
    </Fila>
  );
}

const styles = StyleSheet.create({
  fila: { gap: space.xs, paddingLeft: space.l, paddingRight: space.s, borderWidth: 0 },
  etiqueta: { flex: 1 },
});
