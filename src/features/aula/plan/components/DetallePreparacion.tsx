/*
 * Lists the exam blocks in their given order and, below them, the latest tests, with the blocks in
 * one or two columns depending on the device. When there are no tests, their heading is left out
 * too.
 */
import { StyleSheet, View } from 'react-native';

import type { PreparacionAula } from '@/features/aula/base';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { gridColumns } from '@/shared/ui/theme/breakpoints';
import { space } from '@/shared/ui/theme/tokens';
import { useDeviceClass } from '@/shared/ui/theme/useDeviceClass';

import { BloqueRow } from './BloqueRow';
import { UltimoTest } from './UltimoTest';

/** The blocks of the exam and the latest tests. */
export function DetallePreparacion({
  bloques,
  ultimosTests,
}: Pick<PreparacionAula, 'bloques' | 'ultimosTests'>) {
  const { deviceClass, width } = useDeviceClass();
  // Both conditions must hold: a tablet whose width yields a single grid column gets full-width
  // rows.
  const dosColumnas = deviceClass === 'tablet' && gridColumns(width) > 1;
  // The blocks are copied before sorting because `sort` works in place and would reorder the
  // caller's array.
  return (
    <>
      <TituloSeccion>Bloques de la ficha DGT</TituloSeccion>
      <View style={styles.blocks}>
        {[...bloques]
          .sort((uno, otro) => uno.orden - otro.orden)
          .map((bloque) => (
            <BloqueRow key={bloque.codigo} b={bloque} style={dosColumnas ? styles.half : styles.whole} />
          ))}
      </View>
      {ultimosTests.length > 0 ? (
        <View>
          <TituloSeccion>Últimos tests</TituloSeccion>
          {ultimosTests.map((test) => (
            <UltimoTest key={test.testId} test={test} />
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * Two halves take 96% of a line, and `space-between` turns the remaining 4% into the gutter.
 */
const styles = StyleSheet.create({
  blocks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.xl },
  whole: { width: '100%' },
  half: { width: '48%' },
});
