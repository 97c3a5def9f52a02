/*
 * Fetches what the wizard needs from the platform: the centres of a service, the options of a
 * centre and the preview of an enrolment, and sends the registration data. Each query carries its
 * inputs in its key, and `skipToken` holds it back while an input it needs is null.
 */
import { skipToken, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { invalidarAcceso } from '@/features/aula/base';
import { getCentros } from '@/features/contactos';

import { opcionesMatricula, previsualizar } from './services/matriculas';
import { enviarDatosRegistro } from './services/registro';
import type { BorradorAlta, Servicio } from './types';

/** A plain contact may belong to any centre. */
export const useCentrosDeServicio = (servicio: Servicio | null) =>
  useQuery({
    queryKey: ['alta', 'centros', servicio],
    queryFn: servicio ? () => getCentros(servicio === 'contacto' ? undefined : servicio) : skipToken,
  });

/** Asked for by the two steps that choose from them; the summary reads what the cache holds. */
export const useOpcionesAlta = ({ servicio, centroId, paso }: BorradorAlta) =>
  useQuery({
    queryKey: ['alta', 'opciones', centroId],
    queryFn: centroId === null ? skipToken : () => opcionesMatricula(centroId),
    enabled: servicio === 'autoescuela' && (paso === 'permiso' || paso === 'captador'),
  });

/**
 * `captadorCentroId` may be null and the preview is still asked for. Being in the key, it gives
 * each choice of referrer its own cached preview.
 */
export const usePreviaMatricula = ({ servicio, centroId, permisoId, captadorCentroId, paso }: BorradorAlta) =>
  useQuery({
    queryKey: ['alta', 'previa', centroId, permisoId, captadorCentroId],
    queryFn:
      centroId === null || permisoId === null
        ? skipToken
        : () => previsualizar(centroId, permisoId, captadorCentroId),
    enabled: servicio === 'autoescuela' && paso === 'resumen',
  });

export function useEnviarDatosRegistro() {
  const client = useQueryClient();
  // With `void` the mutation settles without waiting for the invalidation; returning the promise
  // would keep it pending until that ends.
  return useMutation({ mutationFn: enviarDatosRegistro, onSuccess: () => void invalidarAcceso(client) });
}
