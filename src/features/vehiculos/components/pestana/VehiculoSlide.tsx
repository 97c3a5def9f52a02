/*
 * Draws one page of the carousel in layers, where order decides what covers what: the vehicle's
 * icon, then the photo over the whole page, then a dimmed strip along the bottom with the plate
 * and the default mark. `foto_url` is joined to `WEB_URL` as it stands, so it has to be a path and
 * not a full address.
 */
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/shared/api/env';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { dimmed, slate, space, tone } from '@/shared/ui/theme/tokens';

import { materialIconForVehiculo } from '../../rules/formato';
import type { Vehiculo } from '../../services/registros';
import { MatriculaPlaca } from './MatriculaPlaca';

/**
 * The height of a page, strip included. The carousel uses both heights to place its arrows.
 */
export const ALTO_FOTO = 210;
export const ALTO_FRANJA = 48;

/** A page of the carousel. The glyph lies below the photo, so that it stands in for one that does not come. */
export const VehiculoSlide = ({ vehiculo, width }: { vehiculo: Vehiculo; width: number }) => (
  <View style={[styles.pagina, { width }]}>
    <Icono
      name={`material:${materialIconForVehiculo(vehiculo.icono)}` as const}
      size={88}
      color={slate[400]}
    />
    {vehiculo.foto_url ? (
      <Imagen
        source={{ uri: WEB_URL + vehiculo.foto_url }}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
    ) : null}
    <View style={styles.franja}>
      {vehiculo.es_por_defecto ? (
        <Insignia icon="star" color={tone.navy} background={tone.white}>
          Por defecto
        </Insignia>
      ) : null}
      <MatriculaPlaca matricula={vehiculo.matricula} size="md" />
    </View>
  </View>
);

/**
 * The bottom padding centres the glyph in the 210 - 48 = 162 points above the strip. In `franja`,
 * `top` must follow the spread, or the strip would cover the whole page.
 */
const styles = StyleSheet.create({
  pagina: {
    alignItems: 'center',
    justifyContent: 'center',
    height: ALTO_FOTO,
    paddingBottom: ALTO_FRANJA,
    backgroundColor: slate[100],
  },
  franja: {
    ...StyleSheet.absoluteFill,
    top: ALTO_FOTO - ALTO_FRANJA,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.s,
    paddingHorizontal: space.l,
    backgroundColor: dimmed,
  },
});
