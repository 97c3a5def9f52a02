import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useAhora } from '@/shared/hooks/useAhora';
import { esId } from '@/shared/query/esId';
import { retries } from '@/shared/query/retries';

import { copiarPapeles } from '../jobs/copias/copiarPapeles';
import { descargarPapel, NO_SE_ABRE, SIN_COPIA } from '../jobs/copias/descargarPapel';
import { buscarFichero, olvidarCopia, purgarPapelesLocales } from '../jobs/copias/limpieza';
import { usePapelesVehiculoStore } from '../jobs/copias/store';
import { claves } from '../queries';
import { type EstadoPapel, estadoPapeles } from '../rules/papeles';
import { type ClavePapel, fetchPapelesVehiculo } from '../services/papeles';
import type { VehiculoDetalle } from '../services/registros';

/** The file for the viewer. A copy waits for no request. */
async function abrirPapel(vehiculoId: number, { local, servidor }: EstadoPapel) {
  const copia = local && (await buscarFichero(local.uri));
  if (copia) return { uri: copia, mime: local.mime, guardadoAt: servidor ? null : local.descargadoAt };
  if (!servidor) throw new Error(SIN_COPIA);
  const { uri: nombre, mime } = await descargarPapel(vehiculoId, servidor);
  const uri = await buscarFichero(nombre);
  if (!uri) throw new Error(NO_SE_ABRE);
  return { uri, mime, guardadoAt: null };
}

/** A vehicle's three papers, from the platform's list and the phone's copies, which it keeps up to date. */
export function usePapelesVehiculo(vehiculoId: number, acciones: VehiculoDetalle['acciones'] | undefined) {
  const entradas = usePapelesVehiculoStore((state) => state.entradas);
  const consulta = useQuery({
    queryKey: claves.papeles(vehiculoId),
    queryFn: () => fetchPapelesVehiculo(vehiculoId),
    retry: retries(1),
    enabled: esId(vehiculoId),
  });
  const documentos = consulta.data?.documentos ?? null;
  const papeles = estadoPapeles(documentos, entradas, vehiculoId, useAhora(), acciones);

  useEffect(() => void purgarPapelesLocales(), []);
  // Also after each change of the copies, and after a list that came again unchanged: the line may be back.
  useEffect(() => {
    if (documentos) void copiarPapeles(vehiculoId, documentos);
  }, [vehiculoId, documentos, entradas, consulta.dataUpdatedAt]);

  return {
    papeles,
    consulta,
    cargando: consulta.isLoading && !papeles.some(({ activo }) => activo),
    sinConexion: consulta.isError && !documentos,
    abrir: (papel: EstadoPapel) => abrirPapel(vehiculoId, papel),
    /** After an upload, which has the list fetched again itself: the copy of that paper is of the former one. */
    invalidar: (clave: ClavePapel) => olvidarCopia(vehiculoId, clave),
  };
}
