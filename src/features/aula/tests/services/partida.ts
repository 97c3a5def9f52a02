import { createStore } from 'zustand';

import { avanzar, empezar, type Intento, type Paso, type Test } from '../rules/intento';
import type { Envio } from './envio';

/** One attempt being played. It counts the seconds it is told of, and hands itself in when they are over. */
export function crearPartida(test: Test, envio: Envio) {
  const store = createStore<Intento>(() => empezar(test));
  const dar = (paso: Paso) => store.setState((intento) => avanzar(intento, paso), true);

  function finalizar() {
    const antes = store.getState();
    dar({ tipo: 'finalizar' });
    // Nothing changes when it is on its way already, or over.
    if (store.getState() !== antes) void envio.finalizar(store.getState()).then(dar);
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
    salir() {
      if (['playing', 'error'].includes(store.getState().fase)) envio.abandonar?.();
    },
  };
}

export type Partida = ReturnType<typeof crearPartida>;
