import type { Centro } from '../services/centros';

export const nombreCentro = ({ nombre, nombre_comercial }: Centro) =>
  nombre.trim() || (nombre_comercial?.trim() ?? '');

/** A stored centre counts only while the profile's list holds it. */
export const centroVigente = (guardado: number | null, centros: Centro[] | undefined) =>
  centros?.some(({ id_centro }) => id_centro === guardado) ? guardado : null;
