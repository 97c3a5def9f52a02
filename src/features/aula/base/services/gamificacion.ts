/*
 * Reads the student's gamification panel and weekly league, and saves joining or leaving that
 * league. Most panel figures have a fallback, so the screens can calculate with them directly.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

/**
 * Shared by the counts that fall back to 0; `nivel` has its own fallback of 1.
 */
const cuenta = read.numberOr(0);

const Panel = v.object({
  nivel: read.numberOr(1),
  xpTotal: cuenta,
  nivelInfo: read.objectOrEmpty({ progresoPct: cuenta, xpEnNivel: cuenta, xpRestante: cuenta }),
  xpHoy: cuenta,
  /** 0 or less: no goal today. */
  metaDiaria: cuenta,
  metaCumplida: read.flag,
  racha: cuenta,
  rachaMaxima: cuenta,
  escudos: cuenta,
  ligaOptIn: read.flag,
  posicionLiga: read.numberOrNull,
  apodo: read.textOr(''),
});

/**
 * `rank` has no fallback, unlike the nickname and the points beside it.
 */
const Liga = v.object({
  top: read.rows(v.object({ rank: read.number, apodo: read.textOr(''), xp: cuenta })),
});

export type PanelGamificacion = v.InferOutput<typeof Panel>;
export type LigaSemanal = v.InferOutput<typeof Liga>;

/** Joining takes a nickname, leaving does not. */
export type CambioLiga = { apodo: string; liga_opt_in: true } | { liga_opt_in: false };

export const getPanelGamificacion = (token: string) =>
  api.get(Panel, '/aula/gamificacion/panel', { params: { token } });

export const getLiga = (token: string) => api.get(Liga, '/aula/gamificacion/liga', { params: { token } });

/**
 * Returns no new panel or league, so the caller has to read them again to show the change.
 */
export async function updatePerfilGamificacion(cambio: CambioLiga, token: string) {
  await api.patch('/aula/gamificacion/perfil', cambio, { params: { token } });
}
