import { isApiError } from '@/shared/api/ApiError';
import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { anotarEnviados, invalidarAsistencia } from '../queries';
import { buildRegistros } from '../rules/lista';
import { asistenciaGuardada, useAsistenciaStore } from '../store';
import type { AlumnoSesion, IdsSesion, Posicion } from '../types';
import { colaAsistencia, listasDe, porTurno } from './colaAsistencia';
import { postAsistenciaBatch } from './listas';

interface Lista extends IdsSesion {
  alumnos: AlumnoSesion[];
  /** Who tapped: the position and the turn take their time. */
  ownerEmail: string | undefined;
}

/** Null when the platform never had its say. */
async function enviar(lista: Lista, posicion: Posicion | null) {
  if (!ownerIsSignedIn(lista)) return null;
  const registros = buildRegistros(lista.alumnos, posicion);
  const anteriores = listasDe(useAsistenciaStore.getState().pendingActions, lista);
  try {
    const { saved } = await postAsistenciaBatch(lista.cursoId, lista.sesionId, registros);
    await anotarEnviados(lista, registros);
    anteriores.forEach(colaAsistencia.remove);
    invalidarAsistencia();
    return saved;
  } catch (error) {
    if (isApiError(error) && (error.noConnection || error.sessionFailed)) return null;
    throw error;
  }
}

async function encolar({ cursoId, sesionId, alumnos, ownerEmail }: Lista) {
  const timestamp = Date.now();
  const { type } = await colaAsistencia.add({
    localId: `asistencia-${cursoId}-${sesionId}-${timestamp}`,
    type: 'REGISTER_ASISTENCIA',
    payload: { cursoId, sesionId, registros: buildRegistros(alumnos) },
    timestamp,
    ownerEmail,
  });
  if (type === 'unsaved' || type === 'refused') throw new Error(NO_SE_PUDO_GUARDAR);
}

/**
 * Saves a roll in the place of any older one of its session that still waits. Gives the number of rows that the
 * platform stored, or null when the roll is safe in the queue; fails when it is neither.
 */
export async function guardarLista(lista: Lista, posicion: Posicion | null) {
  await asistenciaGuardada.restored().catch(() => {});
  const saved = await porTurno(() => enviar(lista, posicion));
  // Outside the turn: what the phone cannot keep is handed to a pass, which needs one of its own.
  if (saved === null) await encolar(lista);
  return saved;
}
