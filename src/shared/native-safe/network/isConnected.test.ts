/*
 * Checks that being unreachable, undecided or unread still counts as connected, and that a plain
 * "none" does not.
 */
import { isConnected } from './isConnected';

test.each([
  [{ connected: true, reachable: false, type: 'cellular' }, true],
  [{ connected: false, reachable: false, type: 'none' }, false],
  [{ connected: false, reachable: false, type: 'unknown' }, true],
  [null, true],
])('a phone that says %j counts as connected: %s', (state, connected) => {
  expect(isConnected(state)).toBe(connected);
});
