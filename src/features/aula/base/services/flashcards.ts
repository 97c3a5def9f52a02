/*
 * Opens a flashcard session, sends the grade of a card and closes the session for a summary. The
 * session id from the first call is handed back in the other two, so opening comes first.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/** Goes back to the platform just as it came. */
const Id = read.orNull(v.union([v.number(), v.string()]));

const Sesion = v.object({
  session_id: Id,
  cards: read.rows(
    v.object({
      pregunta_id: read.id,
      tema_nombre: read.textOrNull,
      enunciado: read.text,
      imagen_url: read.textOrNull,
      respuesta_correcta: read.textOrNull,
      explicacion: read.textOrNull,
    }),
  ),
});

/**
 * The summary may be null even when the session was closed, so the caller has to allow for that.
 */
const Resumen = read.objectOrEmpty({
  summary: read.orNull(
    v.object({ cards_studied: read.number, accuracy_pct: read.numberOr(0), duration_min: read.numberOr(0) }),
  ),
});

export type SesionFlashcards = v.InferOutput<typeof Sesion>;
export type ResumenFlashcards = v.InferOutput<typeof Resumen>;
export type SessionId = v.InferOutput<typeof Id>;

export interface GradeFlashcard {
  pregunta_id: number;
  categoria_id: number;
  grade: number;
  session_id: SessionId;
  /**
   * Made by the caller; this service sends it unchanged.
   */
  client_action_uuid: string;
}

/**
 * A `tema` of 0 or undefined is left out, so the request then names the category alone.
 */
export const getFlashcardSession = (categoriaId: number, token: string, new_limit = 20, tema?: number) =>
  api.get(Sesion, path`/aula/flashcards/${categoriaId}`, {
    params: { token, new_limit, ...(tema ? { tema } : {}) },
  });

export async function gradeFlashcard(grade: GradeFlashcard, token: string) {
  await api.post('/aula/flashcards/grade', grade, { params: { token } });
}

/**
 * Here `tema` goes in the body, not in the query as on opening.
 */
export const finishFlashcardSession = (session_id: SessionId, token: string, tema?: number) =>
  api.post(
    Resumen,
    '/aula/flashcards/session/finish',
    { session_id, ...(tema ? { tema } : {}) },
    { params: { token } },
  );
