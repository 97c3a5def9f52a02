/*
 * Turns the student's experience and streak into a level, a daily goal and a place in a league.
 * The panel and league routes compute these from the stored game data on each call, so no derived
 * value has to be kept up to date. Both use the same ranking helper, which sets the student among
 * fixed rivals. The profile route is the one that writes: it joins or leaves the league, and the
 * next ranking reflects it.
 */
import { ok, refuse } from '../../http';
import { type Aula, BAD_BODY, hasOnly } from './aula';

/**
 * All levels have the same width, so the level and the progress within it follow from the total by
 * division and remainder.
 */
const XP_POR_NIVEL = 200;

const RIVALES = [
  ['Volante Veloz', 410],
  ['Rotonda', 385],
  ['Freno de mano', 340],
  ['Intermitente', 300],
  ['La Ele', 255],
  ['Cambio de rasante', 210],
  ['Punto muerto', 180],
  ['Retrovisor', 150],
  ['Ceda', 120],
  ['Segunda y gas', 90],
  ['Aparcabicis', 60],
  ['Doble fila', 30],
] as const;

/** Experience points, the streak and the weekly league. */
export function gamificacion(aula: Aula) {
  // Ranks the twelve rivals, plus the student if they have joined. The student's points are
  // today's experience plus 45 for each unit of the streak: 30 today and a streak of 4 give 210.
  // That ties with a rival, and since the sort is stable and the student is added last, the rival
  // takes rank 6 and the student 7.
  const tabla = ({
    ligaOptIn,
    apodo,
    xpHoy,
    racha,
  }: {
    ligaOptIn: boolean;
    apodo: string;
    xpHoy: number;
    racha: number;
  }) =>
    [
      ...RIVALES.map(([nombre, xp]) => ({ apodo: nombre as string, xp: xp as number })),
      ...(ligaOptIn ? [{ apodo, xp: xpHoy + racha * 45 }] : []),
    ]
      .sort((a, b) => b.xp - a.xp)
      .map((uno, i) => ({ rank: i + 1, ...uno }));

  aula.content('GET', 'gamificacion/panel', ({ juego }) => {
    // With a total of 450 this is 50, so the student is on level 3, at 25 per cent, with 150 to
    // go. At exactly 400 the level is already 3 with 0 in it and the full 200 to go.
    const xpEnNivel = juego.xpTotal % XP_POR_NIVEL;
    // A daily goal of 0 means no goal, and the first half of that test keeps it from counting as
    // met with 0 points. The place in the league is looked up just for those who joined, because
    // the others have no row in the ranking and the lookup would find none.
    return ok({
      ...juego,
      nivel: Math.floor(juego.xpTotal / XP_POR_NIVEL) + 1,
      nivelInfo: {
        progresoPct: (xpEnNivel / XP_POR_NIVEL) * 100,
        xpEnNivel,
        xpRestante: XP_POR_NIVEL - xpEnNivel,
      },
      metaCumplida: juego.metaDiaria > 0 && juego.xpHoy >= juego.metaDiaria,
      posicionLiga: juego.ligaOptIn ? tabla(juego).find(({ apodo }) => apodo === juego.apodo)!.rank : null,
    });
  });

  // Students who have not joined can read it too; they see the rivals without a row of their own.
  aula.content('GET', 'gamificacion/liga', ({ juego }) => ok({ top: tabla(juego) }));

  aula.content('PATCH', 'gamificacion/perfil', ({ juego }, { body }) => {
    // Two request shapes are accepted: true together with a nickname to join, or false by itself
    // to leave. The strict comparisons turn down values such as 1 or the text "true".
    const entra = hasOnly(body, ['apodo', 'liga_opt_in']) && body.liga_opt_in === true;
    const sale = hasOnly(body, ['liga_opt_in']) && body.liga_opt_in === false;
    if (!entra && !sale) return BAD_BODY;
    // A nickname with spaces at either end is refused, not trimmed, so what is stored is exactly
    // what was sent. Lengths of 3 and 20 are allowed. The length counts UTF-16 units, so many
    // emoji count as two.
    if (entra && (body.apodo !== body.apodo.trim() || body.apodo.length < 3 || body.apodo.length > 20))
      return refuse(400, 'apodo_invalido');
    // Leaving keeps the old nickname in the record. Joining again still has to send one, which
    // replaces it.
    juego.ligaOptIn = entra;
    if (entra) juego.apodo = body.apodo;
    return ok({ ok: true });
  });
}
