/*
 * Draws a clock on a real stack of screens and follows the times it was drawn with.
 */
import { router, Stack } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { useAhora } from './useAhora';

test('the time is new after its interval and on coming back, and stands while the screen is covered', () => {
  const drawn = jest.fn<void, [number]>();
  function Reloj() {
    drawn(useAhora());
    return null;
  }
  renderRouter({ _layout: () => <Stack />, index: Reloj, otra: () => null });
  const start = drawn.mock.lastCall![0];
  const passed = () => drawn.mock.lastCall![0] - start;

  act(() => jest.advanceTimersByTime(61_000));
  // The last tick came at 60 seconds; the odd second isn't seen.
  expect(passed()).toBe(60_000);
  act(() => router.push('/otra' as never));
  act(() => jest.advanceTimersByTime(90_000));
  expect(passed()).toBe(60_000);
  act(() => router.back());
  // 61 and 90 seconds: the time is taken on return, without waiting for a tick.
  expect(passed()).toBe(151_000);
});
