import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { generateIdempotencyKey, hashPng, nowSignedAtClient } from '@/shared/format/firma';

const Firmada = read.objectOrEmpty({
  /** The signature was stored, but the student's balance was not updated. */
  warning: read.or(v.pipe(v.unknown(), v.transform(Boolean)), false),
  /** The step of the closing that comes next: "firma_profesor", "km", or another word for none. */
  siguiente_paso: read.textOrNull,
});

function cuerpo(claseId: number, firma_base64: string, signed_at_client: string) {
  const sha256_client = hashPng(firma_base64);
  const idempotency_key = generateIdempotencyKey(claseId, signed_at_client, sha256_client);
  return { firma_base64, sha256_client, signed_at_client, idempotency_key };
}

/** The student's signature. The same picture and time always give the same key. */
export function registrarAsistencia(claseId: number, firma: string, signedAtClient: string) {
  let body: object;
  try {
    body = cuerpo(claseId, firma, signedAtClient);
  } catch (error) {
    console.warn('[asistenciaService] hashPng falló, fallback a legacy:', (error as Error).message);
    body = { firma_base64: firma };
  }
  return api.post(Firmada, path`/mobile/profesor/clases/${claseId}/asistencia`, body);
}

/** The instructor's closing signature. Each call is a new write. */
export const firmarComoProfesor = async (claseId: number, firma: string) =>
  api.post(
    Firmada,
    path`/mobile/profesor/clases/${claseId}/firma-profesor`,
    cuerpo(claseId, firma, nowSignedAtClient()),
  );
