import type { AlumnoAsignado } from '@/features/agenda';

import type { AnclaFicha } from '../services/ficha';

export const anclaFicha = (tipo: unknown, id: number): AnclaFicha => ({
  tipo: tipo === 'matricula' ? 'matricula' : 'inscripcion',
  id,
});

/** Where a student's record card hangs; null with neither a licence nor a course. */
export function anclaDe({ ficha_anchor, inscripcion_id }: AlumnoAsignado): AnclaFicha | null {
  if (ficha_anchor?.id) return anclaFicha(ficha_anchor.tipo, ficha_anchor.id);
  return inscripcion_id ? anclaFicha('inscripcion', inscripcion_id) : null;
}
