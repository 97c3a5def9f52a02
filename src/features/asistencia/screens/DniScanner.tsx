/*
 * Photographs a card or takes its picture from the gallery, reads it, and lets the person correct
 * the result before it goes to the caller. Both sources end in `leer`, which fills the fields and
 * sets `lectura`; that, together with `foto`, switches from camera to review. From there
 * `confirmar` hands everything over and `repetir` goes back to the camera. The screen owns each
 * photo until it is handed over, and deletes those that are replaced or left behind.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { processOcr } from '@/features/identity-scan';
import type { Camera } from '@/shared/native-safe/camera';
import { filePicker } from '@/shared/native-safe/file-picker';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Disparador } from '@/shared/ui/camera/Disparador';
import { FilaDisparo } from '@/shared/ui/camera/FilaDisparo';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { VistaCamara } from '@/shared/ui/camera/VistaCamara';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { BarraEscaner } from '../components/BarraEscaner';
import { RevisionDni } from '../components/RevisionDni';

interface DniEscaneado {
  /** Either may be empty, never both. */
  nombre: string;
  documento: string;
  /** Belongs to whoever receives it. */
  photoUri: string;
}

interface DniScannerProps {
  studentName: string;
  onScanComplete: (resultado: DniEscaneado) => void;
  onCancel: () => void;
}

/** Reads a person's name and document number from a photo of their card, to be checked before they are handed on. */
export function DniScanner({ studentName, onScanComplete, onCancel }: DniScannerProps) {
  const permiso = useCameraAccess();
  const { bottom } = useSafeAreaInsets();
  const camara = useRef<Camera>(null);
  // The shutter stays disabled until the preview reports a lens.
  const [hayLente, setHayLente] = useState(false);
  // Whatever replaces this value also gets the former file deleted, through the effect below.
  const [foto, setFoto] = useState<string | null>(null);
  const [ocupado, setOcupado] = useState(false);
  // Null until a reading has ended. 'sin datos' opens the review as well, so that the person can
  // type the data in.
  const [lectura, setLectura] = useState<'con datos' | 'sin datos' | null>(null);
  const [nombre, setNombre] = useState('');
  const [documento, setDocumento] = useState('');

  // The photo whose reading counts. The gallery can be opened while a shot is still being read,
  // and a ref shows the newest choice to a `leer` that is already waiting, where state would show
  // the old one.
  const enCurso = useRef<string | null>(null);
  // The photo that now belongs to the caller, and so must outlive this screen.
  const entregada = useRef<string | null>(null);
  useEffect(
    () => () => {
      // Runs when `foto` changes and on unmounting, and sees the value from before the change:
      // going from 'foto-1' to null deletes 'foto-1'.
      if (foto !== entregada.current) deleteTemporary(foto);
    },
    [foto],
  );

  const cerrado = useRef(false);
  useEffect(() => {
    // Strict Mode in development runs the clean-up and then the effect again on the same
    // component; without this line the flag would stay set and every photo would be thrown away.
    cerrado.current = false;
    return () => void (cerrado.current = true);
  }, []);

  async function leer(uri: string) {
    // The camera or the gallery may answer after the screen has closed. Such a photo never reaches
    // `foto`, so the effect above could not delete it.
    if (cerrado.current) return deleteTemporary(uri);
    enCurso.current = uri;
    setFoto(uri);
    setOcupado(true);
    const leido = await processOcr(uri);
    // Another photo may have been chosen while this one was read.
    if (enCurso.current !== uri) return;
    setNombre(leido.nombre);
    setDocumento(leido.documento);
    // One of the two fields is enough to count as read.
    setLectura(leido.nombre || leido.documento ? 'con datos' : 'sin datos');
    setOcupado(false);
  }

  async function disparar() {
    // `ocupado` covers the shot and its reading, so a second tap does not start another.
    if (!camara.current || ocupado) return;
    setOcupado(true);
    try {
      const hecha = await camara.current.takePhoto({ quality: 0.9 });
      if (hecha) await leer(hecha.uri);
    } catch {
      await avisarDialogo('Error', 'No se pudo capturar la foto');
    }
    // Needed when the camera gives no photo or fails, because `leer` has not cleared the flag
    // then.
    setOcupado(false);
  }

  // Closing the gallery without a choice is no failure and stays silent; only the first file is
  // used.
  async function elegir() {
    const elegida = await filePicker.pickImages({ quality: 0.9 });
    if (elegida.status === 'done') await leer(elegida.files[0]!.uri);
    else if (elegida.status !== 'cancelled') await avisarDialogo('Galería', 'No se pudo abrir la galería');
  }

  function confirmar() {
    const resultado = { nombre: nombre.trim().toUpperCase(), documento: documento.trim().toUpperCase() };
    if (!foto) return;
    // Checked after trimming, so a field with nothing but spaces counts as empty. This is what
    // keeps the promise that never both are.
    if (!resultado.nombre && !resultado.documento)
      return void avisarDialogo('Datos requeridos', 'Introduce al menos el nombre o numero de documento');
    // Set before the call: the caller may close the scanner in response, and the clean-up would
    // then delete the photo it has just received.
    entregada.current = foto;
    onScanComplete({ ...resultado, photoUri: foto });
  }

  function repetir() {
    // Clearing the photo also deletes its file. The two texts may stay, as the next reading
    // overwrites them before the review opens again.
    setFoto(null);
    setLectura(null);
  }

  // The permission is not known yet; drawing nothing avoids a flash of the request for someone who
  // has already granted it.
  if (permiso.granted === null) return null;
  if (!permiso.granted) {
    return (
      <View style={styles.pantalla}>
        {/* Whoever does not want the camera needs a way out too. */}
        <BarraEscaner titulo="Escanear reverso DNI" onVolver={onCancel} />
        <Pantalla>
          <Mensaje icon="camera-off" title="Se necesita la camara para escanear el DNI">
            <Button size="lg" onPress={() => void permiso.askOrOpenSettings()}>
              Permitir camara
            </Button>
          </Mensaje>
        </Pantalla>
      </View>
    );
  }
  // Both are needed: during a first reading `foto` is already set but `lectura` is not, so the
  // camera stays in view with its button loading.
  if (lectura && foto) {
    return (
      <>
        <RevisionDni
          foto={foto}
          nombre={nombre}
          documento={documento}
          detectado={lectura === 'con datos'}
          nombreEsperado={studentName}
          onNombre={setNombre}
          onDocumento={setDocumento}
          onConfirmar={confirmar}
          onRepetir={repetir}
          onCancel={onCancel}
        />
        <SegundoToque />
      </>
    );
  }
  return (
    <View style={styles.pantalla}>
      <BarraEscaner titulo="Escanear reverso DNI" onVolver={onCancel} />
      <View style={styles.visor}>
        <VistaCamara ref={camara} onLente={setHayLente} />
        <View style={styles.marco} />
        <Text strong tone="white" style={styles.ayuda}>
          Escanea el REVERSO del DNI (zona MRZ)
        </Text>
      </View>
      <View style={{ paddingTop: space.l, paddingBottom: bottom + space.l }}>
        <FilaDisparo icon="image" label="Elegir de la galería" onPress={() => void elegir()}>
          <Disparador loading={ocupado} disabled={!hayLente} onPress={() => void disparar()} />
        </FilaDisparo>
      </View>
    </View>
  );
}

/**
 * Nothing in this component cuts the photo to `marco`; the dashed frame helps the person to aim.
 */
const styles = StyleSheet.create({
  pantalla: { flex: 1, backgroundColor: tone.white },
  visor: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, backgroundColor: '#000' },
  marco: {
    width: 300,
    height: 190,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: '#fff',
    borderRadius: radius.m,
  },
  ayuda: {
    marginHorizontal: space.l,
    textAlign: 'center',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
