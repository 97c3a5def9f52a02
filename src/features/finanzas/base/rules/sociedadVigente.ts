import type { Sociedad } from '../services/sociedades';

/** The remembered one while the list still holds it, else the first. */
export const sociedadVigente = (recordada: string | null, sociedades: readonly Sociedad[] = []) =>
  sociedades.find(({ codigo }) => codigo === recordada) ?? sociedades[0] ?? null;
