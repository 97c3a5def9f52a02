import { createStore } from 'zustand';

import {
  type ConToken,
  finishFlashcardSession,
  type GradeFlashcard,
  gradeFlashcard,
  type ResumenFlashcards,
  type SesionFlashcards,
} from '@/features/aula';
import { random } from '@/shared/native-safe/random';
import { mayStillPass } from '@/shared/offline/result';

export interface Repaso {
  fase: 'studying' | 'saving' | 'done';
  actual: number;
  revelada: boolean;
  enviando: boolean;
  resumen: ResumenFlashcards['summary'] | null;
  /** Something of the review has not reached the platform yet. */
  incompleto: boolean;
}

interface Sesion extends SesionFlashcards {
  categoria: number;
  tema?: number;
}

/** One review session, from its first card until the platform holds every grade. */
export function crearRepaso(
  { cards, session_id, categoria, tema }: Sesion,
  conToken: ConToken,
  alTerminar: () => void,
) {
  const store = createStore<Repaso>(() => ({
    fase: 'studying',
    actual: 0,
    revelada: false,
    enviando: false,
    resumen: null,
    incompleto: false,
  }));
  /** Grades that did not get through, as they were first sent: the platform knows them by their key. */
  const pendientes = new Set<GradeFlashcard>();
  let enCurso: Promise<void> = Promise.resolve();

  const guardar = (nota: GradeFlashcard) =>
    conToken((token) => gradeFlashcard(nota, token)).then(
      () => void pendientes.delete(nota),
      (error: unknown) => void (mayStillPass(error) ? pendientes.add(nota) : pendientes.delete(nota)),
    );

  async function guardarPendientes() {
    for (const nota of [...pendientes]) await guardar(nota);
    return pendientes.size === 0;
  }

  async function cerrar() {
    store.setState({ fase: 'saving' });
    const completo = await guardarPendientes();
    if (!completo) return store.setState({ fase: 'done', incompleto: true });
    if (session_id === null) return store.setState({ fase: 'done', incompleto: false });
    try {
      const { summary } = await conToken((token) => finishFlashcardSession(session_id, token, tema));
      if (tema) alTerminar();
      store.setState({ fase: 'done', incompleto: false, resumen: summary ?? null });
    } catch (error) {
      store.setState({ fase: 'done', incompleto: mayStillPass(error) });
    }
  }

  async function calificar(grade: number) {
    const { actual } = store.getState();
    store.setState({ enviando: true });
    await guardar({
      pregunta_id: cards[actual]!.pregunta_id,
      categoria_id: categoria,
      grade,
      session_id,
      client_action_uuid: random.uuid(),
    });
    store.setState({ enviando: false });
    if (actual === cards.length - 1) return cerrar();
    store.setState({ actual: actual + 1, revelada: false });
  }

  return {
    store,
    revelar: () => store.setState({ revelada: true }),
    calificar(grade: number) {
      const { fase, enviando } = store.getState();
      if (fase === 'studying' && !enviando) enCurso = calificar(grade);
    },
    reintentar: () => (enCurso = cerrar()),
    /** The student leaves: what is still unsaved gets one more try, and a review that was over is closed. */
    async salir() {
      await enCurso;
      if (store.getState().incompleto) await cerrar();
      else await guardarPendientes();
    },
  };
}
