/*
 * Picks the vehicle of the booking from a query's list. The early returns run in order: loading,
 * failure, no vehicles, then the chosen vehicle as a single row. The chips with all vehicles come
 * last, when nothing is chosen or the row was pressed. The choice itself lives in `vehiculo`; this
 * component only remembers whether it is being changed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { Chip } from '@/shared/ui/forms/Chip';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { VehiculoReserva } from '../../hooks/reserva/useVehiculoReserva';
import type { VehiculoClase } from '../../services/reserva';
import { AvisoFallo } from '../horario/AvisoFallo';
import { FilaEleccion } from '../horario/FilaEleccion';

/**
 * When joining name and plate gives an empty text the id stands in, so vehicle 12 reads "#12".
 */
const etiqueta = ({ id_vehiculo, nombre, matricula }: VehiculoClase) =>
  unir(nombre, matricula) || `#${id_vehiculo}`;

/** The vehicle of the booking; all of them while there is none, or while it is being changed. */
export function SelectorVehiculo({ vehiculo: { consulta, elegido, elegir } }: { vehiculo: VehiculoReserva }) {
  const [cambiando, setCambiando] = useState(false);

  if (consulta.isPending) return <LineaAviso tone="muted">Cargando vehículos…</LineaAviso>;
  // Nothing is pending at this point, so missing data means that the load failed. Data kept from
  // an earlier load passes this test and stays usable.
  if (!consulta.data)
    return <AvisoFallo consulta={consulta}>No se pudieron cargar los vehículos.</AvisoFallo>;
  if (consulta.data.vehiculos.length === 0)
    return (
      <LineaAviso tone="warning">
        No hay vehículos disponibles para tu perfil. Avisa a administración (tu identidad de profesor puede no
        tener franquicia asignada).
      </LineaAviso>
    );

  // Opening the chips does not clear the choice, so the current vehicle remains selected among
  // them.
  if (elegido && !cambiando)
    return (
      <FilaEleccion
        elegida
        icono={<IconoCoche size={20} color={tone.navy} />}
        texto={etiqueta(elegido)}
        label={`Vehículo ${etiqueta(elegido)}`}
        hint="Pulsa para cambiar de vehículo"
        onPress={() => setCambiando(true)}
      />
    );

  // The selected chip is found by object identity, not by id: `elegido` must be the very object in
  // `consulta.data.vehiculos`, since a copy would leave all chips unselected.
  return (
    <Etiqueta label="Vehículo *" silent>
      <View accessibilityRole="radiogroup" aria-label="Vehículo" style={styles.lista}>
        {consulta.data.vehiculos.map((uno) => (
          <Chip
            quiet
            key={uno.id_vehiculo}
            selected={uno === elegido}
            onPress={() => {
              elegir(uno.id_vehiculo);
              // Brings back the single row once the choice is made, also when the same vehicle is
              // pressed again.
              setCambiando(false);
            }}
          >
            {etiqueta(uno)}
          </Chip>
        ))}
      </View>
    </Etiqueta>
  );
}

const styles = StyleSheet.create({ lista: { gap: space.xs } });
