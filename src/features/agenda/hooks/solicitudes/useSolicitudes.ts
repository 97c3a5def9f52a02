import { useMutation, useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';

import { invalidarAgenda, siFalla } from '../../queries';
import { borrarEvento, type CambioEvento, editarEvento } from '../../services/eventos';
import {
  crearSolicitud,
  fetchMisSolicitudes,
  type NuevaSolicitud,
  retirarSolicitud,
  type Solicitud,
} from '../../services/solicitudes';
import { useEnDuda } from '../useEnDuda';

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

export const useSolicitudEnDuda = () => useEnDuda<NuevaSolicitud>(CREAR);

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
