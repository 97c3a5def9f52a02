/*
 * Puts a time, a thin bar and two lines of text into a `Renglon`, which receives the label, hint
 * and press handler unchanged.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import { DosLineas } from './DosLineas';
import { Renglon, type RenglonProps } from './Renglon';

/**
 * `children` is left out because the row builds its own content.
 */
interface RenglonHoraProps extends Omit<RenglonProps, 'children'> {
  hora: string;
  titulo: string;
  sub?: string;
}

/** An appointment or an exam, behind its time. */
export const RenglonHora = ({ hora, titulo, sub, ...renglon }: RenglonHoraProps) => (
  <Renglon {...renglon}>
    <Text strong figures tone="accent" style={styles.hora}>
      {hora}
    </Text>
    <View style={styles.barra} />
    <DosLineas titulo={titulo} sub={sub} />
  </Renglon>
);

/**
 * The minimum width keeps the bars of successive rows aligned while the times fit in it.
 */
const styles = StyleSheet.create({
  hora: { minWidth: 44, textAlign: 'center' },
  barra: { width: 3, height: 28, borderRadius: 2, backgroundColor: KovriColors.softBlue },
});
