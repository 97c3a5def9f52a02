/*
 * Takes the front and then the back of a document, in one of two ways. With `onCaptured` the files
 * are gathered and handed over together; without it each face is uploaded at once and its file
 * deleted. `capture` runs a shot from press to result and calls `tomar` for the photo and upload.
 * `ronda` holds the files of the current round and its closing timer. Closing, handing over and
 * unmounting each put a new object there, by which a shot still under way learns that its round is
 * over.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { type Camera } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Disparador } from '@/shared/ui/camera/Disparador';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { Capa } from '@/shared/ui/layers/Capa';
import { Cubierta } from '@/shared/ui/layers/SegundoToque';
import { useDeslizar } from '@/shared/ui/layers/useDeslizar';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { uploadIdentidadDocumento } from '../services/documentService';
import type { CarasDocumento } from '../jobs/escanearDocumento';
import type { TipoDocumento } from '../types';
import { BandaCamara } from './BandaCamara';
import { SinPermisoCamara } from './SinPermisoCamara';
import { VisorCamara } from './VisorCamara';

interface CapturaDocumentosModalProps {
  visible: boolean;
  /** Whose faces are sent; of no interest when they are handed back. */
  documento: string;
  documentoTipo?: TipoDocumento;
  /** The modal closes and hands no photo back; it says how many faces it has sent. */
  onClose: (enviadas: number) => void;
  /** Gets the photos, which belong to it from then on. Without it each face is sent as soon as it is taken. */
  onCaptured?: (caras: CarasDocumento) => void;
}

/** How long the second green mark is seen before the modal closes by itself. */
const DESPEDIDA_MS = 600;

/** Photographs the two faces of an identity document, the front first. */
export function CapturaDocumentosModal({
  visible,
  documento,
  documentoTipo = 'DNI',
  onClose,
  onCaptured,
}: CapturaDocumentosModalProps) {
  const { open, moving, slide, onLayout } = useDeslizar(visible);
  const { granted, askOrOpenSettings } = useCameraAccess();
  const camara = useRef<Camera>(null);
  const [hayLente, setHayLente] = useState(false);
  const [caras, setCaras] = useState<CarasDocumento>({});
  const [ocupado, setOcupado] = useState(false);
  const [error, setError] = useState<string | null>(null);
  /** Ends with each reset: what a photo of a former round still brings is dropped. */
  const ronda = useRef<{ despedida?: ReturnType<typeof setTimeout>; fotos: string[] }>({ fotos: [] });

  // The next face follows from what has been taken, with no counter to keep in step: no front
  // means the front, otherwise the back.
  const cara = caras.anverso ? 'reverso' : 'anverso';

  // Puts a new object into the ref instead of emptying the old one, because `capture` compares
  // rounds by identity.
  function reiniciar() {
    clearTimeout(ronda.current.despedida);
    ronda.current = { fotos: [] };
    setCaras({});
    setOcupado(false);
    setError(null);
  }

  function cerrar() {
    // Read before `reiniciar`, which replaces the list. Its length is the number of faces sent: 1
    // after the front alone.
    const { fotos } = ronda.current;
    deleteTemporary(...fotos);
    reiniciar();
    onClose(onCaptured ? 0 : fotos.length);
  }

  // Does not delete the files, as they now belong to the receiver. The reset comes first and
  // empties the list, so a later close or unmount cannot delete what was handed over.
  function entregar(tomadas: CarasDocumento) {
    reiniciar();
    onCaptured?.(tomadas);
  }

  useEffect(
    () => () => {
      // On unmount the timer must not call `cerrar` any more, and files not handed over are
      // deleted. The new round makes a shot still under way drop its photo.
      clearTimeout(ronda.current.despedida);
      deleteTemporary(...ronda.current.fotos);
      ronda.current = { fotos: [] };
    },
    [],
  );

  async function tomar() {
    const foto = await camara.current!.takePhoto({ quality: 0.7 });
    if (!foto) throw new Error('The camera gave no picture');
    if (onCaptured) return foto.uri;
    // The file goes whether the upload succeeds or fails, so a retry takes a new photo. The
    // address returned afterwards serves only as a sign that the face is done.
    await uploadIdentidadDocumento(documento, cara, foto.uri, documentoTipo).finally(() =>
      deleteTemporary(foto.uri),
    );
    return foto.uri;
  }

  async function capture() {
    // With both faces taken the modal is only waiting to close, and a further press does nothing.
    if (!camara.current || caras.reverso) return;
    const esta = ronda.current;
    setOcupado(true);
    setError(null);
    const uri = await tomar().catch(() => null);
    // The modal was closed or reset during the wait: the photo is deleted and no state is touched,
    // as that now belongs to another round.
    if (ronda.current !== esta) return deleteTemporary(uri);
    setOcupado(false);
    if (!uri)
      return setError(
        onCaptured ? 'No se pudo capturar la foto. Reintenta.' : 'No se pudo subir la foto. Reintenta.',
      );
    esta.fotos.push(uri);
    // Built here because `caras` keeps its old value until the next render, and `entregar` below
    // needs both faces.
    const tomadas = { ...caras, [cara]: uri };
    setCaras(tomadas);
    // A handover happens at once. After an upload the modal stays for 600 ms with both marks
    // green, then closes and reports the count.
    if (cara === 'reverso' && onCaptured) entregar(tomadas);
    else if (cara === 'reverso') esta.despedida = setTimeout(cerrar, DESPEDIDA_MS);
  }

  // Skipping keeps what there is: the receiver gets the front alone, or an empty object when
  // nothing was taken. In upload mode it is a plain close.
  const omitir = () => (onCaptured ? entregar(caras) : cerrar());
  const pista = cara === 'anverso' ? 'Captura el anverso' : 'Ahora el reverso';

  // Once `visible` is false no back handler is given, so a back press on the way out does not run
  // `cerrar` again.
  return (
    <Capa visible={open} onBack={visible ? cerrar : undefined} label="Fotos del documento">
      <Animated.View onLayout={onLayout} style={[styles.pantalla, slide]}>
        {granted ? (
          <>
            <VisorCamara
              ref={camara}
              onLente={setHayLente}
              ancho={0.85}
              proporcion={0.63}
              texto={cara === 'anverso' ? 'Foto del ANVERSO (frontal)' : 'Foto del REVERSO (trasera)'}
            />
            <BandaCamara>
              <View style={styles.fila}>
                <Marca cara="Anverso" hecha={Boolean(caras.anverso)} />
                <Marca cara="Reverso" hecha={Boolean(caras.reverso)} />
              </View>
              {error ? (
                <Text tone="danger" strong accessibilityLiveRegion="polite" style={styles.error}>
                  {error}
                </Text>
              ) : null}
              <View style={styles.controles}>
                <View style={styles.lado}>
                  <Button variant="ghost" onPress={omitir}>
                    Omitir
                  </Button>
                </View>
                <Disparador loading={ocupado} disabled={!hayLente} onPress={() => void capture()} />
                <View style={styles.lado} />
              </View>
              <Text variant="caption" tone="muted">
                {ocupado ? 'Subiendo…' : pista}
              </Text>
            </BandaCamara>
          </>
        ) : null}
        {granted === false ? (
          <SinPermisoCamara
            titulo="Permiso de cámara"
            texto="Necesario para fotografiar el documento."
            onPermitir={askOrOpenSettings}
            onCancel={omitir}
            salida="Omitir"
          />
        ) : null}
      </Animated.View>
      {moving ? <Cubierta /> : null}
    </Capa>
  );
}

/**
 * Read out as one element, such as "Anverso: hecho", so the state does not depend on the icon and
 * its colour.
 */
const Marca = ({ cara, hecha }: { cara: string; hecha: boolean }) => (
  <View style={styles.marca} accessible aria-label={`${cara}: ${hecha ? 'hecho' : 'pendiente'}`}>
    <Icono name={hecha ? 'check-circle' : 'circle'} color={hecha ? tone.success : slate[400]} />
    <Text variant="caption" strong tone={hecha ? 'success' : 'muted'}>
      {cara}
    </Text>
  </View>
);

/**
 * Both `lado` boxes have the same width, the right one empty, which keeps the shutter in the
 * centre.
 */
const styles = StyleSheet.create({
  pantalla: { flex: 1, backgroundColor: tone.white },
  fila: { flexDirection: 'row', gap: space.xl },
  marca: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  error: { paddingHorizontal: space.l, textAlign: 'center' },
  controles: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    maxWidth: 420,
    paddingHorizontal: space.l,
  },
  lado: { width: 96, alignItems: 'flex-start' },
});
