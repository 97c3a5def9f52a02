/*
 * Reads the roll of a session, posts a roll or a student's signature, and exchanges queued rolls
 * in one batch. The first three share the session's route from `rutaDe`, while the batch goes to a
 * common sync route and names course and session in each payload. The store builds its own schema
 * from ANOTADO, so a change there also changes which stored queues can be read back.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { tiempoDe } from '@/shared/api/tiempoDe';

import type { IdsSesion, RegistroAsistencia } from '../types';
import { ASISTENCIA, HORARIO } from './sesiones';

const rutaDe = (cursoId: number, sesionId: number) => ASISTENCIA + path`/${cursoId}/sesion/${sesionId}`;

const INSCRITO = {
  id_inscripcion: read.id,
  nombre_completo: read.textOr(''),
  dni_nie: read.textOrNull,
  tiene_foto_referencia: read.flag,
};

/** What the platform holds of a student's attendance, and takes back when the roll is saved. */
export const ANOTADO = {
  hora_entrada: v.optional(v.unknown(), null),
  hora_salida: v.optional(v.unknown(), null),
  observaciones: read.orNull(read.text),
  verificacion_pct: read.numberOrNull,
};

/**
 * Students come in two groups: `registros` have a record with state, notes and signature, and
 * `inscritos_sin_registro` carry only the enrolment fields. Whoever shows the full roll has to
 * join both.
 */
const ListaSesion = v.object({
  sesion: read.orNull(v.object(HORARIO)),
  registros: read.rows(
    v.object({ ...INSCRITO, ...ANOTADO, estado: read.textOrNull, firma_file_id: read.idOrNull }),
  ),
  inscritos_sin_registro: read.rows(v.object(INSCRITO)),
});
export type ListaSesion = v.InferOutput<typeof ListaSesion>;

export const fetchSesionAsistencia = (cursoId: number, sesionId: number) =>
  api.get(ListaSesion, rutaDe(cursoId, sesionId));

/**
 * When the answer gives no count, every row sent is taken as stored: 25 rows without a `saved`
 * give 25.
 */
export const postAsistenciaBatch = (cursoId: number, sesionId: number, registros: RegistroAsistencia[]) =>
  api.post(read.objectOrEmpty({ saved: read.numberOr(registros.length) }), rutaDe(cursoId, sesionId), {
    registros,
  });

interface FirmaAlumno {
  inscripcionId: number;
  firmaPngBase64: string;
  sha256Client: string;
  signedAtClient: string;
}

export async function postFirmaAlumno(cursoId: number, sesionId: number, firma: FirmaAlumno) {
  await api.post(`${rutaDe(cursoId, sesionId)}/firma-alumno`, firma);
}

interface AccionEnviada {
  localId: string;
  type: 'REGISTER_ASISTENCIA';
  payload: IdsSesion & { registros: RegistroAsistencia[] };
  timestamp: number;
  ownerEmail?: string | null;
  retries?: number;
}

/**
 * Each entry is matched to its roll by localId. An entry without one reads as '', which fits no
 * roll whose id has text.
 */
const Sincronizado = v.object({
  serverTimestamp: v.optional(v.unknown(), null),
  processedActions: v.array(read.objectOrEmpty({ localId: read.textOr(''), status: read.textOr('') })),
});

/** `lastSyncTimestamp` is the `serverTimestamp` of the exchange before, in whatever form it came. */
export const syncAsistencia = (listas: AccionEnviada[], lastSyncTimestamp: unknown) => {
  // Only the fields named here are sent, so a new field on a queued action does not reach the
  // platform until it is added. A null owner becomes undefined.
  const actions = listas.map(({ localId, type, payload, timestamp, ownerEmail, retries }) => ({
    localId,
    type,
    payload,
    timestamp,
    ownerEmail: ownerEmail ?? undefined,
    retries,
  }));
  // Before the first exchange there is no mark, and 0 is sent in its place. The time limit is
  // worked out from the actions themselves.
  return api.post(
    Sincronizado,
    `${ASISTENCIA}/sync`,
    { actions, lastSyncTimestamp: lastSyncTimestamp ?? 0 },
    { timeout: tiempoDe(actions) },
  );
};
