import { useMutation, useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';

import { invalidarAgenda } from '../../queries';
import { borrarEvento, type CambioEvento, editarEvento } from '../../services/eventos';
import { crearSolicitud, fetchMisSolicitudes, retirarSolicitud } from '../../services/solicitudes';

const SOLICITUDES = ['profesor', 'solicitudes'];

export const useMisSolicitudes = () =>
  useQuery({ queryKey: SOLICITUDES, queryFn: () => fetchMisSolicitudes() });

export const invalidarSolicitudes = () => void queryClient.invalidateQueries({ queryKey: SOLICITUDES });

/** A request shows in two places: in its list, and as events of the agenda. */
function invalidarTodo() {
  invalidarSolicitudes();
  invalidarAgenda();
}

export const useCrearSolicitud = () => useMutation({ mutationFn: crearSolicitud, onSuccess: invalidarTodo });

export const useRetirarSolicitud = () =>
  useMutation({ mutationFn: retirarSolicitud, onSuccess: invalidarTodo });

export const useEditarEvento = () =>
  useMutation({
    mutationFn: ({ id, cambio }: { id: number; cambio: CambioEvento }) => editarEvento(id, cambio),
    onSuccess: invalidarTodo,
  });

export const useBorrarEvento = () => useMutation({ mutationFn: borrarEvento, onSuccess: invalidarTodo });
