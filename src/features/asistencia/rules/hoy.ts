import type { SesionHoy } from '../services/sesiones';

/** The first session whose roll is still open and that has not ended at `hora` (09:30). */
export const proximaSesion = (sesiones: SesionHoy[], hora: string) =>
  sesiones.find(({ estado_lista, hora_fin }) => estado_lista !== 'completa' && hora_fin >= hora)?.id_sesion;

export const saludo = (nombre: string) => `Hola, ${nombre.split(',')[0]!.trim() || 'Profesor'}`;
