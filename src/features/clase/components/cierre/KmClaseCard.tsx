/*
 * Shows the recorded kilometres of a class and, on request, the photo of the odometer. The reading
 * comes from a query as the card appears, but the photo is fetched only when its button is
 * pressed. The mutation then keeps the photo, and abierta says whether the viewer shows it.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { useKmClase } from '../../queries';
import { resumenKm } from '../../rules/km';
import { fetchKmFoto } from '../../services/lecturaKm';
import { VisorFotoKm } from './VisorFotoKm';

/**
 * Shared by the button and the spinner that takes its place, so a screen reader finds the same
 * name while the photo loads.
 */
const VER_FOTO = 'Ver foto del cuentakilómetros';

/** The departure and arrival readings of a closed class, and the photo of its odometer. */
export function KmClaseCard({ claseId }: { claseId: number }) {
  const estaDelante = useEstaDelante();
  const { data, isError, refetch } = useKmClase(claseId);
  const [abierta, setAbierta] = useState(false);
  const foto = useMutation({
    mutationFn: () => fetchKmFoto(claseId),
    // Asked when the photo arrives, not when the button is pressed, since the person may have
    // moved on meanwhile. If it is false the viewer stays shut, but the photo is kept and the next
    // press opens it.
    onSuccess: () => setAbierta(estaDelante()),
    onError: () => showToast('No se pudo cargar la foto del cuentakilómetros', 'error', 'Error'),
  });
  // The first press fetches; later ones reuse foto.data without a request. After a failure there
  // is no data, so pressing again retries.
  const abrirFoto = () => (foto.data ? setAbierta(true) : foto.mutate());

  // Only a failure with nothing to show ends here. If a later fetch fails, the card keeps the data
  // it has.
  if (!data && isError) {
    const reintentar = (
      <Button variant="ghost" size="sm" onPress={() => void refetch()}>
        Reintentar
      </Button>
    );
    return (
      <LineaAviso tone="muted" right={reintentar}>
        No se pudieron cargar los kilómetros.
      </LineaAviso>
    );
  }
  // Missing both while the query loads and when the class has no record; either way nothing is
  // drawn.
  const registro = data?.registro_existente;
  if (!registro) return null;
  // The photo button needs a record of type 'lectura' that has a file id. The viewer is mounted
  // once there is a photo and stays mounted when closed, so it can animate its way out.
  return (
    <Card style={styles.card}>
      <Icono name="mci:speedometer" color={slate[500]} />
      <View style={styles.textos}>
        <Text strong accessibilityRole="header">
          Kilómetros
        </Text>
        <Text variant="caption" tone="muted" figures>
          {resumenKm(registro)}
        </Text>
      </View>
      {foto.isPending ? (
        <ActivityIndicator color={tone.navy} aria-label={VER_FOTO} style={styles.espera} />
      ) : registro.tipo === 'lectura' && registro.fotoFileId ? (
        <BotonIcono icon="camera" label={VER_FOTO} color={tone.navy} onPress={abrirFoto} />
      ) : null}
      {foto.data ? <VisorFotoKm visible={abierta} uri={foto.data} onClose={() => setAbierta(false)} /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  textos: { flex: 1 },
  espera: { width: touchTarget, height: touchTarget },
});
