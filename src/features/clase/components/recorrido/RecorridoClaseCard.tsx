/*
 * Draws a card with a class's recorded route, its state, its start and end times and its distance.
 * The outer component reads the route and returns nothing until it has at least two points; Dibujo
 * then asks for a map image of that route and falls back to TrazaSvg while there is no image or
 * when the image fails to load. Both drawings share one width, worked out from the window, the
 * measured place and a maximum.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Recorrido } from '@/features/recorrido';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { useRecorridoClase, useRecorridoMapa } from '../../queries';
import { horaMadrid } from '../../rules/horaMadrid';
import { distanciaLegible } from '../../rules/traza';
import { TrazaSvg } from './TrazaSvg';

const ANCHO_MAXIMO = 360;
/**
 * Height of the map image per unit of width: 360 wide gives 225 high. The bare trace does not use
 * it and keeps its own default height.
 */
const ALTO_POR_ANCHO = 0.625;

/** The route of a class, once there is enough of it to draw. */
export function RecorridoClaseCard({ claseId }: { claseId: number }) {
  const recorrido = useRecorridoClase(claseId);
  if (!recorrido || recorrido.traza.length < 2) return null;
  // Anything but 'completo' takes the warning badge, where fin_at decides between 'Parcial' and
  // 'En curso'. A null distance hides the figure, while 0 is still shown.
  const { estado, inicio_at, fin_at, distancia_m } = recorrido;
  return (
    <Card style={styles.card}>
      <View style={styles.fila}>
        <View style={styles.titulo}>
          <Icono name="map" color={slate[500]} />
          <Text strong accessibilityRole="header" style={styles.encoge}>
            Recorrido de la clase
          </Text>
        </View>
        {estado === 'completo' ? (
          <Insignia icon="check" color={tone.success} background={tone.successSoft}>
            Completo
          </Insignia>
        ) : (
          <Insignia icon="clock" color={tone.warning} background={tone.warningSoft}>
            {fin_at ? 'Parcial' : 'En curso'}
          </Insignia>
        )}
      </View>
      <Dibujo claseId={claseId} recorrido={recorrido} />
      <View style={styles.fila}>
        <Text variant="caption" tone="muted" figures>
          {horaMadrid(inicio_at) ?? '—'} → {horaMadrid(fin_at) ?? '—'}
        </Text>
        {distancia_m !== null && (
          <Text variant="caption" strong figures>
            {distanciaLegible(distancia_m)} por GPS
          </Text>
        )}
      </View>
    </Card>
  );
}

/** The platform's map, and the bare trace for as long as there is none. */
function Dibujo({ claseId, recorrido }: { claseId: number; recorrido: Recorrido }) {
  const mapa = useRecorridoMapa(claseId, recorrido);
  // Keeps the uri of the image that failed rather than a flag, so a different image arriving later
  // is tried again.
  const [ilegible, setIlegible] = useState<string>();
  // Beside the agenda the card is narrower than the window.
  const [sitio, setSitio] = useState(ANCHO_MAXIMO);
  // Until onLayout has measured the place, sitio is the maximum and does not limit further. A
  // window of 390 gives 326; once the place measures 300, the width is 300.
  const width = Math.min(useWindowDimensions().width - 64, sitio, ANCHO_MAXIMO);
  return (
    <View
      style={styles.dibujo}
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setSitio(nativeEvent.layout.width)}
    >
      {mapa && mapa !== ilegible ? (
        <Imagen
          source={{ uri: mapa }}
          contentFit="cover"
          cachePolicy="memory"
          accessible
          accessibilityLabel="Recorrido de la clase sobre el mapa"
          onError={() => setIlegible(mapa)}
          style={{ width, height: Math.round(width * ALTO_POR_ANCHO) }}
        />
      ) : (
        <TrazaSvg traza={recorrido.traza} width={width} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.xs,
  },
  encoge: { flexShrink: 1 },
  titulo: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  dibujo: { alignItems: 'center', overflow: 'hidden', borderRadius: radius.s, backgroundColor: slate[50] },
});
