/*
 * Reads a session with its students and sends the signatures of the instructor and of each
 * student. Both writes send the picture with its hash and the time of signing. A 409 that means
 * "already signed" becomes a normal result with yaFirmada, so sending again after a lost answer
 * ends well; other errors go on to the caller.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { hashPng } from '@/shared/format/firma';

import { dicho, estadoRespuesta } from '../../rules/fallos';

const AlumnoSesion = v.object({
  id_inscripcion: read.id,
  nombre: read.textOr(''),
  tiene_matricula: read.flagOrNull,
  numero_matricula: read.textOrNull,
  firmada: read.flag,
});
export type AlumnoSesion = v.InferOutput<typeof AlumnoSesion>;

const SesionAlumnos = v.object({
  sesion: read.objectOrEmpty({ firmada_profesor: read.flag }),
  alumnos: read.rows(AlumnoSesion),
});

const Guardada = read.objectOrEmpty({ aviso: read.textOrNull });

/**
 * What both writes resolve to: a new signature brings aviso, a repeated one only yaFirmada.
 */
export interface FirmaGuardada {
  /** The platform held that signature already. */
  yaFirmada?: boolean;
  aviso?: string | null;
}

export const fetchSesionAlumnos = (idSesion: number) =>
  api.get(SesionAlumnos, path`/mobile/profesor/sesiones/${idSesion}`);

/** Another instructor has signed the session as taught: this one's signature was not taken. */
export const impartidaPorOtro = (error: unknown) =>
  estadoRespuesta(error) === 409 && dicho(error, 'error') === 'ya_impartida_por_otro';

/** These carry no key against duplicates: the platform answers a repeated one with 409. */
const cuerpo = (firmaPngBase64: string, signedAtClient: string) => ({
  firmaPngBase64,
  sha256Client: hashPng(firmaPngBase64),
  signedAtClient,
});

export const firmarSesionRemota = (idSesion: number, firma: string, signedAtClient: string) =>
  api
    .post(Guardada, path`/mobile/profesor/sesiones/${idSesion}/firma`, cuerpo(firma, signedAtClient))
    .catch((error: unknown): FirmaGuardada => {
      // Any 409 counts as already signed except ya_impartida_por_otro, which is thrown on so that
      // the caller can recognise it with impartidaPorOtro.
      if (estadoRespuesta(error) === 409 && !impartidaPorOtro(error)) return { yaFirmada: true };
      throw error;
    });

export const firmarAlumnoSesionRemota = (
  idSesion: number,
  inscripcionId: number,
  firma: string,
  signedAtClient: string,
) =>
  api
    .post(Guardada, path`/mobile/profesor/sesiones/${idSesion}/firma-alumno`, {
      inscripcionId,
      ...cuerpo(firma, signedAtClient),
    })
    .catch((error: unknown): FirmaGuardada => {
      // Stricter than for the instructor: only the code ya_firmada counts, and a 409 with another
      // code is thrown.
      if (estadoRespuesta(error) === 409 && dicho(error, 'error') === 'ya_firmada')
        return { yaFirmada: true };
      throw error;
    });
