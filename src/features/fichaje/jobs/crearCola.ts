import { isApiError } from '@/shared/api/ApiError';
import { TIEMPO_SUBIDA } from '@/shared/api/tiempoDe';
import { createQueue } from '@/shared/offline/createQueue';
import type { Attempt } from '@/shared/offline/queueConfig';
import { type Result, resultOf } from '@/shared/offline/result';

import { mensajeAbandono } from '../rules/textos';
import { desenlaceDe, resultadoEnCola, resultadoEnVivo } from '../rules/veredicto';
import { createFichajeStore, type EventoFichajePendiente } from '../store';
import type { Desenlace, EventoFichaje, ResultadoFichaje } from '../types';

interface Opciones {
  name: string;
  /** `timeout` in ms, in place of the usual one. */
  post(eventos: EventoFichaje[], timeout?: number): Promise<ResultadoFichaje[]>;
  owner: 'identity' | 'nobody';
  /** Failures that are the sender's and say nothing of any event, besides those of every queue. */
  esDelRemitente?(error: unknown): boolean;
}

const es4xx = (error: unknown) =>
  isApiError(error) && !error.sessionFailed && Math.floor((error.status ?? 0) / 100) === 4;

/** The events of one clock. Each is saved, tried at once, and sent later with others when that try says nothing. */
export function crearCola({ name, post, owner, esDelRemitente }: Opciones) {
  const { store, stored } = createFichajeStore(name);
  const oyentes = new Set<() => void>();

  function apuntar(
    { inscripcionId, fecha, tipo, hora, metodo }: EventoFichaje,
    veredicto?: ResultadoFichaje,
  ) {
    const apunte = { inscripcionId, fecha, tipo: veredicto?.tipoEfectivo ?? tipo, hora, metodo };
    store.setState(({ enviados }) => ({
      enviados: [...enviados.filter((uno) => uno.fecha >= fecha), { ...apunte, enviadoEn: Date.now() }],
    }));
  }

  async function sendAll(pendientes: EventoFichajePendiente[], { first }: Attempt) {
    const eventos = pendientes.map(({ evento }) => evento);
    const resultados = new Map<string, Result<ResultadoFichaje>>();
    let veredictos: ResultadoFichaje[];
    try {
      // On a bad line the photo of a single event takes as long as an upload. At the first try somebody stands waiting.
      veredictos = await post(eventos, first ? undefined : TIEMPO_SUBIDA);
    } catch (error) {
      // The engine takes a refused request apart. The event that is refused alone still has its five attempts.
      const esSuyo = eventos.length === 1 && resultOf(error).type === 'refused' && !esDelRemitente?.(error);
      if (first || !esSuyo) throw error;
      return resultados.set(eventos[0]!.clientUuid, { type: 'failed', error });
    }
    for (const evento of eventos) {
      const resultado = first
        ? resultadoEnVivo(veredictos[0])
        : resultadoEnCola(veredictos.find(({ clientUuid }) => clientUuid === evento.clientUuid));
      if (resultado.type === 'sent') apuntar(evento, resultado.answer);
      resultados.set(evento.clientUuid, resultado);
    }
    return resultados;
  }

  const queue = createQueue({
    store,
    stored,
    read: (state) => state.pendingEventos,
    write: (pendingEventos: EventoFichajePendiente[]) => ({ pendingEventos }),
    id: ({ evento }) => evento.clientUuid,
    owner,
    // Only one owner is at work at a time, and the others' entries hold up no lane.
    lane: ({ evento }) => String(evento.inscripcionId),
    firstTry: true,
    delay: 3_000,
    batchSize: 100,
    sendAll,
    judge(error, _pendiente, first) {
      if (first && es4xx(error)) return { type: 'refused', error };
      return esDelRemitente?.(error) ? { type: 'waiting', error } : undefined;
    },
    refusal: ({ evento, nombreAlumno }) => mensajeAbandono(evento, nombreAlumno),
    onSent(sent) {
      if (sent.every(({ awaited }) => awaited)) return;
      store.setState({ lastFlushAt: Date.now() });
      oyentes.forEach((oyente) => oyente());
    },
  });

  async function fichar(evento: EventoFichaje, nombreAlumno: string): Promise<Desenlace> {
    const outcome = await queue.submit({ evento, nombreAlumno, retries: 0, enqueuedAt: Date.now() });
    return desenlaceDe(outcome, evento.tipo);
  }

  /** Calls back after a pass in which the platform took queued events. Gives the way to stop it. */
  function alEnviar(oyente: () => void) {
    oyentes.add(oyente);
    return () => void oyentes.delete(oyente);
  }

  const { flush, useFlusher, useWaiting } = queue;
  return { store, fichar, alEnviar, flush, useFlusher, useWaiting };
}

export type ColaFichajes = ReturnType<typeof crearCola>;
