/*
 * Plays several starts of the app on one phone and checks when the session's entries are removed
 * from the secure store. A plain object holds what the installation has stored, so it carries over
 * from one start to the next. The secure store is a mock that only records the removals or fails
 * them.
 */
import { Platform } from 'react-native';

import { openKeyValue } from '@/shared/native-safe/key-value';
import { secureStore } from '@/shared/native-safe/secure-store';

import { forgetFormerInstallation } from './formerInstallation';

jest.mock('@/shared/native-safe/key-value');
jest.mock('@/shared/native-safe/random', () => ({ random: { uuid: () => 'b' } }));
jest.mock('@/shared/native-safe/secure-store', () => ({ secureStore: { remove: jest.fn() } }));

const remove = jest.mocked(secureStore.remove);
const forget = () => forgetFormerInstallation('session', 'fingerprint');

/** A start of the app on a phone that holds this much of the installation. */
function start(stored: Record<string, string>) {
  jest.mocked(openKeyValue).mockReturnValue({
    read: (key) => stored[key] ?? null,
    write: (key, text) => void (stored[key] = text),
    remove: (key) => void delete stored[key],
  });
}

beforeEach(() => {
  remove.mockReset().mockResolvedValue();
  Platform.OS = 'ios';
});

it('ends the session that an iPhone has kept from a former installation, and no later one', async () => {
  const phone = {};
  start(phone);
  // Both removals are started, but one failure is enough to leave the mark of a former session in
  // place. The next start therefore removes both entries again, which is why only the last two
  // calls are compared below.
  remove.mockRejectedValueOnce(new Error('locked'));
  await expect(forget()).rejects.toThrow('locked');
  start(phone);
  await forget();
  expect(remove.mock.calls.slice(-2).flat()).toEqual(['session', 'fingerprint']);
  remove.mockClear();
  await forget();
  expect(remove).not.toHaveBeenCalled();
});

it.each([
  ['an installation that has been started before', 'ios', { device_id: 'a' }],
  ['Android, whose key store goes with the app', 'android', {}],
] as const)('keeps the session on %s', async (_case, system, phone) => {
  Platform.OS = system;
  // A copy, because a start may write to the object that it is given.
  start({ ...phone });
  await forget();
  expect(remove).not.toHaveBeenCalled();
});
