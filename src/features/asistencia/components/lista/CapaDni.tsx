/*
 * Puts the identity card scanner in a layer that is open for as long as there is a student. While
 * the photo is being sent the scanner is unmounted and a title bar with a wait takes its place, so
 * no second scan can start there. Going back calls onCancel in both cases.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { Capa } from '@/shared/ui/layers/Capa';
import { Cargando } from '@/shared/ui/states/Cargando';
import { tone } from '@/shared/ui/theme/tokens';

import type { AlumnoSesion } from '../../types';
import { BarraEscaner } from '../BarraEscaner';

/**
 * The scanner's module is loaded through a dynamic import, apart from this one.
 */
const DniScanner = lazyComponent(() => import('../../screens/DniScanner'), 'DniScanner', Cargando);

/**
 * The callbacks keep the scanner's own types; studentName is left out because it is taken from
 * alumno.
 */
interface CapaDniProps extends Omit<ComponentProps<typeof DniScanner>, 'studentName'> {
  alumno: AlumnoSesion | null;
  enviando: boolean;
}

/** The scanner over the roll, and the wait for its photo to go up. */
export const CapaDni = ({ alumno, enviando, onScanComplete, onCancel }: CapaDniProps) => (
  <Capa visible={alumno !== null} onBack={onCancel} label="Escanear reverso DNI">
    <View style={styles.fondo}>
      {enviando ? (
        <>
          <BarraEscaner titulo="Escanear reverso DNI" onVolver={onCancel} />
          <Cargando />
        </>
      ) : (
        <DniScanner
          studentName={alumno?.nombre_completo ?? ''}
          onScanComplete={onScanComplete}
          onCancel={onCancel}
        />
      )}
    </View>
  </Capa>
);

const styles = StyleSheet.create({ fondo: { flex: 1, backgroundColor: tone.white } });
