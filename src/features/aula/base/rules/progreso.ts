/*
 * Turns the gamification panel's figures into a percentage capped at 100 and a pose to show,
 * holding no state and making no requests.
 */
import type { PanelGamificacion } from '../services/gamificacion';

/** How much of today's goal is reached, in whole percent. */
export const porcentajeMeta = ({ xpHoy, metaDiaria }: Pick<PanelGamificacion, 'xpHoy' | 'metaDiaria'>) =>
  metaDiaria <= 0 ? 0 : Math.min(100, Math.round((xpHoy / metaDiaria) * 100));

export type Pose = 'celebrar' | 'racha' | 'idle';

export function posePumo({ metaCumplida, racha }: Pick<PanelGamificacion, 'metaCumplida' | 'racha'>): Pose {
  // A goal met wins over a running streak.
  if (metaCumplida) return 'celebrar';
  return racha >= 1 ? 'racha' : 'idle';
}
