/*
 * Drives the hook with fake timers through a close and a reopening that fall into one `act`, and
 * checks that the panel ends open and at rest.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';

import { useDeslizar } from './useDeslizar';

const MEDIDA = { nativeEvent: { layout: { height: 500 } } } as LayoutChangeEvent;
const pasar = () => jest.advanceTimersByTime(1000);

test('a sheet that opens again in the moment in which it has slid out comes back in', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useDeslizar, { initialProps: true });
  act(() => result.current.onLayout(MEDIDA));
  act(pasar);
  expect(result.current.moving).toBe(false);

  rerender(false);
  // No second layout event follows, so the height of 500 must survive: at 0 the slide in would not
  // start and `moving` would stay true.
  act(() => {
    pasar();
    rerender(true);
  });
  act(pasar);
  expect([result.current.open, result.current.moving]).toEqual([true, false]);
});
