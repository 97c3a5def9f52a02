/*
 * Identifies the vehicle in the closing form by photo, icon, name and plate. The name and plate
 * come from the vehiculo prop, while the photo and the kind of icon are looked up in the user's
 * own list of vehicles.
 */
import { StyleSheet, View } from 'react-native';

import { materialIconForVehiculo, useMisVehiculos } from '@/features/vehiculos';
import { WEB_URL } from '@/shared/api/env';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import type { EstadoKm } from '../../services/km';
import { IconoVehiculo } from './IconoVehiculo';

/** Whose odometer is to be read. */
export function VehiculoCierre({ vehiculo }: { vehiculo: NonNullable<EstadoKm['vehiculo']> }) {
  // Undefined while the list loads and when the vehicle is not in it. Name and plate still show
  // then, a material icon stands in for the photo, and IconoVehiculo falls back to its car.
  const suyo = useMisVehiculos().data?.vehiculos.find(({ id_vehiculo }) => id_vehiculo === vehiculo.id);
  return (
    <View style={styles.fila}>
      <View style={styles.foto}>
        {suyo?.foto_url ? (
          <Imagen source={{ uri: WEB_URL + suyo.foto_url }} style={StyleSheet.absoluteFill} />
        ) : (
          <Icono
            name={`material:${materialIconForVehiculo(suyo?.icono)}`}
            fallback="truck"
            size={32}
            color={slate[400]}
          />
        )}
      </View>
      <View style={styles.textos}>
        <View style={styles.nombre}>
          <IconoVehiculo icono={suyo?.icono} size={22} />
          <Text variant="headline" numberOfLines={2} style={styles.textos}>
            {vehiculo.nombre}
          </Text>
        </View>
        <Text tone="muted">{vehiculo.matricula}</Text>
      </View>
    </View>
  );
}

/**
 * The photo fills its 80 by 56 box absolutely, and overflow hidden is what cuts it to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  foto: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    width: 80,
    height: 56,
    borderRadius: radius.s,
    backgroundColor: slate[100],
  },
  nombre: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  textos: { flex: 1 },
});
