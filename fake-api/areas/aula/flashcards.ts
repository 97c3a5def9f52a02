/*
 * Deals out cards, records how well each was known and sums up the session. Starting a session
 * creates its entry and hands out the id that the grading and finishing routes need. Grading
 * updates the session's counts and also the student, whose reviewed cards are left out of later
 * deals and whose experience grows. Sessions and recorded actions live in memory, shared by all
 * students of this area.
 */
import { ok, refuse } from '../../http';
import { type Aula, BAD_BODY, hasOnly } from './aula';
import { PREGUNTAS, TEMAS } from './banco';

/** Cards made from the questions of the bank, reviewed in sessions. */
export function flashcards(aula: Aula) {
  // Entries stay after a session is finished. New ids are derived from the size of this map, so
  // removing one would make the next id repeat an existing one.
  const sesiones = new Map<number, { estudiadas: Set<number>; acertadas: number; inicio: Date }>();
  // Ids of the grading actions already counted, across all sessions.
  const grabadas = new Set<string>();

  aula.content('GET', 'flashcards/:categoria', (alumno, { params, query }) => {
    if (!hasOnly(query, ['token', 'new_limit', 'tema?'])) return refuse(400, 'parametros');
    // A student without access is refused in the same way as one whose access lacks this category:
    // the optional chain gives undefined, which the negation turns into a refusal.
    if (!alumno.acceso?.categorias.includes(Number(params.categoria))) return refuse(404, 'categoria');
    // The first session is 9001 and the next 9002.
    const session_id = 9001 + sesiones.size;
    // Stored before the cards are chosen, so a deal that comes out empty still has a session that
    // can be finished.
    sesiones.set(session_id, { estudiadas: new Set(), acertadas: 0, inicio: aula.context.now() });
    // Both filters run before the cut, so the limit counts cards that can really be shown: with a
    // limit of 10 and 3 unseen cards in the topic, 3 come back. Without a topic the whole bank is
    // used, in its own order.
    const cards = PREGUNTAS.filter(({ id }) => !alumno.repasadas.has(id))
      .filter(({ tema }) => !query.tema || tema === Number(query.tema))
      .slice(0, Number(query.new_limit))
      .map(({ id, tema, enunciado, imagen_url, opciones, explicacion }) => ({
        pregunta_id: id,
        tema_nombre: TEMAS.find((uno) => uno.id === tema)!.nombre,
        enunciado,
        imagen_url,
        respuesta_correcta: opciones.find((opcion) => opcion.es_correcta)!.texto,
        explicacion,
      }));
    return ok({ session_id, cards });
  });

  aula.content('POST', 'flashcards/grade', (alumno, { body }) => {
    const campos = ['pregunta_id', 'categoria_id', 'grade', 'session_id', 'client_action_uuid'];
    if (!hasOnly(body, campos) || ![1, 2, 3, 4].includes(body.grade)) return BAD_BODY;
    // A repeat of an action already counted is answered as a success without adding to the counts
    // or the experience again. It comes before the session lookup, so a known action is recognised
    // whatever session it names.
    if (grabadas.has(body.client_action_uuid)) return ok({ ya_registrado: true });
    const sesion = sesiones.get(body.session_id);
    if (!sesion) return refuse(404, 'sesion');
    // Noted after the session is found: an action refused for an unknown session is not remembered
    // and can be sent again with the same id.
    grabadas.add(body.client_action_uuid);
    // A set, so grading a card twice in one session counts it as one card studied.
    sesion.estudiadas.add(body.pregunta_id);
    // Grade 1 is the miss; 2, 3 and 4 count as known.
    if (body.grade > 1) sesion.acertadas += 1;
    // Happens for every grade, so a card graded 1 is not dealt again either.
    alumno.repasadas.add(body.pregunta_id);
    alumno.juego.xpHoy += 1;
    alumno.juego.xpTotal += 1;
    return ok({ ok: true });
  });

  // Reads the session without closing it, so the summary can be asked for more than once.
  aula.content('POST', 'flashcards/session/finish', (_alumno, { body }) => {
    if (!hasOnly(body, ['session_id', 'tema?'])) return BAD_BODY;
    const sesion = sesiones.get(body.session_id);
    if (!sesion) return refuse(404, 'sesion');
    const cards_studied = sesion.estudiadas.size;
    // With 8 cards studied and 6 known, the accuracy is 75. A session with no cards gives 0
    // instead of dividing by zero. The time is rounded to whole minutes with a floor of one, so 20
    // seconds count as 1 minute.
    return ok({
      summary: {
        cards_studied,
        accuracy_pct: cards_studied ? Math.round((sesion.acertadas / cards_studied) * 100) : 0,
        duration_min: Math.max(
          1,
          Math.round((aula.context.now().getTime() - sesion.inicio.getTime()) / 60_000),
        ),
      },
    });
  });
}
