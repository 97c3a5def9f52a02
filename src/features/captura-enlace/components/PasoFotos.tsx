/*
 * Takes a photo of each side of the card and hands it to the parent, which says whether it was
 * accepted. Two records run side by side: fotos, from the parent, tells which sides are done,
 * while previas holds the local pictures taken during this visit. The files themselves are
 * entrusted to useTemporales, and a photo is registered there before it is shown or sent. Only one
 * side can be in progress at a time.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';

import { useTemporales } from '@/features/identity-scan';
import { filePicker, type PickedImage } from '@/shared/native-safe/file-picker';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { radius, signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { AvisoCaptura, Cara } from '../types';
import { Aviso, AZUL, Boton, Cabecera, Columna } from './kit';

const CARAS: { cara: Cara; titulo: string; pista: string }[] = [
  { cara: 'anverso', titulo: 'Cara delantera', pista: 'La de la foto y tu nombre' },
  { cara: 'reverso', titulo: 'Cara de atrás', pista: 'La del domicilio' },
];

/**
 * Also works as a marker: the button that asks for the camera appears when sinFoto is this very
 * text, so both uses must keep the same constant.
 */
const SIN_PERMISO =
  'Sin permiso de cámara no se pueden hacer las fotos. Actívalo en los ajustes del móvil o escribe tus datos a mano.';
const SIN_CAMARA = 'No se ha podido hacer la foto. Prueba otra vez.';

interface PasoFotosProps {
  /** The faces that the office holds. */
  fotos: Record<Cara, boolean>;
  /**
   * The side being read at the moment. While it is set, both cards and the continue button are
   * disabled, which keeps two uploads from overlapping.
   */
  subiendo: Cara | null;
  aviso: AvisoCaptura | null;
  /** Gives whether the photo was taken over. */
  onFoto: (cara: Cara, foto: PickedImage) => Promise<boolean>;
  /**
   * Needs the front side only; the back may be missing, but no upload may be running.
   */
  onContinuar: () => void;
  onTeclear: () => void;
  /**
   * When absent, the button back to the chip is not drawn.
   */
  onVolverAlChip?: () => void;
}

/** Two photos of the card, which the server reads. They leave the phone with the step. */
export function PasoFotos({ fotos, subiendo, aviso, ...props }: PasoFotosProps) {
  // Empty on every mount, so a side can be done without a picture: coming back to this step shows
  // the camera icon next to the check mark.
  const [previas, setPrevias] = useState<Partial<Record<Cara, string>>>({});
  const [sinFoto, setSinFoto] = useState<string | null>(null);
  const temporales = useTemporales();
  const { askOrOpenSettings } = useCameraAccess();

  // Takes one side from the camera to the parent. The order matters: the old message goes first,
  // the file is registered, the preview appears, and only then does the upload start.
  async function hacerFoto(cara: Cara) {
    setSinFoto(null);
    const hecha = await filePicker.takePhoto({ quality: 0.6 });
    // Closing the camera is a choice and not a failure, so it leaves no message and keeps whatever
    // preview there was.
    if (hecha.status === 'cancelled') return;
    // A refused permission gets its own text because the person can do something about it; other
    // outcomes share the general one.
    if (hecha.status !== 'done') return setSinFoto(hecha.status === 'denied' ? SIN_PERMISO : SIN_CAMARA);
    // A status of done is taken to bring at least one file, and this step uses just the first.
    const foto = hecha.files[0]!;
    // If the file is not accepted for keeping, nothing is shown or sent.
    if (!temporales.guardar(foto.uri)) return;
    // Set before the upload so that the person sees their photo while it is being read. The
    // updater form keeps the other side's preview.
    setPrevias((antes) => ({ ...antes, [cara]: foto.uri }));
    // The upload runs inside mientras, so the keeper of the files knows how long this one is in
    // use.
    const leida = await temporales.mientras(() => props.onFoto(cara, foto));
    // A photo that was not taken over loses its preview. The check mark follows fotos, so a side
    // accepted earlier still reads as done after a failed repeat.
    if (!leida) setPrevias((antes) => ({ ...antes, [cara]: undefined }));
  }

  return (
    <Columna>
      <Cabecera
        titulo="Haz dos fotos de tu DNI"
        subtitulo="Sobre una superficie lisa, con buena luz y sin reflejos. Leeremos los datos por ti."
      />
      {CARAS.map(({ cara, titulo, pista }) => {
        const hecha = fotos[cara];
        const estado = hecha ? 'Hecha. Toca para repetirla.' : pista;
        return (
          <Pressable
            key={cara}
            accessibilityRole="button"
            accessibilityLabel={`Hacer foto de la ${titulo.toLowerCase()}`}
            disabled={subiendo !== null}
            onPress={() => void hacerFoto(cara)}
            style={({ pressed }) => [styles.cara, hecha && styles.hecha, pressed && styles.pulsada]}
          >
            {previas[cara] ? (
              <Image source={{ uri: previas[cara] }} style={styles.previa} resizeMode="cover" alt="" />
            ) : (
              <View style={[styles.previa, styles.hueco]}>
                <Icono name="camera" size={26} color={AZUL} />
              </View>
            )}
            <View style={styles.textos}>
              <Text variant="headline">{titulo}</Text>
              <Text variant="caption" tone="muted">
                {subiendo === cara ? 'Leyendo la foto…' : estado}
              </Text>
            </View>
            {subiendo === cara ? (
              <ActivityIndicator color={AZUL} />
            ) : (
              <Icono
                name={hecha ? 'check-circle' : 'chevron-right'}
                size={24}
                color={hecha ? signal.good : slate[400]}
              />
            )}
          </Pressable>
        );
      })}
      {sinFoto ? <Aviso tipo="error" texto={sinFoto} /> : null}
      {sinFoto === SIN_PERMISO ? (
        <Boton
          texto="Permitir cámara"
          variante="secundario"
          onPress={() => {
            // The message is cleared first, and the button with it, as the answer to the
            // permission request makes it outdated.
            setSinFoto(null);
            void askOrOpenSettings();
          }}
        />
      ) : null}
      {aviso ? <Aviso {...aviso} /> : null}
      <Boton
        texto="Continuar"
        icono="arrow-right"
        deshabilitado={!fotos.anverso || subiendo !== null}
        onPress={props.onContinuar}
      />
      <Boton texto="Prefiero escribir mis datos" variante="secundario" onPress={props.onTeclear} />
      {props.onVolverAlChip ? (
        <Boton texto="Volver a probar con el chip" variante="secundario" onPress={props.onVolverAlChip} />
      ) : null}
    </Columna>
  );
}

const styles = StyleSheet.create({
  cara: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1.5,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  hecha: { borderColor: '#86efac', backgroundColor: '#f0fdf4' },
  pulsada: { opacity: 0.7 },
  previa: { width: 76, height: 50, borderRadius: radius.s },
  hueco: { alignItems: 'center', justifyContent: 'center', backgroundColor: slate[100] },
  textos: { flex: 1, gap: 2 },
});
