/*
 * Shows the loading, failed and empty states one under another with fixed texts; the retry does
 * nothing, and the empty state takes a button as its child.
 */
import { View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';

export function Estados() {
  return (
    <View>
      <Cargando />
      <Cargando text="Cargando ficha…" />
      <ErrorCarga text="Comprueba la conexión." onRetry={() => undefined} />
      <Vacio icon="truck" title="Sin vehículos" text="No tienes vehículos asignados todavía">
        <Button>Añadir vehículo</Button>
      </Vacio>
    </View>
  );
}
