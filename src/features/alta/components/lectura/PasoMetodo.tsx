/*
 * Draws the screen on which the way of reading a document is chosen: a numbered heading, a slot
 * for the chip row, and the other ways, which the caller passes in as children. It keeps no state
 * of its own and goes by the CaminoLectura object it is given. Pressing the chip row asks that
 * object to go to 'can', and the camera modal is mounted only while its phase is 'camara'. A
 * capture and a close of the modal both end in deLaCamara, the close with an empty object.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CapturaDocumentosModal } from '@/features/identity-scan';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { accent, space } from '@/shared/ui/theme/tokens';

import type { CaminoLectura } from '../../hooks/useLectura';

interface PasoMetodoProps {
  lectura: CaminoLectura;
  numero: number;
  titulo: string;
  /** The ways of reading that follow the chip. */
  children: ReactNode;
  footer?: ReactNode;
}

/** How the document is to be read. */
export function PasoMetodo({ lectura, numero, titulo, children, footer }: PasoMetodoProps) {
  // Three answers are told apart: a true one gives the row to press, exactly false gives the
  // notice, and null or undefined leaves the slot empty. A plain negation would show the notice
  // before the answer is known.
  const { isNfcSupported } = lectura.chip.nfc;
  return (
    <>
      <Pantalla contentStyle={styles.contenido} footer={footer}>
        <View style={styles.cabecera}>
          <View style={styles.numero}>
            <Text variant="headline" tone="white" maxFontSizeMultiplier={1.3}>
              {numero}
            </Text>
          </View>
          <Text variant="title" accessibilityRole="header" style={styles.titulo}>
            {titulo}
          </Text>
        </View>
        {/* Its place is kept while the phone is asked: the ways below would move under the finger. */}
        <View style={styles.chip}>
          {isNfcSupported ? (
            <FilaPaso icon="wifi" title="Escanear DNI por NFC" onPress={() => lectura.ir('can')} />
          ) : null}
          {isNfcSupported === false ? <LineaAviso tone="muted">NFC no disponible</LineaAviso> : null}
        </View>
        {children}
      </Pantalla>
      {lectura.fase === 'camara' ? (
        <CapturaDocumentosModal
          visible
          documento=""
          onCaptured={lectura.deLaCamara}
          onClose={() => lectura.deLaCamara({})}
        />
      ) : null}
    </>
  );
}

/**
 * The radius of 18 is half the side of 36, so the number sits in a circle. The circle has a fixed
 * size, which is why the scaling of the number is capped at 1.3.
 */
const styles = StyleSheet.create({
  contenido: { gap: space.m },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginBottom: space.s },
  numero: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: accent,
  },
  titulo: { flex: 1 },
  chip: { justifyContent: 'center', minHeight: 64 },
});
