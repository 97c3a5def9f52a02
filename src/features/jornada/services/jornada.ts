/** The office's register of working hours. */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const FICHAJES = '/mobile/personal/fichajes';

/** One tap on the clock button. */
export const EventoJornada = v.object({
  /** Its key against duplicates. */
  clientUuid: v.string(),
  tipo: v.picklist(['entrada', 'salida']),
  /** The device's time with its offset: 2026-03-10T09:00:00+01:00. */
  horaPulsacion: v.string(),
  /** Sent at the moment of the tap, not from the queue. */
  online: v.boolean(),
});

const EstadoJornada = v.object({
  /** The person has to clock in and out. */
  sujeto: read.onlyTrue,
  nombre: read.textOr(''),
  /** "dentro" or "fuera". */
  estado: read.textOr('fuera'),
  dentroDesde: read.textOrNull,
  tramosHoy: read.rowsOrNone(
    v.object({ entrada: read.text, salida: read.textOrNull, minutos: read.numberOrNull }),
  ),
  totales: read.objectOrEmpty({
    hoyMin: read.numberOr(0),
    semanaMin: read.numberOr(0),
    mesMin: read.numberOr(0),
  }),
  /** An earlier day that was never closed. */
  jornadaAbiertaPrevia: read.orNull(v.object({ fecha: read.text, desde: read.textOr('') })),
});

export type EventoJornada = v.InferOutput<typeof EventoJornada>;
export type EstadoJornada = v.InferOutput<typeof EstadoJornada>;

/** Whoever is not subject to the register may be answered with a 403. */
export const fetchJornada = () => api.get(EstadoJornada, FICHAJES);

/** A 409 says that the day is open already ("ya_dentro"), or that there is none to close. */
export const postEventoJornada = async (evento: EventoJornada) => (await api.post(FICHAJES, evento)).data;
