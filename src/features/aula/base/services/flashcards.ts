import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import { readAnswer } from '@/shared/api/readAnswer';

const Id = v.nullish(v.union([v.number(), v.string()]), null);

const Sesion = v.object({
  session_id: Id,
  cards: v.nullish(
    v.array(
      v.object({
        pregunta_id: v.number(),
        tema_nombre: v.nullish(v.string()),
        enunciado: v.string(),
        imagen_url: v.nullish(v.string()),
        respuesta_correcta: v.nullish(v.string()),
        explicacion: v.nullish(v.string()),
      }),
    ),
    [],
  ),
});

const Resumen = v.object({
  summary: v.nullish(
    v.object({ cards_studied: v.number(), accuracy_pct: v.number(), duration_min: v.number() }),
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
  client_action_uuid: string;
}

export const getFlashcardSession = async (
  categoriaId: number,
  token: string,
  new_limit = 20,
  tema?: number,
) =>
  readAnswer(
    Sesion,
    await api.get(path`/aula/flashcards/${categoriaId}`, {
      params: { token, new_limit, ...(tema ? { tema } : {}) },
    }),
  );

export async function gradeFlashcard(grade: GradeFlashcard, token: string) {
  await api.post('/aula/flashcards/grade', grade, { params: { token } });
}

export const finishFlashcardSession = async (session_id: SessionId, token: string, tema?: number) =>
  readAnswer(
    Resumen,
    await api.post(
      '/aula/flashcards/session/finish',
      { session_id, ...(tema ? { tema } : {}) },
      { params: { token } },
    ),
  );
