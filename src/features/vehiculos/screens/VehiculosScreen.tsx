/*
 * Lets the instructor page through vehicles, with a summary and an action bar for the one on show.
 * The list query feeds `useVehiculoMostrado`, which picks the vehicle; its id drives the detail
 * query, and the detail tells whether an ITV may be uploaded. Those results pass down to the
 * carousel, the summary, the bar and the sheets, while pulling to refresh covers both queries.
 * With no vehicle to show, an error, a spinner or an empty notice takes the place of the content.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { useIr } from '@/shared/navigation/useIr';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { ErrorLista } from '../components/ErrorLista';
import { BarraAcciones } from '../components/pestana/BarraAcciones';
import { Carrusel } from '../components/pestana/Carrusel';
import { ResumenVehiculo } from '../components/pestana/ResumenVehiculo';
import { useHojasPestana } from '../hooks/useHojasPestana';
import { useVehiculoMostrado } from '../hooks/useVehiculoMostrado';
import { useMisVehiculos, useVehiculoDetalle } from '../queries';
import type { Seccion } from '../rules/resumenUltimos';
import { useAvisosVehiculoCierresStore } from '../store';

/** The instructor's vehicles, one at a time, and what is recorded from the car. */
export function VehiculosScreen(pedido: { vehiculo?: string; t?: string }) {
  const ir = useIr();
  const { width } = useWindowDimensions();
  const hoy = useTodayKey();
  const lista = useMisVehiculos();
  const { vehiculos, index, setIndex, mostrado } = useVehiculoMostrado(lista.data?.vehiculos, pedido);
  const detalle = useVehiculoDetalle(mostrado?.id_vehiculo);
  // Asked by hand, a query runs also without an id.
  const recarga = useRecarga(lista, {
    isRefetching: detalle.isRefetching,
    refetch: async () => mostrado && detalle.refetch(),
  });
  // Whoever acts on a vehicle has chosen it, as if by a swipe.
  const elegir = () => setIndex(index);
  const { accionesDe, hojas } = useHojasPestana(vehiculos, hoy, elegir);
  // Runs on mount and again when the day changes. An entry survives only while its day is later
  // than `hoy`: on 2026-03-10, one that ends on 2026-03-10 goes and one that ends on 2026-03-11
  // stays.
  useEffect(() => useAvisosVehiculoCierresStore.getState().limpiar(hoy), [hoy]);

  // Stays false while there is no detail data, so a pending answer does not count as permission.
  const conItv = detalle.data?.acciones.subir_itv === true;
  const acciones = mostrado && accionesDe(mostrado, conItv);

  function abrirFicha(seccion?: Seccion) {
    if (!mostrado) return;
    elegir();
    // The id travels as text, and `seccion` is left out altogether when none was asked for.
    const params = { id: String(mostrado.id_vehiculo), ...(seccion && { seccion }) };
    ir({ pathname: '/(app)/(profesor)/vehiculo/[id]', params });
  }

  function contenido() {
    // The vehicle is checked before the error, so a failed refresh keeps known vehicles on screen
    // under a notice. Without one, the error must come before the missing data, or a failed first
    // load would look like endless loading.
    if (!mostrado || !acciones) {
      if (lista.isError) return <ErrorLista lista={lista} />;
      if (!lista.data) return <Cargando />;
      return <Vacio icon="material:no-transfer" title="No tienes vehículos asignados todavía" />;
    }
    return (
      <>
        {lista.isError ? <SinActualizar onRetry={recarga.onRefresh} loading={lista.isFetching} /> : null}
        <Carrusel vehiculos={vehiculos} index={index} onIndexChange={setIndex} width={width} />
        <ResumenVehiculo
          vehiculo={mostrado}
          detalle={detalle}
          hoy={hoy}
          acciones={acciones}
          onFicha={abrirFicha}
        />
      </>
    );
  }

  return (
    <>
      <Pantalla refreshControl={<Recarga {...recarga} />} contentStyle={styles.contenido}>
        {contenido()}
      </Pantalla>
      {acciones ? <BarraAcciones acciones={acciones} conItv={conItv} /> : null}
      {hojas}
    </>
  );
}

const styles = StyleSheet.create({
  // The carousel runs from edge to edge.
  contenido: { maxWidth: '100%', gap: space.s, paddingHorizontal: 0, paddingTop: 0 },
});
