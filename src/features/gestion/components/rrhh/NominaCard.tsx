/*
 * Shows one payslip: the person and company on top, then gross, deductions and net. The three
 * amounts are formatted as they come and none is worked out from the others, so the card does not
 * show whether they add up.
 */
import { StyleSheet, View } from 'react-native';

import { formatCurrency } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { radius, signal, space, tone } from '@/shared/ui/theme/tokens';

import type { Nomina } from '../../services/nominas';

/**
 * A missing name is replaced by "Empleado", but only when null or undefined. DNI and company are
 * tested for truth, so an empty one is left out as well, along with its badge.
 */
export function NominaCard({ nomina }: { nomina: Nomina }) {
  // The minus is plain text before the formatted amount, so `total_deducciones` has to come
  // without a sign of its own.
  const deducciones = (
    <Text figures style={styles.deducciones}>
      -{formatCurrency(nomina.total_deducciones)}
    </Text>
  );
  // Passed as an element, not as a string like the gross amount, to carry its own size and colour.
  const liquido = (
    <Text variant="headline" figures style={styles.liquido}>
      {formatCurrency(nomina.liquido)}
    </Text>
  );
  return (
    <Card style={styles.tarjeta}>
      <View style={styles.cabecera}>
        <View style={styles.persona}>
          <Text strong numberOfLines={1}>
            {nomina.employee_name ?? 'Empleado'}
          </Text>
          {nomina.dni ? (
            <Text variant="caption" tone="muted">
              {nomina.dni}
            </Text>
          ) : null}
        </View>
        {nomina.empresa_nombre ? (
          <View style={styles.insignia}>
            <Text variant="caption" tone="accent" numberOfLines={1}>
              {nomina.empresa_nombre}
            </Text>
          </View>
        ) : null}
      </View>
      <FilaDato label="Bruto" value={formatCurrency(nomina.total_devengado)} />
      <FilaDato label="Deducciones" value={deducciones} />
      <FilaDato divider label="Líquido" value={liquido} />
    </Card>
  );
}

/**
 * The badge stops at 40% of the width, so a long company name is cut short and the person keeps
 * the rest of the line.
 */
const styles = StyleSheet.create({
  tarjeta: { paddingBottom: space.s },
  cabecera: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  persona: { flex: 1 },
  insignia: {
    maxWidth: '40%',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.m,
    backgroundColor: tone.navySoft,
  },
  deducciones: { color: signal.bad },
  liquido: { color: signal.good },
});
