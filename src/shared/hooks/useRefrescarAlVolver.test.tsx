/*
 * Opens a screen under a stack, covers it with another and goes back, to show that the hook stays
 * quiet on the first focus and while covered, and fetches once on return.
 */
import { router, Stack } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { useRefrescarAlVolver } from './useRefrescarAlVolver';

it('fetches again on coming back, and not on the first visit', () => {
  const refetch = jest.fn();
  function Lista() {
    useRefrescarAlVolver(refetch);
    return null;
  }
  renderRouter({ _layout: () => <Stack />, index: Lista, otra: () => null });
  act(() => router.push('/otra' as never));
  expect(refetch).not.toHaveBeenCalled();
  act(() => router.back());
  expect(refetch).toHaveBeenCalledTimes(1);
});
