import { keepPreviousData, useMutation, useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';

import { useEnDuda } from './hooks/useEnDuda';
import { sinClasesDeCursoA } from './rules/clase';
import { enDuda } from './rules/enDuda';
import { type Agenda, type Clase, fetchAgenda, type RangoAgenda } from './services/agenda';
import {
  actualizarUbicacionClase,
  cambiarVehiculoClase,
  cancelarClase,
  confirmarClase,
  copiarClase,
  type DatosReprogramacion,
  enviarRecordatorioClase,
  fetchSiguienteMismoDia,
  marcarNoShow,
  type PlazoRecordatorio,
  reprogramarClase,
  revertirNoShow,
} from './services/clases';

/** Every range of the agenda is cached below this key, as an `Agenda` with its course-A classes. */
export const AGENDA_KEY = ['profesor', 'agenda'] as const;

/** After any write that shows in the agenda. Nobody waits for the new answers. */
export function invalidarAgenda() {
  // An invalidation would join a range's first read, whose answer may be from before the write.
  void queryClient.cancelQueries({
    queryKey: AGENDA_KEY,
    predicate: ({ state }) => state.data === undefined,
  });
  void queryClient.invalidateQueries({ queryKey: AGENDA_KEY });
}

/** It may have been done, now or by an earlier try, or something that this phone has not seen was in its way. */
const pideReleer = (error: Error) => enDuda(error) || (error as { status?: number }).status === 409;

/** For a write that fails. */
export const siFalla = (releer: () => void) => (error: Error) => {
  if (pideReleer(error)) releer();
};

/** Whether the agenda on screen, once it has been read again, holds such a class. */
export async function hayClase(asi: (clase: Clase) => boolean) {
  const enPantalla = { queryKey: AGENDA_KEY, type: 'active' } as const;
  await queryClient.refetchQueries(enPantalla, { cancelRefetch: false });
  return queryClient.getQueriesData<Agenda>(enPantalla).some(([, agenda]) => agenda?.clases.some(asi));
}

/** Whether a class that could not be changed turns out to be: the agenda that `siFalla` reads again says so. */
export const estaHecho = async (error: Error, claseId: number, hecho: (clase: Clase) => boolean) =>
  pideReleer(error) && hayClase((clase) => clase.id === claseId && hecho(clase));

function sinCursoA(agenda: Agenda): Agenda {
  const clases = sinClasesDeCursoA(agenda.clases);
  return clases.length === agenda.clases.length ? agenda : { ...agenda, clases, total: clases.length };
}

/** Changes a class in every cached range that holds it. None is made to look newer than it is. */
export function pintarClase(claseId: number, cambio: Partial<Clase>) {
  for (const { queryKey, state } of queryClient.getQueryCache().findAll({ queryKey: AGENDA_KEY })) {
    const agenda = state.data as Agenda | undefined;
    if (!agenda?.clases.some(({ id }) => id === claseId)) continue;
    const clases = agenda.clases.map((clase) => (clase.id === claseId ? { ...clase, ...cambio } : clase));
    queryClient.setQueryData(queryKey, { ...agenda, clases }, { updatedAt: state.dataUpdatedAt });
  }
}

/** While a new range loads, the answer of the one before stays, with `isPlaceholderData` set. */
export const useMiAgenda = ({ desde, hasta }: RangoAgenda = {}, { enabled = true } = {}) =>
  useQuery({
    queryKey: [...AGENDA_KEY, desde?.toISOString() ?? null, hasta?.toISOString() ?? null],
    queryFn: () => fetchAgenda({ desde, hasta }),
    select: sinCursoA,
    staleTime: 30_000,
    refetchOnWindowFocus: true,
    placeholderData: keepPreviousData,
    enabled,
  });

export const useSiguienteMismoDia = (claseId: number | null) =>
  useQuery({
    queryKey: ['profesor', 'siguiente-mismo-dia', claseId],
    queryFn: () => fetchSiguienteMismoDia(claseId!),
    enabled: claseId !== null,
    staleTime: 0,
    // An earlier answer would offer, already ticked, the reminder of a class that may have been cancelled since.
    gcTime: 0,
  });

const useCambioDeClase = <Datos, Respuesta>(
  mutationFn: (datos: Datos) => Promise<Respuesta>,
  onError = siFalla(invalidarAgenda),
) => useMutation({ mutationFn, onSuccess: invalidarAgenda, onError });

export const useConfirmarClase = () => useCambioDeClase((claseId: number) => confirmarClase(claseId));

export const useCancelarClase = () =>
  useCambioDeClase(
    (datos: { claseId: number; motivo: string; avisarWhatsapp?: boolean; recordatorioClaseId?: number }) =>
      cancelarClase(datos.claseId, datos.motivo, datos.avisarWhatsapp, datos.recordatorioClaseId),
  );

export const useReprogramarClase = (onError?: (error: Error) => void) =>
  useCambioDeClase(
    ({ claseId, input }: { claseId: number; input: DatosReprogramacion }) => reprogramarClase(claseId, input),
    onError,
  );

export const useCambiarVehiculo = () =>
  useMutation({
    mutationFn: ({ clase, vehiculoId }: { clase: Clase; vehiculoId: number; matricula: string }) =>
      cambiarVehiculoClase(clase, vehiculoId),
    onSuccess(_nada, { clase, vehiculoId, matricula }) {
      // The class may start before the agenda has come, and the km that is entered then is that of this car.
      pintarClase(clase.id, { vehiculo_id: vehiculoId, vehiculo_matricula: matricula });
      invalidarAgenda();
    },
    onError: siFalla(invalidarAgenda),
  });

export const useActualizarUbicacion = () =>
  useCambioDeClase(({ claseId, ubicacion }: { claseId: number; ubicacion: string }) =>
    actualizarUbicacionClase(claseId, ubicacion),
  );

export const useEnviarRecordatorio = () =>
  useCambioDeClase((datos: number | { claseId: number; plazo?: PlazoRecordatorio }) =>
    typeof datos === 'number'
      ? enviarRecordatorioClase(datos)
      : enviarRecordatorioClase(datos.claseId, datos.plazo),
  );

const COPIAR = ['profesor', 'copiar-clase'];

interface Copia {
  claseId: number;
  fechaDestino: string;
  horaDestino?: number;
  minutoDestino?: number;
}

export const useCopiarClase = () =>
  useMutation({
    mutationKey: COPIAR,
    mutationFn: ({ claseId, fechaDestino, horaDestino, minutoDestino }: Copia) =>
      copiarClase(claseId, fechaDestino, horaDestino, minutoDestino),
    onSuccess: invalidarAgenda,
    onError: siFalla(invalidarAgenda),
  });

export const useCopiaEnDuda = () => useEnDuda<Copia>(COPIAR);

export const useMarcarNoShow = () =>
  useCambioDeClase(({ claseId, motivo }: { claseId: number; motivo?: string }) =>
    marcarNoShow(claseId, motivo),
  );

export const useRevertirNoShow = () => useCambioDeClase((claseId: number) => revertirNoShow(claseId));
