import type { Area } from '../../area';
import { aulario } from './demo';
import { rutasFotos } from './fotos';
import { rutasListas } from './listas';

/** Today's course sessions with their students, rolls and reference photos. */
export const asistencia = ((on, context) => {
  const datos = aulario();
  rutasListas(on, context, datos);
  rutasFotos(on, datos);
  return datos;
}) satisfies Area;
