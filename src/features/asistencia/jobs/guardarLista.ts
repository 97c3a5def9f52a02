import { ownerIsSignedIn } from '@/shared/offline/ownership';
import type { Attempt } from '@/shared/offline/queueConfig';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { anotarEnviados } from '../queries';
import { buildRegistros } from '../rules/lista';
import type { AlumnoSesion, IdsSesion, Posicion } from '../types';
import { colaAsistencia, porTurno } from './colaAsistencia';
import { postAsistenciaBatch } from '../services/listas';

interface Lista extends IdsSesion {
  alumnos: AlumnoSesion[];
  /** Who tapped. */
  ownerEmail: string | undefined;
}

/**
 * Saves a roll in the place of any older one of its session that still waits. It is on the phone before anything is
 * asked of the line or of the satellites. Gives the number of rows that the platform stored, or null when the roll is
 * safe in the queue; fails when it is neither.
 */
export async function guardarLista(
  { cursoId, sesionId, alumnos, ownerEmail }: Lista,
  posicion: Promise<Posicion | null>,
) {
  const timestamp = Date.now();
  const accion = {
    localId: `asistencia-${cursoId}-${sesionId}-${timestamp}`,
    type: 'REGISTER_ASISTENCIA' as const,
    payload: { cursoId, sesionId, registros: buildRegistros(alumnos) },
    timestamp,
    ownerEmail,
  };

  async function enviar({ checkOwner }: Attempt) {
    const registros = buildRegistros(alumnos, await posicion);
    return porTurno([accion], async () => {
      checkOwner();
      const { saved } = await postAsistenciaBatch(cursoId, sesionId, registros);
      await anotarEnviados({ cursoId, sesionId }, registros);
      return saved;
    });
  }

  const desenlace = ownerIsSignedIn(accion)
    ? await colaAsistencia.submit(accion, enviar)
    : await colaAsistencia.add(accion);
  if (desenlace.type === 'refused') throw desenlace.error;
  if (desenlace.type === 'unsaved') throw new Error(NO_SE_PUDO_GUARDAR);
  return desenlace.type === 'sent' ? (desenlace.answer ?? accion.payload.registros.length) : null;
}
