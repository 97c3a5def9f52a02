/*
 * Runs the encrypted text storage through one shared instance. The order of the tests matters: the
 * set opened in the first one is kept at module level and serves the second.
 */
import { legacyStorage } from '@/shared/native-safe/legacy-storage';
import { secureStore } from '@/shared/native-safe/secure-store';

import { createSecureMmkvStateStorage } from './secureMmkv';

const storage = createSecureMmkvStateStorage();

it('makes one key for all, and none while the phone cannot say whether there is one', async () => {
  const write = jest.spyOn(secureStore, 'write');
  jest.spyOn(secureStore, 'read').mockRejectedValueOnce(new Error('locked'));
  await expect(storage.getItem('a')).rejects.toThrow('locked');
  expect(write).not.toHaveBeenCalled();

  // The three calls wait for one shared opening, so the key is written once; its 16 random bytes
  // give 32 hex digits.
  await Promise.all(['a', 'b', 'c'].map((name) => storage.setItem(name, name)));
  expect(await storage.getItem('b')).toBe('b');
  expect(write.mock.calls).toEqual([['mmkv-queue-encryption-key', expect.stringMatching(/^[0-9a-f]{32}$/)]]);
});

it('moves what an earlier version left when it is first read', async () => {
  const old = new Map([['queue', 'old text']]);
  jest.spyOn(legacyStorage, 'read').mockImplementation(async (key) => old.get(key) ?? null);
  jest.spyOn(legacyStorage, 'remove').mockImplementation(async (key) => void old.delete(key));
  expect(await storage.getItem('queue')).toBe('old text');
  // The old copy is gone by now, so the second read is answered by the encrypted set.
  expect([old.size, await storage.getItem('queue')]).toEqual([0, 'old text']);
});
