/*
 * Loads one movement and hands it to the detail view, along with the actions to reload it, open a
 * document or create a new one. Until there is data, a bare page shows how the query stands.
 */
import { Stack } from 'expo-router';

import { mensajeDeError, rutaCompra, rutaVenta, SinConexionBanner } from '@/features/finanzas/base';
import { useIr } from '@/shared/navigation/useIr';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { slate } from '@/shared/ui/theme/tokens';

import { DetalleMovimiento } from '../components/detalle/DetalleMovimiento';
import { useMovimiento } from '../queries';
import { rutaNuevoDocumento } from '../rules/detalleMovimiento';

/** One line of a bank's statement, and its pairing with the books. */
export function MovimientoScreen({ id }: { id: number }) {
  const ir = useIr();
  const consulta = useMovimiento(id);
  const movimiento = consulta.data;

  // It looks at the data and not at the status of the query, so a movement already loaded stays on
  // screen when a later refetch fails.
  if (!movimiento)
    return (
      <Pantalla background={slate[100]}>
        <Stack.Screen options={{ title: 'Movimiento' }} />
        <Carga query={consulta} error={{ icon: 'alert-circle', text: mensajeDeError(consulta.error) }}>
          {() => null}
        </Carga>
      </Pantalla>
    );

  // The `key` mounts the detail afresh for another id, so no local state passes from one movement
  // to the next.
  return (
    <>
      <Stack.Screen options={{ title: movimiento.importe < 0 ? 'Cargo' : 'Abono' }} />
      <SinConexionBanner dataUpdatedAt={consulta.dataUpdatedAt} />
      <DetalleMovimiento
        key={id}
        movimiento={movimiento}
        onRecargar={consulta.refetch}
        onAbrir={({ tipo, id }) => ir(tipo === 'emitida' ? rutaVenta(id) : rutaCompra(id))}
        onNuevo={() => ir(rutaNuevoDocumento(movimiento))}
      />
    </>
  );
}
