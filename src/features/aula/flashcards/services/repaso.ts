/*
 * Runs a flashcard review as a small state machine in a zustand store that lives outside React.
 * Each grade is delivered before the next card comes, and the last one leads into closing the
 * session, which passes through 'saving' to 'done'. The idempotency key of the card in view is
 * kept beside the store, since no screen needs it.
 */
import { createStore } from 'zustand';

import {
  cerrarRepaso,
  entregarNota,
  enviarPendientes,
  faltaDeRepaso,
  type ResumenFlashcards,
  type SesionFlashcards,
} from '@/features/aula/base';
import { random } from '@/shared/native-safe/random';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';
import { showToast } from '@/shared/ui/feedback/showToast';

export interface Repaso {
  fase: 'studying' | 'saving' | 'done';
  actual: number;
  revelada: boolean;
  enviando: boolean;
  resumen: ResumenFlashcards['summary'] | null;
  /** Something of the review has not reached the platform yet. */
  incompleto: boolean;
}

/**
 * `categoria` goes with each grade, while `tema` is used only when a session with an id is closed.
 */
interface Sesion extends SesionFlashcards {
  categoria: number;
  tema?: number;
}

/** One review session, from its first card to its summary. */
export function crearRepaso({ cards, session_id, categoria, tema }: Sesion) {
  const store = createStore<Repaso>(() => ({
    fase: 'studying',
    actual: 0,
    revelada: false,
    enviando: false,
    resumen: null,
    incompleto: false,
  }));

  /** Of the card in view: a grade that could not be saved may have reached the platform, and is repeated under it. */
  let clave: string | null = null;

  async function cerrar() {
    store.setState({ fase: 'saving' });
    // Without a session id there is nothing to close by id, so only the pending deliveries are
    // sent.
    const cierre = session_id === null ? await enviarPendientes() : await cerrarRepaso(session_id, tema);
    store.setState({
      fase: 'done',
      resumen: cierre?.type === 'sent' ? cierre.answer?.summary : null,
      incompleto: cierre?.type === 'unsaved' || faltaDeRepaso(session_id),
    });
  }

  return {
    store,
    revelar: () => store.setState({ revelada: true }),
    async calificar(grade: number) {
      const { fase, enviando, actual } = store.getState();
      // A second tap during delivery, or one after the last card, would grade the same card twice.
      if (fase !== 'studying' || enviando) return;
      store.setState({ enviando: true });
      const entrega = await entregarNota({
        pregunta_id: cards[actual]!.pregunta_id,
        categoria_id: categoria,
        grade,
        session_id,
        client_action_uuid: (clave ??= random.uuid()),
      });
      store.setState({ enviando: false });
      // The card and its key stay as they are, so grading again repeats the same
      // `client_action_uuid`.
      if (entrega.type === 'unsaved') return showToast(NO_SE_PUDO_GUARDAR, 'error');
      // Cleared only after a delivery, so that the next card draws its own key.
      clave = null;
      if (actual === cards.length - 1) await cerrar();
      else store.setState({ actual: actual + 1, revelada: false });
    },
    reintentar: cerrar,
  };
}
