/*
 * Chooses what to draw from the phase of a single reading: method, CAN, chip, QR or the data form.
 * The steps do not pass results to each other; they act on `lectura`, whose phase then brings up
 * the next one. Once it reaches 'datos', `DatosAlumno` takes over the saving, and it can send the
 * user back by setting the phase to 'metodo'.
 */
import { Platform, StyleSheet } from 'react-native';

import { MidniQrScanner } from '@/features/identity-scan';
import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';

import { PasoCan } from '../components/lectura/PasoCan';
import { PasoChip } from '../components/lectura/PasoChip';
import { PasoMetodo } from '../components/lectura/PasoMetodo';
import { DibujoReverso } from '../components/nuevo/DibujoReverso';
import { useCentroAlumno } from '../hooks/nuevo/useCentroAlumno';
import { useLectura } from '../hooks/useLectura';
import { DatosAlumno } from './DatosAlumno';

/** The office registers a student as a contact, from their identity document. */
export function NuevoAlumnoScreen() {
  const volver = useVolver();
  const lectura = useLectura();
  // Held here and not in `DatosAlumno`, which unmounts when the user goes back to the methods; the
  // choice of centre thus outlives a second reading.
  const eleccion = useCentroAlumno();
  const { fase, chip } = lectura;

  // The last branch catches every phase not named before it, 'metodo' included. While the chip is
  // being read, the text depends on `chip.nfc.status`: first to bring the document near, then to
  // hold it still. An empty log draws an empty line.
  return (
    <>
      {fase === 'datos' ? (
        <DatosAlumno lectura={lectura} eleccion={eleccion} />
      ) : fase === 'can' ? (
        <PasoCan
          chip={chip}
          dibujo={<DibujoReverso />}
          titulo="Escanea el DNIe"
          texto="Introduce los 6 digitos del CAN situados en la parte inferior derecha del reverso del DNI"
          aceptar="ACEPTAR"
          salida="CANCELAR"
        />
      ) : fase === 'scanning' ? (
        <PasoChip
          chip={chip}
          texto={
            chip.nfc.status === 'scanning'
              ? 'Acerca el chip del DNI a la parte trasera del movil'
              : 'No retires el DNI hasta que termine'
          }
        >
          <Text variant="caption" tone="muted" numberOfLines={1} style={styles.log}>
            {chip.nfc.debugLog.at(-1)}
          </Text>
        </PasoChip>
      ) : fase === 'qr' ? (
        <MidniQrScanner onScanComplete={lectura.leido} onCancel={() => lectura.ir('metodo')} />
      ) : (
        <PasoMetodo
          lectura={lectura}
          numero={1}
          titulo="Escanea el DNI para rellenar los datos"
          footer={
            <Button variant="ghost" onPress={volver}>
              Cancelar
            </Button>
          }
        >
          <FilaPaso icon="maximize" title="Escanear QR (DNI digital)" onPress={() => lectura.ir('qr')} />
          <FilaPaso
            icon="camera"
            title="Foto del DNI"
            label="Foto del DNI"
            hint="Si la omites, podrás teclear los datos"
            detail="Si la omites, podrás teclear los datos"
            onPress={lectura.porFoto}
          />
        </PasoMetodo>
      )}
      <SegundoToque key={fase} />
    </>
  );
}

const styles = StyleSheet.create({
  log: { maxWidth: '100%', fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }) },
});
