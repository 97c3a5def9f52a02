/*
 * Lists the fleet through MarcoLista, which takes the query along with the texts for loading and
 * for an empty list.
 */
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { VehiculoCard } from '../components/listas/VehiculoCard';
import { useVehiculos } from '../queries';

export function VehiculosScreen() {
  const vehiculos = useVehiculos();
  // A vehicle's id is required by its schema, so the key needs no fallback.
  return (
    <MarcoLista
      query={vehiculos}
      loadingText="Cargando vehículos..."
      keyExtractor={({ id }) => String(id)}
      renderRow={(vehiculo) => <VehiculoCard vehiculo={vehiculo} />}
      empty={{ icon: 'truck', title: 'No hay vehículos', text: 'Los vehículos aparecerán aquí' }}
    />
  );
}
