/*
 * Pairs the tablet by a token, either scanned by the camera or pasted into the field. Both ways
 * meet in `emparejarKiosko`, which lets one attempt run at a time, has the token tried against the
 * platform and stored, and then replaces this screen with the kiosk. A failure is explained in a
 * dialog, after which a new attempt may start.
 */
import { useMutation } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { esTokenRechazado, fetchJornada, saveKioskoToken } from '@/features/fichaje';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { Caja } from '@/shared/ui/forms/Caja';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { maxActionWidth } from '@/shared/ui/theme/breakpoints';
import { slate, space } from '@/shared/ui/theme/tokens';

import { VisorQr } from '../components/VisorQr';

/** A code is kept only once the platform has taken it: a wrong one leaves an earlier pairing as it was. */
async function validarYGuardar(token: string) {
  await fetchJornada(token);
  await saveKioskoToken(token);
}

/**
 * Tells two cases apart: a token that the platform refused needs a new QR, and anything else gets
 * the network text.
 */
const motivoDe = (error: unknown) =>
  esTokenRechazado(error)
    ? 'Código no válido o dispositivo desactivado. Pide un QR nuevo desde la web.'
    : 'Sin conexión con el servidor. Comprueba la red de la tablet.';

/** Makes a tablet one of the centre's kiosks, by the code that the platform's web site shows. */
export function KioskoEmparejar() {
  const router = useRouter();
  const volver = useVolver();
  const estaDelante = useEstaDelante();
  // Holds the typed or pasted text only; a scanned code goes straight to `emparejarKiosko`.
  const [codigo, setCodigo] = useState('');
  // The cache would keep the code for as long as it keeps the mutation.
  const { mutateAsync: validar, isPending: validando } = useMutation({
    mutationFn: validarYGuardar,
    gcTime: 0,
  });
  /** Until a failure has been read, too: the camera tells a code again and again while it sees it. */
  const ocupado = useRef(false);

  async function emparejarKiosko(texto: string) {
    const token = texto.trim();
    // The ref changes at once, whereas `validando` changes with a render, and a second scan can
    // come before that.
    if (!token || ocupado.current) return;
    ocupado.current = true;
    // Folds both outcomes into one value: null for success, otherwise the text to show. The
    // promise no longer rejects, so the lines below run in either case.
    const motivo = await validar(token).then(() => null, motivoDe);
    // The screen may have been left during the request. Then there is neither a jump to the kiosk
    // nor a dialog over some other screen, although a valid token has been stored.
    if (estaDelante()) {
      // Returns with `ocupado` still set, so codes read while the screen is being replaced start
      // nothing.
      if (motivo === null) return router.replace('/(kiosko)/kiosko');
      await avisarDialogo('No se pudo emparejar', motivo, 'Entendido');
    }
    ocupado.current = false;
  }

  return (
    <Pantalla headerless contentStyle={styles.contenido}>
      <View style={styles.grupo}>
        <Text variant="display" accessibilityRole="header" style={styles.centrado}>
          Emparejar kiosko
        </Text>
        <Text tone="muted" style={styles.centrado}>
          Escanea el código QR del dispositivo (Web → Formación → Fichaje)
        </Text>
      </View>
      <VisorQr validando={validando} onQr={(texto) => void emparejarKiosko(texto)} />
      <View style={styles.divisor}>
        <View style={styles.raya} />
        <Text variant="caption" tone="muted">
          o pega el código
        </Text>
        <View style={styles.raya} />
      </View>
      <Caja
        value={codigo}
        onChangeText={setCodigo}
        onSubmitEditing={() => void emparejarKiosko(codigo)}
        placeholder="Token del dispositivo"
        aria-label="Token del dispositivo"
        accessibilityHint="Pega aquí el código de emparejamiento del kiosko"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="go"
        editable={!validando}
      />
      <View style={styles.grupo}>
        <Button size="lg" disabled={validando || !codigo.trim()} onPress={() => void emparejarKiosko(codigo)}>
          Conectar
        </Button>
        <Button variant="ghost" disabled={validando} onPress={volver}>
          Volver
        </Button>
      </View>
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  contenido: { justifyContent: 'center', maxWidth: maxActionWidth },
  grupo: { gap: space.s },
  centrado: { textAlign: 'center' },
  divisor: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  raya: { flex: 1, height: 1, backgroundColor: slate[200] },
});
