/*
 * Shows one face of a document inside a web page and passes its gestures on to the viewer. The
 * thumbnail serves as source until the query brings the full picture, whose address then replaces
 * it. Messages from the page come back through oir, either as gestures or as word that the page
 * has settled. The spinner lies on top until the full picture has settled or failed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/shared/api/env';
import { WebPage } from '@/shared/native-safe/web-view';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Cargando } from '@/shared/ui/states/Cargando';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { useAdjuntoImagen } from '../../queriesFicha';
import { etiquetaCara, miniatura } from '../../rules/ficha/caras';
import type { Gesto } from '../../rules/visor/gesto';
import { htmlVisor } from '../../rules/visor/htmlVisor';
import { leerMensajeVisor } from '../../rules/visor/leerMensajeVisor';
import type { AdjuntoContacto } from '../../services/documentos';

interface CaraVisorProps {
  contactoId: number;
  cara: AdjuntoContacto;
  onGesto: (gesto: Gesto, arriba: boolean) => void;
}

/** One face, to be pinched and swiped: its thumbnail at once, and the whole picture when that has come. */
export function CaraVisor({ contactoId, cara, onGesto }: CaraVisorProps) {
  const { data, isPending } = useAdjuntoImagen(contactoId, cara.id);
  // Holds the address that settled, not a yes or no: the thumbnail settling must not end the wait
  // for the full picture.
  const [asentada, setAsentada] = useState<string | null>(null);
  const respaldo = miniatura(cara);
  // Also the key of the page, so a new address mounts a new page. If the query fails, the
  // thumbnail stays, without a spinner.
  const fuente = data?.url ?? respaldo;

  // A text that yields no message is ignored; one that is not a gesture marks the current source
  // as settled.
  function oir(texto: string) {
    const mensaje = leerMensajeVisor(texto);
    if (mensaje?.tipo === 'gesto') onGesto(mensaje.gesto, mensaje.arriba);
    else if (mensaje) setAsentada(fuente);
  }

  return (
    <View style={styles.fondo}>
      {fuente ? (
        <WebPage
          key={fuente}
          source={{ html: htmlVisor(fuente, respaldo), baseUrl: `${WEB_URL}/` }}
          label={etiquetaCara(cara.subtipo)}
          pinchZoom
          onMessage={oir}
          onError={() => setAsentada(fuente)}
          style={styles.fondo}
        />
      ) : isPending ? null : (
        <View style={styles.vacio}>
          <Icono name="file" size={48} color={slate[400]} />
          <Text tone="white">Sin vista previa</Text>
        </View>
      )}
      {isPending || (data && asentada !== data.url) ? (
        <View style={styles.espera}>
          <Cargando color={tone.white} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The spinner's layer lets touches through, so the thumbnail can be pinched and swiped while the
 * picture loads.
 */
const styles = StyleSheet.create({
  fondo: { flex: 1, backgroundColor: '#000' },
  vacio: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  espera: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
