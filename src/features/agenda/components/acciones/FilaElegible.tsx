/*
 * Draws one student as a pressable row: an initial, the name, their codes and a badge for the
 * balance. What is not the student goes straight through to `Fila`.
 */
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Fila } from '@/shared/ui/basics/Fila';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import type { AlumnoElegible } from '../../services/reasignar';

const CON_SALDO = { color: tone.success, background: tone.successSoft };
/**
 * The test is `saldo_clases > 0`, so 0 and -2 both take these colours and 1 takes the others. A
 * null balance shows no badge at all, so it is never read as zero.
 */
const SIN_SALDO = { color: tone.danger, background: tone.dangerSoft };

interface FilaElegibleProps {
  alumno: AlumnoElegible;
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

/** A student who could take a class, with the classes that they have left. */
export function FilaElegible({
  alumno: { nombre, permiso_codigo, dni_nie, saldo_clases },
  ...fila
}: FilaElegibleProps) {
  // The name is trimmed before its first letter is taken: " ana" gives "A", and a blank name gives
  // "?". The initial is hidden from screen readers because the full name follows it.
  return (
    <Fila {...fila} style={styles.fila}>
      <View style={styles.inicial} aria-hidden>
        <Text strong tone="accent" allowFontScaling={false}>
          {nombre.trim().charAt(0).toUpperCase() || '?'}
        </Text>
      </View>
      <View style={styles.textos}>
        <Text strong numberOfLines={1}>
          {nombre}
        </Text>
        <View style={styles.datos}>
          <Text variant="caption" tone="muted">
            {unir(permiso_codigo, dni_nie)}
          </Text>
          {saldo_clases === null ? null : (
            <Insignia {...(saldo_clases > 0 ? CON_SALDO : SIN_SALDO)}>{`${saldo_clases} clases`}</Insignia>
          )}
        </View>
      </View>
    </Fila>
  );
}

const styles = StyleSheet.create({
  fila: { gap: space.s },
  inicial: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: radius.s,
    backgroundColor: tone.navySoft,
  },
  textos: { flex: 1 },
  datos: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
});
