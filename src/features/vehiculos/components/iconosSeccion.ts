/**
 * One icon per section, shared by the action bar, tiles and history rows.
 */
export const ICONOS_SECCION = {
  repostajes: 'material:local-gas-station',
  taller: 'material:build',
  itv: 'material:fact-check',
} as const;
