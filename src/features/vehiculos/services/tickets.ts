/*
 * Covers a vehicle's fuel tickets: listing them, reading a photo, uploading a ticket and
 * correcting it later. `extraerTicket` needs no vehicle and records nothing;
 * `uploadTicketGasolina` sends the photo with what the person entered. Paths for one vehicle all
 * start from `ticketsDe`.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { subir } from '@/shared/api/subir';

import { talCual } from './formularios';
import { type TicketGasolina, ticketSchema } from './registros';

const lecturaSchema = v.object({
  /** The other fields count only when it is true. */
  es_ticket_valido: read.flag,
  importe: read.numberOrNull,
  litros: read.numberOrNull,
  gasolinera: read.textOrNull,
  fecha: read.textOrNull,
  hora: read.textOrNull,
});

type LecturaTicket = v.InferOutput<typeof lecturaSchema>;

/** What a person says about a ticket; null for what was left blank. */
export interface DatosTicket {
  fecha: string | null;
  hora: string | null;
  /**
   * The one field that cannot be null: an upload or an edit must carry an amount.
   */
  importe: number;
  litros: string | null;
  km: string | null;
  gasolinera: string | null;
}

export type TicketInput = DatosTicket & { fileUri: string };

const ticketsDe = (vehiculoId: number) => path`/mobile/profesor/vehiculos/${vehiculoId}/tickets`;

/**
 * Gives a path without a host, so the caller has to put the base in front.
 */
export const imagenDeTicket = (vehiculoId: number, ticketId: TicketGasolina['id']) =>
  ticketsDe(vehiculoId) + path`/${ticketId}/imagen`;

export const fetchTicketsVehiculo = (vehiculoId: number) =>
  api.get(v.object({ tickets: read.rows(ticketSchema) }), ticketsDe(vehiculoId));

export const extraerTicket = (uri: string): Promise<LecturaTicket> =>
  subir(lecturaSchema, '/mobile/profesor/vehiculos/tickets/extraer', { file: fotoJpeg(uri, 'ticket') });

export async function uploadTicketGasolina(vehiculoId: number, input: TicketInput) {
  // Unlike the ITV form, this one does not trim: " 40 " keeps its spaces, and only a wholly blank
  // text becomes null.
  const partes = {
    file: fotoJpeg(input.fileUri, `ticket_${vehiculoId}`),
    importe: input.importe,
    fecha: talCual(input.fecha),
    hora: talCual(input.hora),
    litros: talCual(input.litros),
    km: talCual(input.km),
    gasolinera: talCual(input.gasolinera),
  };
  await subir(ticketsDe(vehiculoId), partes, { timeout: 30_000 });
}

/** A null clears that field on the platform. */
export async function editarTicketGasolina(
  vehiculoId: number,
  ticketId: TicketGasolina['id'],
  cambios: DatosTicket,
) {
  // Nulls have to stay in the body here, whereas in the upload a null leaves the part out.
  await api.patch(ticketsDe(vehiculoId) + path`/${ticketId}`, cambios);
}
