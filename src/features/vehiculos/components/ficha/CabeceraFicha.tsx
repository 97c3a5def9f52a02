/*
 * Draws the top of a vehicle's record: identity and papers in one card, with the photo below when
 * there is one. Nearly all of it comes from the vehicle itself, so it can be drawn before the
 * detail has loaded. The photo is a component of its own because it has to remember whether
 * loading failed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/shared/api/env';
import { juntar } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { formatKm, materialIconForVehiculo } from '../../rules/formato';
import type { Vehiculo, VehiculoDetalle } from '../../services/registros';
import { Papeles } from './Papeles';

interface CabeceraFichaProps {
  vehiculo: Vehiculo;
  /**
   * Undefined until the detail has loaded. Only its `acciones` are used, and `Papeles` has to
   * accept them as undefined.
   */
  detalle: VehiculoDetalle | undefined;
}

/** Which vehicle it is, and its papers first of all: they are what a roadside check asks for. */
export const CabeceraFicha = ({ vehiculo, detalle }: CabeceraFichaProps) => (
  <>
    <Card variant="outlined" padding="sm">
      <View style={styles.identidad}>
        <Icono
          name={`material:${materialIconForVehiculo(vehiculo.icono)}` as const}
          size={36}
          color={tone.navy}
        />
        <View style={styles.matricula}>
          <Text variant="title" accessibilityRole="header">
            {vehiculo.matricula}
          </Text>
          {vehiculo.es_por_defecto ? (
            <Insignia color={tone.navy} background={tone.navySoft}>
              Por defecto
            </Insignia>
          ) : null}
        </View>
        <Text tone="muted">{juntar(' ', vehiculo.marca, vehiculo.modelo) || 'Vehículo'}</Text>
        <Text strong figures>
          {formatKm(vehiculo.km)}
        </Text>
      </View>
      <View style={styles.papeles}>
        <Papeles vehiculo={vehiculo} acciones={detalle?.acciones} />
      </View>
    </Card>
    {vehiculo.foto_url ? <Foto key={vehiculo.foto_url} ruta={vehiculo.foto_url} /> : null}
  </>
);

/** Without coverage it leaves no empty frame. */
function Foto({ ruta }: { ruta: string }) {
  // Stays true for as long as this instance lives. The parent uses the photo's path as `key`, so a
  // new path mounts a new instance that tries again, while the same path stays hidden after a
  // failure.
  const [fallo, setFallo] = useState(false);
  if (fallo) return null;
  // `ruta` is a path on the web server, so WEB_URL goes in front of it; a full address would not
  // work here.
  return (
    <Imagen
      source={{ uri: WEB_URL + ruta }}
      contentFit="cover"
      onError={() => setFallo(true)}
      style={styles.foto}
    />
  );
}

/**
 * `foto` has a fixed height, so the content below does not move when the picture arrives; its grey
 * shows until then.
 */
const styles = StyleSheet.create({
  identidad: { alignItems: 'center', paddingTop: space.s },
  matricula: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  papeles: { paddingTop: space.l, paddingBottom: space.s },
  foto: { height: 180, borderRadius: radius.m, backgroundColor: slate[100] },
});
