import { createStore } from 'zustand';

import { showToast } from '@/shared/ui/feedback/showToast';

import { avanzar, empezar, type Intento, type Paso, type Test } from '../rules/intento';
import type { Envio } from './envio';

/** One attempt being played. It counts the seconds it is told of, and hands itself in when they are over. */
export function crearPartida(test: Test, envio: Envio) {
  const store = createStore<Intento>(() => empezar(test));
  const dar = (paso: Paso) => store.setState((intento) => avanzar(intento, paso), true);

  let abandonada = false;

  function alFinalizar(paso: Paso) {
    dar(paso);
    // Whoever has left would take the test for handed in.
    const { aviso, error, enEspera, definitivo } = store.getState();
    const perdida = aviso ?? (enEspera || definitivo ? null : error);
    if (abandonada && perdida) showToast(perdida, 'error');
  }

  function finalizar() {
    const antes = store.getState();
    dar({ tipo: 'finalizar' });
    // Nothing changes when it is on its way already, or over.
    if (store.getState() !== antes) void envio.finalizar(store.getState()).then(alFinalizar);
  }

  return {
    store,
    finalizar,
    responder(opcion: number) {
      const antes = store.getState();
      dar({ tipo: 'responder', opcion });
      if (store.getState() !== antes) envio.responder?.(antes.preguntas[antes.actual]!.orden, opcion);
    },
    ir: (a: number) => dar({ tipo: 'ir', a }),
    corregir: () => dar({ tipo: 'corregir' }),
    segundo() {
      dar({ tipo: 'segundo' });
      const { fase, segundos } = store.getState();
      if (fase === 'playing' && segundos === 0) finalizar();
    },
    /** The returned function says that the student has left. */
    abrir() {
      abandonada = false;
      const dejar = envio.seguir?.(dar);
      return () => {
        abandonada = true;
        dejar?.();
        const { fase, definitivo } = store.getState();
        if (['playing', 'error'].includes(fase) && !definitivo) envio.abandonar?.();
      };
    },
  };
}

export type Partida = ReturnType<typeof crearPartida>;
