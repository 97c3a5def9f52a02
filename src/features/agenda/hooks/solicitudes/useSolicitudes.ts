import { type MutationState, useMutation, useMutationState, useQuery } from '@tanstack/react-query';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { queryClient } from '@/shared/query/queryClient';

import { invalidarAgenda, siFalla } from '../../queries';
import { enDuda } from '../../rules/enDuda';
import { borrarEvento, type CambioEvento, editarEvento } from '../../services/eventos';
import {
  crearSolicitud,
  fetchMisSolicitudes,
  type NuevaSolicitud,
  retirarSolicitud,
  type Solicitud,
} from '../../services/solicitudes';

const SOLICITUDES = ['profesor', 'solicitudes'];

export const useMisSolicitudes = () =>
  useQuery({ queryKey: SOLICITUDES, queryFn: () => fetchMisSolicitudes() });

export const invalidarSolicitudes = () => void queryClient.invalidateQueries({ queryKey: SOLICITUDES });

/** A request shows in two places: in its list, and as events of the agenda. */
function invalidarTodo() {
  invalidarSolicitudes();
  invalidarAgenda();
}

const CREAR = [...SOLICITUDES, 'crear'];

export const useCrearSolicitud = () =>
  useMutation({
    mutationKey: CREAR,
    mutationFn: crearSolicitud,
    onSuccess: invalidarTodo,
    onError: siFalla(invalidarTodo),
  });

/**
 * The last request of which no verdict came back, or not yet, also when its sheet was closed since. One that a sheet has
 * waited for stays in doubt there until the agenda shows it.
 */
export function useSolicitudEnDuda() {
  const enviadas = useMutationState({
    filters: { mutationKey: CREAR },
    select: ({ state }) => state as MutationState<unknown, Error, NuevaSolicitud>,
  });
  const dudosa = enviadas.findLast(({ status, error }) => status === 'pending' || (error && enDuda(error)));
  const esperada = useLastPresent(dudosa?.submittedAt);
  return (
    dudosa ?? enviadas.find(({ status, submittedAt }) => status === 'success' && submittedAt === esperada)
  );
}

/** The list shows it at once: its next answer may be long in coming, or never come. */
function marcarRetirada(id: number) {
  queryClient.setQueryData<Solicitud[]>(SOLICITUDES, (lista) =>
    lista?.map((una) => (una.id === id ? { ...una, estado: 'retirada' } : una)),
  );
  invalidarTodo();
}

export const useRetirarSolicitud = () =>
  useMutation({
    mutationFn: retirarSolicitud,
    onSuccess: (_nada, id) => marcarRetirada(id),
    onError: siFalla(invalidarTodo),
  });

export const useEditarEvento = () =>
  useMutation({
    mutationFn: ({ id, cambio }: { id: number; cambio: CambioEvento }) => editarEvento(id, cambio),
    onSuccess: invalidarTodo,
    onError: siFalla(invalidarTodo),
  });

export const useBorrarEvento = () =>
  useMutation({ mutationFn: borrarEvento, onSuccess: invalidarTodo, onError: siFalla(invalidarTodo) });
