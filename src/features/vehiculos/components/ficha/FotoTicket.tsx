/*
 * Shows a ticket's photo, or a panel that says there is none or that it failed to load. A failure
 * is tied to the version of the ticket list in which it happened, so newly loaded tickets bring
 * the picture back by themselves.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { useTicketsVehiculo } from '../../queries';
import type { TicketGasolina } from '../../services/registros';
import { imagenDeTicket } from '../../services/tickets';

/** A ticket's photo, whole, or why there is none. */
export function FotoTicket({ vehiculoId, ticket }: { vehiculoId: number; ticket: TicketGasolina }) {
  // A picture cannot renew the token that it was refused for; a call can. It is asked for again after each one.
  const { dataUpdatedAt, isFetching, refetch } = useTicketsVehiculo(vehiculoId);
  // The `dataUpdatedAt` at which the photo failed. Failing at 1000 shows the panel while the list
  // is still from 1000; a reload that succeeds at 5000 no longer matches, and the picture is
  // mounted again. A reload that fails leaves the time, and so the panel, as it was. Null matches
  // no time.
  const [falloCon, setFalloCon] = useState<number | null>(null);
  const conFoto = ticket.file_id !== null;
  if (conFoto && falloCon !== dataUpdatedAt)
    return (
      <ImagenPrivada
        path={imagenDeTicket(vehiculoId, ticket.id)}
        fit="contain"
        label="Foto del ticket"
        onError={() => setFalloCon(dataUpdatedAt)}
        style={styles.foto}
      />
    );
  // Reached without a photo or after a failure; only the failure offers a retry, which reloads the
  // tickets and not the picture itself.
  return (
    <View style={styles.sinFoto}>
      <Icono name={conFoto ? 'cloud-off' : 'image'} size={28} color={slate[400]} />
      <Text tone="muted">{conFoto ? 'No se pudo cargar la foto' : 'Sin foto del ticket'}</Text>
      {conFoto ? (
        <Button variant="ghost" size="sm" loading={isFetching} onPress={() => void refetch()}>
          Reintentar
        </Button>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  foto: { width: '100%', height: 300, borderRadius: radius.m, backgroundColor: slate[900] },
  sinFoto: {
    alignItems: 'center',
    gap: space.s,
    padding: space.xl,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
});
