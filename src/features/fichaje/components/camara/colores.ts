/** Words over a camera's picture stand on this. */
export const VELO = 'rgba(15, 23, 42, 0.72)';

/** What asks for attention on it. */
export const AMBAR = '#fcd34d';
