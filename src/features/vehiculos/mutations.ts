/*
 * The vehicle writes as mutations. Most go through `useEscritura`, which takes the vehicle's id
 * beside the input and has what is known of that vehicle read again after a success. Uploads are
 * wrapped in `conFotos`, which holds their files until the request has ended, well or badly, even
 * if the sheet lets go of them sooner.
 */
import { useMutation } from '@tanstack/react-query';

import type { ArchivoSubida } from '@/shared/api/subir';
import { queryClient } from '@/shared/query/queryClient';

import { refrescarAvisos } from './hooks/useAvisosVehiculos';
import { claves, releerVehiculo } from './queries';
import { conFotos } from './jobs/fotosEnUso';
import { type ItvInput, registrarItv } from './services/itv';
import { addKmLectura, registrarAuditoriaKm } from './services/kilometros';
import { type ClavePapel, subirPapelVehiculo, subirPolizaVehiculo } from './services/papeles';
import type { TicketGasolina } from './services/registros';
import { addMantenimiento, type MantenimientoInput } from './services/taller';
import {
  type DatosTicket,
  editarTicketGasolina,
  type TicketInput,
  uploadTicketGasolina,
} from './services/tickets';

/** A write on a vehicle. What is known of it is fetched again afterwards, also when the sheet has gone meanwhile. */
function useEscritura<Input, Resultado>(escribir: (vehiculoId: number, input: Input) => Promise<Resultado>) {
  return useMutation({
    mutationFn: ({ vehiculoId, input }: { vehiculoId: number; input: Input }) => escribir(vehiculoId, input),
    // `releerVehiculo` returns nothing to wait for, so the mutation succeeds without waiting for
    // the fresh data. The tickets are covered too, as their key begins with the list's.
    onSuccess: (_resultado, { vehiculoId }) => releerVehiculo(vehiculoId),
  });
}

export const useAddKm = () => useEscritura(addKmLectura);

export const useRegistrarArqueo = () => useEscritura(registrarAuditoriaKm);

export const useSubirTicket = () =>
  useEscritura((id, input: TicketInput) => conFotos([input.fileUri], uploadTicketGasolina(id, input)));

/**
 * The invoice photo is optional; without one there is simply no file to hold.
 */
export const useAddMantenimiento = () =>
  useEscritura((id, input: MantenimientoInput) =>
    conFotos(input.fileUri ? [input.fileUri] : [], addMantenimiento(id, input)),
  );

export const useRegistrarItv = () =>
  useEscritura(async (id, input: ItvInput) => {
    // Awaited, so that a failed upload rejects here and the notices are refreshed only after a
    // success.
    await conFotos([input.fileUri], registrarItv(id, input));
    // The tab bar's red dot would stay for an ITV that has just been passed.
    void refrescarAvisos();
  });

interface PapelInput {
  papel: ClavePapel;
  paginas: ArchivoSubida[];
  sustituir: boolean;
}

/**
 * The policy has an upload of its own; the other papers share one that also takes `papel`. The
 * pages' files are held in both cases.
 */
export const useSubirPapel = () =>
  useEscritura((id, { papel, paginas, sustituir }: PapelInput) =>
    conFotos(
      paginas.map(({ uri }) => uri),
      papel === 'poliza'
        ? subirPolizaVehiculo(id, paginas, { sustituir })
        : subirPapelVehiculo(id, papel, paginas, { sustituir }),
    ),
  );

interface Correccion {
  vehiculoId: number;
  ticketId: TicketGasolina['id'];
  cambios: DatosTicket;
}

/**
 * Stays outside `useEscritura` because it needs a ticket's id as well, and reads only that
 * vehicle's tickets again, not the whole vehicle.
 */
export const useEditarTicket = () =>
  useMutation({
    mutationFn: ({ vehiculoId, ticketId, cambios }: Correccion) =>
      editarTicketGasolina(vehiculoId, ticketId, cambios),
    onSuccess: (_nada, { vehiculoId }) =>
      void queryClient.invalidateQueries({ queryKey: claves.tickets(vehiculoId) }),
  });
