import { useQuery } from '@tanstack/react-query';

import { claseKeys } from '@/shared/query/claseKeys';
import { esId } from '@/shared/query/esId';
import { queryClient } from '@/shared/query/queryClient';

import { fetchYGuardarLista, listaGuardada } from './jobs/copias/listaGuardada';
import { fetchItvVehiculo } from './services/itv';
import { fetchAuditoriaEstado } from './services/kilometros';
import { fetchTicketsVehiculo } from './services/tickets';
import { fetchVehiculoDetalle } from './services/vehiculos';

/** Whatever is known of one vehicle stands below its key, except its tickets, which stand below the list's. */
export const claves = {
  lista: ['profesor', 'vehiculos'],
  tickets: (id: number) => ['profesor', 'vehiculos', id, 'tickets'],
  vehiculo: (id: number | undefined) => ['profesor', 'vehiculo', id],
  itv: (id: number) => ['profesor', 'vehiculo', id, 'itv'],
  papeles: (id: number) => ['profesor', 'vehiculo', id, 'papeles'],
  auditoria: (id: number | null) => ['profesor', 'vehiculo', id, 'auditoria'],
} as const;

/** After km or papers were saved, by whatever road. A class's km begin with the last reading of its car. */
export function releerVehiculo(id: number | null | undefined) {
  void queryClient.invalidateQueries({ queryKey: claves.lista });
  if (id) void queryClient.invalidateQueries({ queryKey: claves.vehiculo(id) });
  void queryClient.invalidateQueries({
    queryKey: claseKeys.todas,
    predicate: ({ queryKey }) => queryKey.at(-1) === 'km',
  });
}

/** Begins with the list that the phone kept, as stale data. */
export const useMisVehiculos = () =>
  useQuery({
    queryKey: claves.lista,
    queryFn: fetchYGuardarLista,
    initialData: listaGuardada,
    initialDataUpdatedAt: 0,
  });

export const useVehiculoDetalle = (vehiculoId: number | undefined, staleTime = 120_000) =>
  useQuery({
    queryKey: claves.vehiculo(vehiculoId),
    queryFn: () => fetchVehiculoDetalle(vehiculoId!),
    staleTime,
    enabled: esId(vehiculoId),
  });

export const useTicketsVehiculo = (vehiculoId: number) =>
  useQuery({
    queryKey: claves.tickets(vehiculoId),
    queryFn: () => fetchTicketsVehiculo(vehiculoId),
    enabled: esId(vehiculoId),
  });

export const useItvVehiculo = (vehiculoId: number) =>
  useQuery({
    queryKey: claves.itv(vehiculoId),
    queryFn: () => fetchItvVehiculo(vehiculoId),
    enabled: esId(vehiculoId),
  });

export const useAuditoria = (vehiculoId: number | null) =>
  useQuery({
    queryKey: claves.auditoria(vehiculoId),
    queryFn: () => fetchAuditoriaEstado(vehiculoId!),
    enabled: vehiculoId !== null,
    staleTime: 300_000,
    retry: false,
  });
