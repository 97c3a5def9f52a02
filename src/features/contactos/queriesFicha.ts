import { useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';

import { getContactoById, getServiciosContacto } from './services/contactos';
import { getAdjuntoImagen, getContactoAdjuntos } from './services/documentos';

const ADJUNTOS = 'contacto-adjuntos';

const claves = {
  ficha: (id: number) => ['contacto', id],
  adjuntos: (id: number) => [ADJUNTOS, id],
  servicios: (id: number) => ['contacto-servicios', id],
  imagenes: (id: number) => ['contacto-adjunto-imagen', id],
};

const VIDA_IMAGEN_MS = 240_000;

export const useContacto = (id: number) =>
  useQuery({ queryKey: claves.ficha(id), queryFn: () => getContactoById(id) });

export const useContactoAdjuntos = (id: number) =>
  useQuery({ queryKey: claves.adjuntos(id), queryFn: () => getContactoAdjuntos(id) });

export const useServiciosContacto = (id: number) =>
  useQuery({ queryKey: claves.servicios(id), queryFn: () => getServiciosContacto(id), retry: false });

export const useAdjuntoImagen = (id: number, adjuntoId: number) =>
  useQuery({
    queryKey: [...claves.imagenes(id), adjuntoId],
    queryFn: () => getAdjuntoImagen(id, adjuntoId),
    retry: false,
    staleTime: VIDA_IMAGEN_MS,
    gcTime: VIDA_IMAGEN_MS,
  });

/** Reads anew all that a contact's sheet shows. A replaced face may keep its id, so the large pictures go too. */
export function refrescarFicha(id: number) {
  for (const clave of Object.values(claves)) void queryClient.invalidateQueries({ queryKey: clave(id) });
}

/** For faces that were stored under a document's number: which sheets carry that number is the platform's to know. */
export function refrescarDocumentos() {
  void queryClient.invalidateQueries({ queryKey: [ADJUNTOS] });
}
