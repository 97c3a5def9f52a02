import type { Area } from '../area';
import { ok, refuse } from '../http';
import { sesion } from './sesion';

/** The office's register of working hours: who has to clock in and out. */
export const jornada = ((on, { of }) => {
  /** By account. */
  const datos = { sujetos: new Set([2, 3]) };

  on('GET', '/mobile/personal/fichajes', ({ session }) => {
    if (!datos.sujetos.has(session.userId)) return refuse(403, 'no_sujeto');
    return ok({
      sujeto: true,
      nombre: of(sesion).people.find(({ id }) => id === session.userId)?.name,
      estado: 'fuera',
      dentroDesde: null,
      tramosHoy: [],
      totales: { hoyMin: 0, semanaMin: 0, mesMin: 0 },
      jornadaAbiertaPrevia: null,
    });
  });

  return datos;
}) satisfies Area;
