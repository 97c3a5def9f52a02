import { onlineManager } from '@tanstack/react-query';
import * as v from 'valibot';
import { create } from 'zustand';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';
import { tiempoDe } from '@/shared/api/tiempoDe';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { createQueue } from './createQueue';
import type { Queued } from './queueConfig';

export interface PendingAction extends Queued {
  id: string | number;
  type: string;
  /** Failed syncs since it was added; it counts to 3, and the action stays. */
  retries: number;
  [field: string]: unknown;
}

/** Whatever else is new on the platform comes along unread. */
const Answer = v.looseObject({
  processedActions: v.nonNullish(read.rows(v.looseObject({ localId: v.union([v.string(), v.number()]) }))),
  serverTimestamp: v.optional(v.unknown()),
});

type SyncAnswer = v.InferOutput<typeof Answer>;

interface SyncState {
  /** Until the phone has said otherwise, the app counts as online. */
  isOnline: boolean;
  /** As the platform sent it. */
  lastSyncTimestamp: unknown;
  pendingActions: PendingAction[];
  isSyncing: boolean;
  syncError: string | null;

  setOnline(isOnline: boolean): void;
  addPendingAction(action: Omit<PendingAction, 'retries'> & { id: string | number; type: string }): void;
  removePendingAction(id: string | number): void;
  clearPendingActions(): void;
  /** Gives the platform's answer, or null when nothing was sent or the request failed. */
  syncWithServer(): Promise<SyncAnswer | null>;
  retryFailedActions(): void;
}

const MAX_RETRIES = 3;

const storedAction = v.looseObject({
  id: v.union([v.string(), v.number()]),
  type: v.string(),
  retries: v.fallback(v.number(), 0),
});

/** The app's online flag, and the actions that wait for the network without a queue of their own. */
export const useSyncStore = create<SyncState>()((set, get) => ({
  isOnline: true,
  lastSyncTimestamp: null,
  pendingActions: [],
  isSyncing: false,
  syncError: null,

  setOnline(isOnline) {
    set({ isOnline });
    // Queries and queues wake up by it.
    onlineManager.setOnline(isOnline);
  },
  addPendingAction: (action) =>
    set({ pendingActions: [...get().pendingActions, { ...action, retries: 0 } as PendingAction] }),
  removePendingAction: (id) =>
    set({ pendingActions: get().pendingActions.filter((action) => action.id !== id) }),
  clearPendingActions: () => set({ pendingActions: [] }),
  async syncWithServer() {
    if (!get().isOnline || get().isSyncing) return null;
    answer = null;
    // With nothing to send it still asks for what is new.
    await (hasPendingActions() ? queue.flush() : sync([]).catch(() => {}));
    return answer;
  },
  retryFailedActions: () =>
    set({
      pendingActions: get().pendingActions.map((action) =>
        action.retries >= MAX_RETRIES ? { ...action, retries: 0 } : action,
      ),
    }),
}));

export const getPendingActionsByType = (type: string) =>
  useSyncStore.getState().pendingActions.filter((action) => action.type === type);

export const hasPendingActions = () => useSyncStore.getState().pendingActions.length > 0;

let answer: SyncAnswer | null = null;

async function sync(actions: PendingAction[]) {
  const pendingActions = actions.map(({ ownerEmail: _account, identidadId: _identity, ...action }) => action);
  const { lastSyncTimestamp } = useSyncStore.getState();
  useSyncStore.setState({ syncError: null });
  try {
    const body = { lastSyncTimestamp, pendingActions };
    const data = await api.post(Answer, '/mobile/sync', body, { timeout: tiempoDe(pendingActions) });
    answer = data;
    useSyncStore.setState({ lastSyncTimestamp: data.serverTimestamp });
    return new Map(data.processedActions.map(({ localId }) => [String(localId), { type: 'sent' } as const]));
  } catch (error) {
    const syncError = error instanceof Error ? error.message : 'Error de sincronizacion';
    useSyncStore.setState({ syncError });
    throw error;
  }
}

const queue = createQueue({
  store: useSyncStore,
  stored: persisted(useSyncStore, {
    name: 'sync-storage',
    storage: secureQueue,
    fields: { lastSyncTimestamp: v.unknown(), pendingActions: v.array(storedAction) },
  }),
  read: (state) => state.pendingActions,
  write: (pendingActions) => ({ pendingActions }),
  id: (action) => String(action.id),
  sendAll: sync,
  needs: 'internet',
  // Nothing here is ever dropped for failing: a refusal says no more than a lack of coverage.
  judge: (error) => ({ type: 'waiting', error }),
  settle(action, result) {
    if (result.type === 'sent') return null;
    const failed = result.type === 'waiting' && result.error !== undefined;
    return failed ? { ...action, retries: Math.min(action.retries + 1, MAX_RETRIES) } : action;
  },
});
