/*
 * Reads an identity card over NFC, with photos or typing as the ways out. The scan hook decides
 * which of the views is drawn: checking the phone, no NFC, a scan under way, or the form for the
 * CAN. This step keeps just the typed CAN and a count of failed attempts, and that count turns the
 * photos from a quiet alternative into the main suggestion. A document leaves through onLeido,
 * after which the parent is in charge.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  abrirAjustesNfc,
  CampoCan,
  canValido,
  DibujoDni,
  DibujoTelefono,
  type DocumentoLeido,
  Giro,
  useNfcScan,
} from '@/features/identity-scan';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { space } from '@/shared/ui/theme/tokens';

import { Aviso, Boton, Cabecera, Cargando, Columna } from './kit';

/**
 * Compared with >=, so the second failure still shows the plain way out and the third brings the
 * notice and the highlighted photo button.
 */
const FALLOS_ANTES_DE_FOTOS = 3;

/** Stands before what the card or the phone said, which only the office can make something of. */
const QUE_HACER =
  'No se ha podido leer el DNI. Comprueba el CAN y deja el DNI quieto, pegado a la parte de atrás del móvil.';

interface PasoChipProps {
  /** Called with a document that has a number. */
  onLeido: (documento: DocumentoLeido) => void;
  onIrAFotos: () => void;
  onTeclear: () => void;
}

/** The person holds their card to the phone. After some failures photos are offered in its place. */
export function PasoChip({ onLeido, onIrAFotos, onTeclear }: PasoChipProps) {
  // The rest of the hook's members stay together in lector, which is used to start and cancel a
  // scan and to tell whether the person cancelled it.
  const { isNfcSupported, status, statusDetail, tarjetaSoltada, error, nfcApagado, ...lector } = useNfcScan();
  const [can, setCan] = useState('');
  const [fallos, setFallos] = useState(0);

  // One attempt from start to end. A scan that succeeds without a number counts as a failure,
  // since onLeido promises a document that has one.
  async function leer() {
    const { success, data } = await lector.startScan(can.trim());
    if (success && data?.numero) return onLeido(data);
    // A photo read along with a rejected document has no one to take it over, so its file is
    // deleted here. On success the file is left alone, because onLeido receives its address.
    deleteTemporary(data?.fotoUri);
    // The updater form is needed after the await: the fallos seen by this function dates from the
    // render in which the button was pressed.
    setFallos((antes) => antes + 1);
  }

  // Null means that the check has not ended. Treating it like false would flash the screen for
  // phones without NFC.
  if (isNfcSupported === null) return <Cargando texto="Comprobando el lector del móvil…" />;
  if (!isNfcSupported)
    return (
      <Columna>
        <Cabecera
          titulo="Este móvil no lee el chip"
          subtitulo="No pasa nada: haz dos fotos de tu DNI y los datos se rellenan solos."
        />
        <Boton texto="Hacer las fotos" icono="camera" onPress={onIrAFotos} />
        <Boton texto="Prefiero escribir mis datos" variante="secundario" onPress={onTeclear} />
      </Columna>
    );
  if (status === 'scanning' || status === 'reading')
    return (
      <Columna>
        <View style={styles.dibujo}>
          <Giro>
            <DibujoTelefono />
          </Giro>
        </View>
        <Cabecera
          titulo={status === 'scanning' ? 'Buscando el DNI…' : statusDetail || 'Leyendo los datos…'}
          subtitulo={
            tarjetaSoltada ? 'Ya puedes retirar el DNI' : 'Mantén el DNI pegado a la parte de atrás del móvil'
          }
        />
        <Boton texto="Cancelar" variante="secundario" onPress={() => void lector.cancelScan()} />
      </Columna>
    );

  const sinSuerte = fallos >= FALLOS_ANTES_DE_FOTOS;
  return (
    <Columna>
      <View style={styles.dibujo}>
        <DibujoDni />
      </View>
      <Cabecera
        titulo="Lee el chip de tu DNI"
        subtitulo="Escribe el CAN: los 6 dígitos pequeños de la esquina de abajo a la derecha de tu DNI."
      />
      <View style={styles.can}>
        <CampoCan value={can} onChangeText={setCan} accessibilityLabel="Código CAN del DNI" />
      </View>
      {status === 'error' && error && !lector.cancelada ? (
        <Aviso tipo="error" texto={nfcApagado ? error : `${QUE_HACER} (${error})`} />
      ) : null}
      {nfcApagado ? (
        <Boton texto="Abrir ajustes de NFC" variante="secundario" onPress={() => void abrirAjustesNfc()} />
      ) : null}
      {sinSuerte ? (
        <Aviso
          tipo="info"
          texto="No hemos podido leer el chip. Sigue con las fotos del DNI: los datos se leen igual."
        />
      ) : null}
      <Boton
        texto={fallos > 0 ? 'Volver a intentarlo' : 'Leer el DNI'}
        icono="wifi"
        deshabilitado={!canValido(can)}
        onPress={() => void leer()}
      />
      {sinSuerte ? (
        <Boton texto="Continuar con fotos" icono="camera" variante="confirmar" onPress={onIrAFotos} />
      ) : (
        <Boton texto="No puedo leer el chip" variante="secundario" onPress={onIrAFotos} />
      )}
    </Columna>
  );
}

const styles = StyleSheet.create({
  dibujo: { alignItems: 'center', paddingTop: space.l },
  can: { alignItems: 'center' },
});
