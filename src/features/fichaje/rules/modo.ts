import type { ModoFichaje } from '../types';

/** Faces are read only where the platform plainly says so. */
export const modoFichajeDeRespuesta = (modo: unknown): ModoFichaje =>
  modo === 'facial' ? 'facial' : 'firma';
