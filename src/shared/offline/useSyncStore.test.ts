/*
 * Takes the sync store through one long scenario over a mocked transport, where each step starts
 * from the state that the step before has left. Refused rounds come first, then a partial success,
 * an empty sync and an attempt while offline.
 */
import { ApiError } from '@/shared/api/ApiError';
import { send } from '@/shared/api/transport';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { useSyncStore } from './useSyncStore';

jest.mock('@/shared/api/transport');
// The queue plans its next pass.
jest.useFakeTimers();

const lastBody = () => JSON.parse(jest.mocked(send).mock.lastCall![0].body as string);
const sync = () => useSyncStore.getState();

it('counts failed syncs up to three, drops nothing, and removes what the platform has handled', async () => {
  useAuthStore.setState({ user: { id: 1, email: 'yo@kovri.test' } });
  const post = jest
    .mocked(send)
    .mockRejectedValue(new ApiError('refused', { status: 400, headers: {}, body: null }));
  sync().addPendingAction({ id: 7, type: 'nota' });
  sync().addPendingAction({ id: 8, type: 'nota' });
  // Four rounds against a cap of three: the count goes 1, 2, 3 and stays at 3, with both actions
  // still queued.
  for (let i = 0; i < 4; i += 1) expect(await sync().syncWithServer()).toBeNull();
  expect([sync().pendingActions.map(({ retries }) => retries), sync().syncError]).toEqual([
    [3, 3],
    'refused',
  ]);
  sync().retryFailedActions();

  const data = { processedActions: [{ localId: 7 }], serverTimestamp: 'now' };
  post.mockResolvedValue({ status: 200, headers: {}, data });
  expect(await sync().syncWithServer()).toEqual(data);
  expect(sync()).toMatchObject({
    pendingActions: [{ id: 8, retries: 0 }],
    lastSyncTimestamp: 'now',
    syncError: null,
    isSyncing: false,
  });
  // The timestamp is still null here because the body is built before the answer's 'now' is
  // stored.
  expect(lastBody()).toEqual({
    lastSyncTimestamp: null,
    pendingActions: [7, 8].map((id) => ({ id, type: 'nota', retries: 0 })),
  });

  sync().clearPendingActions();
  expect(await sync().syncWithServer()).toEqual(data);
  expect(lastBody()).toEqual({ lastSyncTimestamp: 'now', pendingActions: [] });

  sync().setOnline(false);
  expect(await sync().syncWithServer()).toBeNull();
  // Four refused rounds, one partial success and one empty sync make six; the offline attempt
  // returns before it sends.
  expect(post).toHaveBeenCalledTimes(6);
});
