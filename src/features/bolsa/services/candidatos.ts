/*
 * Fetches the candidates waiting for the instructor and sends back a yes or a pass for one of
 * them. The candidatura_id of a listed row is what both answers are addressed with. What comes in
 * goes through a schema, and the exported types are inferred from those schemas, so a changed
 * field changes the type too.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { BOLSA, id, type IdBolsa, idOrNull, listaEn, textos } from './campos';

/**
 * A row must carry a usable candidatura_id, a number or a text that is not empty, or it does not
 * parse.
 */
const candidatoSchema = v.object({
  candidatura_id: id,
  /** Until when the instructor may confirm. */
  vence_at: read.textOrNull,
  alumno: read.objectOrEmpty({
    nombre_pila: read.textOrNull,
    permiso: read.textOrNull,
    urgente: read.flag,
    origen: read.textOrNull,
    zona: read.textOrNull,
    franjas: textos,
    empezar: read.textOrNull,
    antiguedad_cola: read.textOrNull,
    origen_autoescuela: read.textOrNull,
  }),
  oferta: read.objectOrEmpty({
    id: idOrNull,
    sombrero: read.textOrNull,
    prestadora_nombre: read.textOrNull,
    prestadora_franquicia_id: idOrNull,
    precio_clase: read.numberOrNull,
    rango: read.textOrNull,
  }),
});

// Whatever the answer lacks, the student has been confirmed.
const matchSchema = read.objectOrEmpty({
  alumno: read.objectOrEmpty({ nombre_completo: read.textOrNull, telefono: read.textOrNull }),
  /** Until when the place is held for the student's signature. */
  reserva_vence_at: read.textOrNull,
  contrato_id: idOrNull,
});

export type CandidatoBolsa = v.InferOutput<typeof candidatoSchema>;
export type MatchBolsa = v.InferOutput<typeof matchSchema>;

export const getCandidatos = () => api.get(listaEn('candidatos', candidatoSchema), `${BOLSA}/candidatos`);

export const confirmarCandidato = (candidaturaId: IdBolsa) =>
  api.post(matchSchema, BOLSA + path`/candidatos/${candidaturaId}/confirmar`, {});

/**
 * No schema is given, so callers learn only whether the request went through.
 */
export async function pasarCandidato(candidaturaId: IdBolsa) {
  await api.post(BOLSA + path`/candidatos/${candidaturaId}/pasar`, {});
}
