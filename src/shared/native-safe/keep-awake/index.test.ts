/*
 * Checks the hook against a mock that keeps tags in a set and lights the window only when the
 * first tag comes in.
 */
import { renderHook } from '@testing-library/react-native';

import { useKeepAwake } from '.';

const mockPhone = { window: { awake: false } as { awake: boolean } | null, tags: new Set<string>() };

// As the library's Android half keeps its books.
jest.mock('expo-keep-awake', () => ({
  async activateKeepAwakeAsync(tag: string) {
    if (mockPhone.tags.size === 0) mockPhone.window!.awake = true;
    mockPhone.tags.add(tag);
  },
  async deactivateKeepAwake(tag: string) {
    if (!mockPhone.window) throw new Error('The current activity is no longer available');
    if (mockPhone.tags.delete(tag) && mockPhone.tags.size === 0) mockPhone.window.awake = false;
  },
}));

test('the screen stays on in a new activity too, until the last who needs it has left', () => {
  const former = renderHook(useKeepAwake);
  // With the window gone the release throws before the tag is deleted. The set still holds it, so
  // the next activity's window would stay dark unless the tag were released again first.
  mockPhone.window = null;
  former.unmount();

  mockPhone.window = { awake: false };
  const [first, second] = [renderHook(useKeepAwake), renderHook(useKeepAwake)];
  expect(mockPhone.window.awake).toBe(true);
  second.unmount();
  expect(mockPhone.window.awake).toBe(true);
  first.unmount();
  expect(mockPhone.window.awake).toBe(false);
});
