/*
 * Checks which taps reach a new listener, with the library's last response replaced by a variable
 * that each start sets.
 */
import { pushMessages } from '.';

const mockPhone = { last: null as unknown };

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
  getLastNotificationResponse: () => mockPhone.last,
  clearLastNotificationResponse: () => (mockPhone.last = null),
}));

/** Whether a start with this tap tells of it. */
function isTold(identifier: string, date: number) {
  mockPhone.last = { notification: { date, request: { identifier, content: { data: {} }, trigger: null } } };
  const listener = jest.fn();
  pushMessages.onTap(listener)();
  return listener.mock.calls.length === 1;
}

test('a tap that was attended to is not told again when Android hands it over anew', () => {
  expect(isTold('a', 1)).toBe(true);
  expect(isTold('a', 1)).toBe(true);
  pushMessages.clearTap();
  expect(isTold('b', 2)).toBe(true);
  pushMessages.clearTap();

  // Clearing "b 2" came after "a 1", so remembering only the latest cleared tap would fail here.
  // "a 3" has the same identifier but another date, hence another key, and is told.
  expect(isTold('a', 1)).toBe(false);
  expect(isTold('a', 3)).toBe(true);
});
