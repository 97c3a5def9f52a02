import * as v from 'valibot';

import { isApiError } from '@/shared/api/ApiError';
import { ENV } from '@/shared/api/env';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { readAnswer } from '@/shared/api/readAnswer';
import { send } from '@/shared/api/transport';

import type { DecisionConsentimiento, EventoFichaje, JornadaKiosko, ResultadoFichaje } from '../types';
import { Marcas, Modo, Veredictos } from './esquemas';
import { getKioskoToken } from './tokenKiosko';

const KIOSKO = `${ENV.API_BASE_URL}/kiosko`;

export async function credencialKiosko(candidato?: string): Promise<Record<string, string>> {
  const token = candidato ?? (await getKioskoToken());
  return token ? { 'x-kiosko-token': token } : {};
}

/** Not through `api`: the kiosk speaks as the device, also on a tablet where somebody is signed in. */
const pedir = async (
  ruta: string,
  { body, token, timeout }: { body?: object; token?: string; timeout?: number },
) =>
  send({
    method: body ? 'POST' : 'GET',
    url: KIOSKO + ruta,
    headers: { 'Content-Type': 'application/json', ...(await credencialKiosko(token)) },
    body: body && JSON.stringify(body),
    timeout: timeout ?? ENV.API_TIMEOUT,
    bytes: false,
  });

/** The device's token is missing, wrong or revoked. */
export const esTokenRechazado = (error: unknown) =>
  isApiError(error) && (error.status === 401 || error.status === 403);

const Alumno = v.pipe(
  v.object({
    inscripcionId: read.id,
    personaId: read.idOrNull,
    nombre: read.textOr(''),
    consentimiento: read.textOr(''),
    fotoReferenciaUrl: read.textOr(''),
    fichajes: Marcas,
  }),
  // Faces and consent go by person. A row that names none can still sign, under an id that is nobody else's.
  v.transform(({ personaId, ...alumno }) =>
    personaId === null
      ? { ...alumno, personaId: -alumno.inscripcionId, consentimiento: '' }
      : { ...alumno, personaId },
  ),
);

const Jornada = v.object({
  fecha: v.pipe(v.string(), v.nonEmpty()),
  modo: Modo,
  dispositivo: read.objectOrEmpty({ nombre: read.textOr('') }),
  jornadas: read.rows(v.object({ cursoId: read.id, nombre: read.textOr(''), alumnos: read.rows(Alumno) })),
  textoConsentimiento: read.orNull(
    v.object({
      html: v.pipe(v.string(), v.nonEmpty()),
      version: read.orNull(v.union([v.string(), v.number()])),
    }),
  ),
});

/** With a `token`, that one is tried in place of the stored one. */
export const fetchJornada = async (token?: string): Promise<JornadaKiosko> =>
  readAnswer(Jornada, await pedir('/jornada', { token }));

export const postFichajes = async (eventos: EventoFichaje[], timeout?: number): Promise<ResultadoFichaje[]> =>
  readAnswer(Veredictos, await pedir('/fichajes', { body: { eventos }, timeout }));

export async function postConsentimiento({ personaId, decision, textoVersion }: DecisionConsentimiento) {
  await pedir('/consentimiento', { body: { personaId, decision, textoVersion } });
}

/** For a download: whoever makes it adds `credencialKiosko`. */
export const getKioskoFotoUrl = (inscripcionId: number) => KIOSKO + path`/foto/${inscripcionId}`;
