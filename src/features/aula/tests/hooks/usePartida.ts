/*
 * Ties a game held in a store to the life of the component, re-rendering it on each change and
 * driving its clock.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { conToken } from '@/features/aula/base';

import type { Test } from '../rules/intento';
import type { TestPedido } from '../rules/parametros';
import { crearEnvio } from '../jobs/abrirTest';
import type { Apertura } from '../jobs/envio';
import { crearPartida } from '../jobs/partida';

const SEGUNDO = 1000;

/** Plays a loaded test. The countdown counts ticks, so it stands still while the app is in the background. */
export function usePartida(test: Test, pedido: TestPedido, apertura: Apertura) {
  const client = useQueryClient();
  // Built in the state initialiser, so it happens once per mount: a later render with another test
  // or pedido keeps the running game.
  const [partida] = useState(() => crearPartida(test, crearEnvio(pedido, apertura, conToken(client))));
  const intento = useStore(partida.store);
  const { fase, segundos } = intento;

  // Each timeout gives one tick; the change in segundos then sets the next. Leaving 'playing'
  // clears the one that is waiting.
  useEffect(() => {
    if (fase !== 'playing') return;
    const reloj = setTimeout(partida.segundo, SEGUNDO);
    return () => clearTimeout(reloj);
  }, [partida, fase, segundos]);

  // What abrir returns serves as the effect's cleanup.
  useEffect(() => partida.abrir(), [partida]);

  return { partida, intento };
}
