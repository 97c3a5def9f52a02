/*
 * Takes one photo of a card face and hands it to the parent. Until the camera permission is
 * granted a spinner fills the screen, and a refusal ends in `onNoDisponible`. After that
 * `VisorCamara` reports through `onLente` whether the shutter may be used. `disparar` then either
 * passes the photo on or shows an error in place of the hint and frees the shutter for another
 * try.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { capitalizeFirst } from '@/shared/format/texto';
import { type Camera, type Photo, useCameraPermission } from '@/shared/native-safe/camera';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { Disparador } from '@/shared/ui/camera/Disparador';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { TEXTO_CARA } from '../rules/textosCaras';
import type { CaraDocumento } from '../types';
import { VisorCamara } from './VisorCamara';

/** Width over height of a bank or identity card. */
export const RATIO_TARJETA = 1.586;
/** Width of the frame, as a share of the window. */
export const ANCHO_MARCO = 0.88;

interface CamaraTarjetaProps {
  cara: CaraDocumento;
  /** The document's name as the person reads it: "permiso de conducir". */
  etiqueta: string;
  onFoto: (foto: Photo) => void;
  onCancelar: () => void;
  /** No permission, or no picture from the lens. */
  onNoDisponible: () => void;
}

/** Photographs one face of a card, with a frame of its shape to aim with. */
export function CamaraTarjeta({ cara, etiqueta, onFoto, onCancelar, onNoDisponible }: CamaraTarjetaProps) {
  const { granted, canAsk, ask } = useCameraPermission();
  const { top, bottom } = useSafeAreaInsets();
  const camara = useRef<Camera>(null);
  const [lista, setLista] = useState(false);
  const [disparando, setDisparando] = useState(false);
  const [error, setError] = useState<string | null>(null);

  // An effect event sees the latest `canAsk`, `ask` and `onNoDisponible` without making them
  // dependencies, so a new callback from the parent does not ask again. When the system no longer
  // allows asking, or `ask` throws, the result counts as a refusal.
  const pedirPermiso = useEffectEvent(async () => {
    const concedido = canAsk && (await ask().catch(() => false));
    if (!concedido) onNoDisponible();
  });
  useEffect(() => {
    // Compares with `false` itself: a value that is merely unset asks for nothing and leaves the
    // spinner up.
    if (granted === false) void pedirPermiso();
  }, [granted]);

  async function disparar() {
    if (!camara.current) return;
    setDisparando(true);
    setError(null);
    const foto = await camara.current.takePhoto({ quality: 0.9 }).catch(() => null);
    // After a good photo `disparando` stays true on purpose of the flow: the shutter keeps loading
    // while the parent moves on, so no second photo can follow. Only the failure path below
    // releases it.
    if (foto) return onFoto(foto);
    setError('No se ha podido hacer la foto. Prueba otra vez.');
    setDisparando(false);
  }

  if (!granted)
    return (
      <View style={styles.espera}>
        <ActivityIndicator size="large" color="#fff" />
      </View>
    );
  // `proporcion` is height over width, the inverse of the card's ratio: 1 / 1.586 is about 0.63. A
  // frame 352 wide is thus about 222 high.
  return (
    <VisorCamara
      ref={camara}
      ancho={ANCHO_MARCO}
      proporcion={1 / RATIO_TARJETA}
      onLente={setLista}
      onFailure={onNoDisponible}
      marco={<View style={styles.marco} accessible aria-label="Marco para encuadrar la tarjeta" />}
      cabecera={
        <View style={[styles.cabecera, { paddingTop: top + space.s }]}>
          <BotonIcono icon="x" label="Cancelar" color="#fff" onPress={onCancelar} />
          <View style={styles.titulo}>
            <Text variant="title" tone="white" style={styles.centrado}>
              {capitalizeFirst(etiqueta)}
            </Text>
            <Text strong tone="white" accessibilityRole="header" style={styles.centrado}>
              {TEXTO_CARA[cara]}
            </Text>
          </View>
        </View>
      }
    >
      <Text
        strong
        tone="white"
        style={[styles.centrado, error !== null && styles.aviso]}
        accessibilityLiveRegion="polite"
      >
        {error ?? 'Encuadra la tarjeta dentro del marco, sin reflejos'}
      </Text>
      <View style={[styles.disparo, { paddingBottom: bottom + space.xl }]}>
        <Disparador
          label={`Hacer la foto del ${cara}`}
          loading={disparando}
          disabled={!lista}
          onPress={() => void disparar()}
        />
      </View>
    </VisorCamara>
  );
}

const styles = StyleSheet.create({
  espera: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  cabecera: { flex: 1, paddingHorizontal: space.s },
  titulo: { flex: 1, justifyContent: 'flex-end', gap: space.xs, paddingBottom: space.l },
  centrado: { textAlign: 'center' },
  marco: { flex: 1, borderWidth: 2, borderColor: '#fff', borderRadius: radius.m },
  aviso: { color: tone.warningSoft },
  disparo: { flex: 1, justifyContent: 'flex-end' },
});
