import * as v from 'valibot';

import { api } from '@/shared/api';
import { readAnswer } from '@/shared/api/readAnswer';

const Panel = v.object({
  nivel: v.number(),
  xpTotal: v.number(),
  nivelInfo: v.object({ progresoPct: v.number(), xpEnNivel: v.number(), xpRestante: v.number() }),
  xpHoy: v.number(),
  /** 0 or less: no goal today. */
  metaDiaria: v.number(),
  metaCumplida: v.boolean(),
  racha: v.number(),
  rachaMaxima: v.number(),
  escudos: v.number(),
  ligaOptIn: v.boolean(),
  posicionLiga: v.nullish(v.number(), null),
  apodo: v.nullish(v.string(), ''),
});

const Liga = v.object({
  top: v.nullish(v.array(v.object({ rank: v.number(), apodo: v.string(), xp: v.number() })), []),
});

export type PanelGamificacion = v.InferOutput<typeof Panel>;
export type LigaSemanal = v.InferOutput<typeof Liga>;

/** Joining takes a nickname, leaving does not. */
export type CambioLiga = { apodo: string; liga_opt_in: true } | { liga_opt_in: false };

export const getPanelGamificacion = async (token: string) =>
  readAnswer(Panel, await api.get('/aula/gamificacion/panel', { params: { token } }));

export const getLiga = async (token: string) =>
  readAnswer(Liga, await api.get('/aula/gamificacion/liga', { params: { token } }));

export async function updatePerfilGamificacion(cambio: CambioLiga, token: string) {
  await api.patch('/aula/gamificacion/perfil', cambio, { params: { token } });
}
