import type { StoreApi } from 'zustand';

import { ApiError, isApiError, isRefusal } from '@/shared/api/ApiError';
import { queryClient } from '@/shared/query/queryClient';

import type { IdentidadActiva } from './records';

interface State {
  identidadActiva: IdentidadActiva | null;
  identidadAceptada: IdentidadActiva | null;
  seleccionDebida: boolean;
  seleccionRechazada: boolean;
  selectIdentidad(identidadId: number): Promise<void>;
}

type Listener = () => void;

/** A 401, and a failed refresh, speak of the session and not of the identity. */
const isRefused = (error: unknown) =>
  isRefusal(error) && isApiError(error) && !error.sessionFailed && error.status !== 401;

/**
 * Nothing loaded as one identity is seen as another. What belongs to the person (`meta: { dePersona: true }`) or to
 * nobody (`deNadie`) stays.
 */
function forgetLoaded() {
  for (const query of queryClient.getQueryCache().getAll()) {
    if (query.meta?.dePersona || query.meta?.deNadie) continue;
    query.reset();
    if (query.state.data === undefined) continue;
    // `reset` has brought back the former identity's `initialData`. `setOptions` asks an empty query for it anew.
    query.setState({ data: undefined, dataUpdatedAt: 0, status: 'pending' });
    query.setOptions(query.options);
  }
}

/** For screens that stay open over a change of identity; new ones ask by themselves, and failed ones have asked. */
const loadAgain = () =>
  queryClient.refetchQueries({
    type: 'active',
    fetchStatus: 'idle',
    predicate: ({ state }) => state.status === 'pending',
  });

/**
 * Changes the identity that a person works as. It holds on the phone at once, with coverage or without. The tokens
 * still are the former identity's then, so the platform is told before any other request is sent.
 */
export function seleccionDe(store: Pick<StoreApi<State>, 'getState' | 'setState'>) {
  const listeners = new Set<Listener>();
  let telling: Promise<void> | null = null;

  const isActive = (identidad: IdentidadActiva) => store.getState().identidadActiva?.id === identidad.id;

  /** One selection after another, until the platform knows the last one chosen. */
  async function tell() {
    for (;;) {
      const { identidadActiva: chosen, seleccionDebida, selectIdentidad } = store.getState();
      if (!chosen || !seleccionDebida) return;
      try {
        await selectIdentidad(chosen.id);
        store.setState({
          identidadAceptada: chosen,
          seleccionDebida: !isActive(chosen),
          seleccionRechazada: false,
        });
      } catch (error) {
        if (!isActive(chosen)) continue;
        if (!isRefused(error)) throw error;
        store.setState({
          identidadActiva: store.getState().identidadAceptada,
          seleccionDebida: false,
          seleccionRechazada: true,
        });
        forgetLoaded();
        listeners.forEach((listener) => listener());
      }
    }
  }

  return {
    elegirIdentidad(identidad: IdentidadActiva) {
      store.setState({ identidadActiva: identidad, seleccionDebida: true });
      forgetLoaded();
    },

    /** Settles once the platform agrees to the active identity. Fails like a lack of coverage when it does not answer. */
    async identidadAcordada() {
      const { identidadActiva: asked, seleccionDebida } = store.getState();
      if (!seleccionDebida) return;
      telling ??= tell().finally(() => {
        telling = null;
        void loadAgain();
      });
      const failed = (message: string) => new ApiError(message, null, { sessionFailed: true });
      await telling.catch(() => {
        throw failed('No hay conexión con la plataforma');
      });
      if (asked && !isActive(asked)) throw failed('El perfil ha cambiado');
    },

    /** The platform refused the chosen identity, and the former one is active again. */
    onIdentidadRechazada(listener: Listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
