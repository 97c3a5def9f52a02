/*
 * Shows the waiting, failed and empty states one below the other with fixed words; the retry
 * handler does nothing, as there is nothing to load.
 */
import { View } from 'react-native';

import { Button } from '../Button';
import { Cargando } from '../Cargando';
import { ErrorCarga } from '../ErrorCarga';
import { Vacio } from '../Vacio';

export function Estados() {
  return (
    <View>
      <Cargando />
      <Cargando texto="Cargando ficha…" />
      <ErrorCarga texto="Comprueba la conexión." onReintentar={() => undefined} />
      <Vacio icon="truck" titulo="Sin vehículos" texto="No tienes vehículos asignados todavía">
        <Button>Añadir vehículo</Button>
      </Vacio>
    </View>
  );
}
