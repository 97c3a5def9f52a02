/*
 * Leads one identity document through the steps of a single screen: choose a way of reading, read
 * or type, look at the result, confirm. The readers and the form put their record and its origin
 * into shared state, which the result step shows and the registration sends. Closing a step
 * returns to the choice, and closing the choice leaves the screen. When the link names an
 * identity, the camera choice starts the upload of the card's faces instead of the camera step.
 * Uploads and registrations can end late, so the code asks whether the screen is still in front
 * before it navigates or opens a dialog.
 */
import { Stack, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { BackHandler, Pressable, StyleSheet } from 'react-native';

import { isRefusal } from '@/shared/api/ApiError';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { useVolver } from '@/shared/navigation/useVolver';
import { Icono } from '@/shared/ui/basics/Icono';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { touchTarget } from '@/shared/ui/theme/tokens';

import { CameraScanner } from '../components/CameraScanner';
import { ElegirLectura } from '../components/ElegirLectura';
import { ManualForm } from '../components/ManualForm';
import { MidniQrScanner } from '../components/MidniQrScanner';
import { NfcReader } from '../components/nfc/NfcReader';
import { ScanResult } from '../components/ScanResult';
import { useSubirCarasDni } from '../hooks/useSubirCarasDni';
import { useRegistrarIdentidad } from '../queries';
import { avisoRegistro } from '../rules/avisoRegistro';
import { motivoRechazo } from '../rules/motivoRechazo';
import type { DocumentoLeido, OrigenDocumento, ResultadoEscaneo } from '../types';

type Paso = 'select' | 'nfc' | 'camera' | 'qr' | 'manual' | 'result';

/**
 * Stands in for a refusal without readable words, and for an unsuccessful answer that brings no
 * error text.
 */
const SIN_GUARDAR = 'No se pudo guardar la identidad';

/** Only without an answer is it worth while to try the same document again. */
const textoDeFallo = (fallo: unknown) =>
  motivoRechazo(fallo) ?? (isRefusal(fallo) ? SIN_GUARDAR : 'Error de conexión. Inténtalo de nuevo.');

/**
 * Origins and steps differ in name for ocr and qr_midni. The const assertion keeps the values
 * literal, so that they fit Paso.
 */
const PASO_DE = { nfc: 'nfc', ocr: 'camera', qr_midni: 'qr', manual: 'manual' } as const;

/** Registers a person's identity document, read in one of four ways and confirmed before it is stored. */
export function EscanearDniScreen() {
  const enlace = useLocalSearchParams();
  const identidadId = idDeEnlace(enlace.identidadId);
  // A parameter repeated in the link arrives as an array, hence the test for a string.
  const nombre = typeof enlace.n === 'string' && enlace.n ? enlace.n : null;
  // A link for somebody else may reach the screen while it is open: nothing begun for the former goes on under it.
  return <Escaneo key={identidadId} identidadId={identidadId} nombre={nombre} />;
}

function Escaneo({ identidadId, nombre }: { identidadId: number | null; nombre: string | null }) {
  const volver = useVolver();
  const estaDelante = useEstaDelante();
  const registrar = useRegistrarIdentidad();
  // What became of a document is told beside it, and not over the next one.
  const guardando = registrar.isPending;
  const titular = nombre ?? `identidad #${identidadId}`;
  const [paso, setPaso] = useState<Paso>('select');
  // The upload's callback may run long after the render that made it, when its own copy of the
  // step would be stale; the ref holds the current one.
  const pasoALaVista = useRef(paso);
  useEffect(() => void (pasoALaVista.current = paso), [paso]);
  useSinGuardar(paso === 'result');
  function salir() {
    // Late endings come through here too: without this test, one that finishes after the user has
    // moved on would navigate away from another screen.
    if (estaDelante()) volver();
  }
  // The faces may arrive while another document is being read or typed: that one stays.
  const caras = useSubirCarasDni(identidadId, nombre, () => pasoALaVista.current === 'select' && salir());
  const [documento, setDocumento] = useState<DocumentoLeido>();
  const [origen, setOrigen] = useState<OrigenDocumento>('manual');

  // A reader's photo belongs to this screen, for as long as it shows that document.
  const foto = documento?.fotoUri;
  // The cleanup holds the former URI and runs when the URI changes or the screen goes. A new
  // record with the same photo therefore does not delete it.
  useEffect(() => () => deleteTemporary(foto), [foto]);

  const atras = () => (paso === 'select' ? salir() : setPaso('select'));

  // The listener below is registered once, yet this event function sees the latest step and saving
  // state. Returning true tells the system that the press was dealt with, so during a save it is
  // swallowed; false leaves it to the normal navigation.
  const volverAElegir = useEffectEvent(() => {
    if (paso === 'select' || !estaDelante()) return false;
    if (!guardando) setPaso('select');
    return true;
  });
  useEffect(() => {
    const boton = BackHandler.addEventListener('hardwareBackPress', () => volverAElegir());
    return () => boton.remove();
  }, []);

  function revisar(leido: DocumentoLeido, como: OrigenDocumento) {
    setDocumento(leido);
    setOrigen(como);
    setPaso('result');
  }
  const alLeer = ({ success, data, origen: como }: ResultadoEscaneo) => {
    // A failed reading changes nothing, so the reader stays on its step.
    if (success && data) revisar(data, como);
  };
  /** A chip that did not give the number still saves most of the typing. */
  const alLeerChip = (resultado: ResultadoEscaneo) => {
    if (resultado.success && resultado.data?.numero) return alLeer(resultado);
    // Whatever the chip gave fills the form, and if it gave nothing a former record is cleared.
    // Submitting the form later replaces the origin with manual.
    setDocumento(resultado.data);
    setOrigen('nfc');
    setPaso('manual');
  };

  async function confirmarIdentidad() {
    if (!documento) return;
    // A rejected request is turned into the shape of an unsuccessful answer, so one branch below
    // tells both.
    const respuesta = await registrar
      .mutateAsync({ documento, origen })
      .catch((fallo: unknown) => ({ success: false as const, error: textoDeFallo(fallo) }));
    if (!respuesta.success) {
      const error = respuesta.error || SIN_GUARDAR;
      // Away from this screen a dialog would interrupt something else, so a toast carries the
      // error along with the document number that tells which one failed.
      return estaDelante()
        ? avisarDialogo('Error', error)
        : showToast(error, 'error', `Documento ${documento.numero}`);
    }
    if (!estaDelante()) return;
    const { titulo, texto } = avisoRegistro(documento.numero, respuesta);
    // Awaited, so that the screen is left only once the notice has been closed.
    await avisarDialogo(titulo, texto, 'OK');
    salir();
  }

  return (
    <>
      <Stack.Screen
        options={{
          title: 'Escanear DNI',
          headerShown: true,
          headerShadowVisible: false,
          gestureEnabled: paso === 'select',
          // Takes the same way back as the hardware button and is likewise blocked during a save.
          headerLeft: () => (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Cerrar"
              disabled={guardando}
              onPress={atras}
              style={[styles.cerrar, guardando && styles.apagado]}
            >
              <Icono name="x" size={24} />
            </Pressable>
          ),
        }}
      />
      {paso === 'select' && (
        <ElegirLectura
          vinculandoA={identidadId ? titular : undefined}
          subiendo={caras.subiendo}
          onElegir={(como) =>
            como === 'ocr' && identidadId ? void caras.subirCarasDni() : setPaso(PASO_DE[como])
          }
        />
      )}
      {paso === 'nfc' && <NfcReader onScanComplete={alLeerChip} onCancel={atras} />}
      {paso === 'camera' && <CameraScanner onScanComplete={alLeer} onCancel={atras} />}
      {paso === 'qr' && <MidniQrScanner onScanComplete={alLeer} onCancel={atras} />}
      {paso === 'manual' && (
        <ManualForm
          initialData={documento}
          onSubmit={(tecleado) => revisar(tecleado, 'manual')}
          onCancel={atras}
        />
      )}
      {paso === 'result' && documento ? (
        <ScanResult
          data={documento}
          origen={origen}
          onConfirm={() => void confirmarIdentidad()}
          onEdit={() => setPaso('manual')}
          onRetry={() => {
            // Clearing the record also has its photo deleted and leaves the manual form empty.
            // Closing the step keeps the record, which would fill that form again.
            setDocumento(undefined);
            setPaso('select');
          }}
          isLoading={guardando}
        />
      ) : null}
      <SegundoToque key={paso} />
    </>
  );
}

const styles = StyleSheet.create({
  cerrar: { alignItems: 'center', justifyContent: 'center', width: touchTarget, height: touchTarget },
  apagado: { opacity: 0.3 },
});
