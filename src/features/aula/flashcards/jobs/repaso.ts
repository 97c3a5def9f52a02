import { createStore } from 'zustand';

import {
  cerrarRepaso,
  entregarNota,
  enviarPendientes,
  faltaDeRepaso,
  type ResumenFlashcards,
  seguirRepaso,
  type SesionFlashcards,
} from '@/features/aula/base';
import { random } from '@/shared/native-safe/random';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';
import { showToast } from '@/shared/ui/feedback/showToast';

export const REPASO_RECHAZADO = 'No se ha podido guardar todo tu repaso.';

export interface Repaso {
  fase: 'studying' | 'saving' | 'done';
  actual: number;
  revelada: boolean;
  enviando: boolean;
  resumen: ResumenFlashcards['summary'] | null;
  /** Something of the review has not reached the platform yet. */
  incompleto: boolean;
  /** Something of it never will. */
  rechazado: boolean;
}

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
    rechazado: false,
  }));

  /** Of the card in view: a grade that could not be saved may have reached the platform, and is repeated under it. */
  let clave: string | null = null;
  /** The platform has had its say on the finish, or needs none. */
  let cerrado = session_id === null;
  let abandonado = false;

  function alRechazar() {
    if (abandonado) showToast(REPASO_RECHAZADO, 'error');
    else store.setState({ rechazado: true, incompleto: faltaDeRepaso(session_id) });
  }

  function alCerrar(respuesta: ResumenFlashcards | undefined) {
    cerrado = true;
    store.setState({ resumen: respuesta?.summary ?? null });
  }

  async function cerrar() {
    store.setState({ fase: 'saving' });
    const cierre = cerrado ? await enviarPendientes() : await cerrarRepaso(session_id, tema);
    if (cierre?.type === 'refused') {
      cerrado = true;
      alRechazar();
    }
    if (cierre?.type === 'sent') alCerrar(cierre.answer);
    store.setState({ fase: 'done', incompleto: cierre?.type === 'unsaved' || faltaDeRepaso(session_id) });
  }

  return {
    store,
    revelar: () => store.setState({ revelada: true }),
    async calificar(grade: number) {
      const { fase, enviando, actual } = store.getState();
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
      if (entrega.type === 'unsaved') return showToast(NO_SE_PUDO_GUARDAR, 'error');
      if (entrega.type === 'refused') alRechazar();
      clave = null;
      if (actual === cards.length - 1) await cerrar();
      else store.setState({ actual: actual + 1, revelada: false });
    },
    reintentar: cerrar,

    /** Hears what the queue makes of the review, until the returned function says that the student has left. */
    abrir() {
      abandonado = false;
      const dejar = seguirRepaso(session_id, {
        alRechazar,
        alLlegar(tipo, respuesta) {
          if (tipo === 'cierre') alCerrar(respuesta);
          if (cerrado) store.setState({ incompleto: faltaDeRepaso(session_id) });
        },
      });
      return () => {
        dejar();
        abandonado = true;
        const { rechazado, fase } = store.getState();
        // The last view would have said it.
        if (rechazado && fase !== 'done') alRechazar();
      };
    },
  };
}
