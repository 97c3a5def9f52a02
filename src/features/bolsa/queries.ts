import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';

import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { retries } from '@/shared/query/retries';

import type { IdBolsa } from './services/campos';
import { confirmarCandidato, getCandidatos, pasarCandidato } from './services/candidatos';
import {
  type Cancelacion,
  cancelarContrato,
  deshacerContrato,
  type FiltroContratos,
  getContratos,
} from './services/contratos';
import { getEstado } from './services/estado';
import {
  type CambiosOferta,
  crearOferta,
  type DatosNuevaOferta,
  editarOferta,
  getOfertas,
} from './services/ofertas';
import { getReputacion } from './services/reputacion';

const BOLSA_KEY = ['profesor', 'bolsa'];
const BOLSA_ESTADO_KEY = [...BOLSA_KEY, 'estado'];
const BOLSA_OFERTAS_KEY = [...BOLSA_KEY, 'ofertas'];
const BOLSA_CANDIDATOS_KEY = [...BOLSA_KEY, 'candidatos'];
const BOLSA_CONTRATOS_KEY = [...BOLSA_KEY, 'contratos'];
const BOLSA_REPUTACION_KEY = [...BOLSA_KEY, 'reputacion'];

const CANDIDATOS_REFETCH_MS = 60_000;

/** A refetch that fails keeps `data`: the tab does not vanish for a lack of coverage. */
export const useBolsaEstado = () =>
  useQuery({ queryKey: BOLSA_ESTADO_KEY, queryFn: getEstado, staleTime: 60_000, retry: retries(1) });

export const useOfertas = () =>
  useQuery({ queryKey: BOLSA_OFERTAS_KEY, queryFn: getOfertas, staleTime: 30_000 });

export function useCandidatos() {
  const delante = useIsFocused();
  return useQuery({
    queryKey: BOLSA_CANDIDATOS_KEY,
    queryFn: getCandidatos,
    staleTime: 30_000,
    refetchInterval: delante && CANDIDATOS_REFETCH_MS,
    refetchOnWindowFocus: true,
  });
}

export const useContratos = (filtro: FiltroContratos) =>
  useQuery({
    queryKey: [...BOLSA_CONTRATOS_KEY, filtro],
    queryFn: () => getContratos(filtro),
    staleTime: 30_000,
    refetchOnWindowFocus: true,
  });

/** A class is signed and booked elsewhere: the contracts do not hear of it. */
export function useReleerContratos() {
  const cache = useQueryClient();
  useRefrescarAlVolver(() => cache.invalidateQueries({ queryKey: BOLSA_CONTRATOS_KEY }));
}

export const useReputacion = () =>
  useQuery({ queryKey: BOLSA_REPUTACION_KEY, queryFn: getReputacion, staleTime: 60_000 });

/** Any action may change any list, and the badge of the tab. */
function useInvalidarBolsa() {
  const cache = useQueryClient();
  return () => void cache.invalidateQueries({ queryKey: BOLSA_KEY });
}

/** No `useMutation`: the cache would remember its variables, and the manager's PIN among them. */
export function useCrearOferta() {
  const invalidar = useInvalidarBolsa();
  return (datos: DatosNuevaOferta) => crearOferta(datos).then(invalidar);
}

export const useEditarOferta = () =>
  useMutation({
    mutationFn: ({ id, patch }: { id: IdBolsa; patch: CambiosOferta }) => editarOferta(id, patch),
    onSuccess: useInvalidarBolsa(),
  });

// When one of these is refused, it is mostly because the list on the screen was old.

export const useConfirmarCandidato = () =>
  useMutation({ mutationFn: confirmarCandidato, onSettled: useInvalidarBolsa() });

export const usePasarCandidato = () =>
  useMutation({ mutationFn: pasarCandidato, onSettled: useInvalidarBolsa() });

export const useDeshacerContrato = () =>
  useMutation({ mutationFn: deshacerContrato, onSettled: useInvalidarBolsa() });

export const useCancelarContrato = () =>
  useMutation({
    mutationFn: ({ id, ...cancelacion }: Cancelacion & { id: IdBolsa }) => cancelarContrato(id, cancelacion),
    onSettled: useInvalidarBolsa(),
  });
