/*
 * Turns the loaded receipts into two rows of figures, with resumenDe doing the sums and this
 * component only the labels, colours and currency format.
 */
import { StyleSheet, View } from 'react-native';

import { formatCurrency } from '@/shared/format/dinero';
import { FilaCifras } from '@/shared/ui/basics/FilaCifras';
import { space, tone } from '@/shared/ui/theme/tokens';

import { resumenDe } from '../../rules/resumen';
import type { Recibo } from '../../services/recibos';

export function ResumenRecibos({ recibos }: { recibos: Recibo[] }) {
  // Worked out anew on each render. Signed and pending need not add up to the count: a voided
  // receipt is in Recibos and Total but has no tile of its own.
  const resumen = resumenDe(recibos);
  return (
    <View style={styles.resumen}>
      <FilaCifras
        figures={[
          { label: 'Recibos', value: resumen.recibos },
          { label: 'Total', value: formatCurrency(resumen.total) },
        ]}
      />
      <FilaCifras
        figures={[
          { label: 'Firmados', value: resumen.firmados, color: tone.success, background: '#f0fdf4' },
          { label: 'Pendientes', value: resumen.pendientes, color: tone.warning, background: '#fffbeb' },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  resumen: { gap: space.s },
});
