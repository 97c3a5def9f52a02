/*
 * Drives the gate hook under fake timers, with checks and downloads that take a chosen time. The
 * start helper mounts the hook, and phases records the phase at mount and after each wait, so an
 * expected list has one entry more than there are waits. The waits are picked to fall on either
 * side of the hook's time limits.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { updates } from '@/shared/native-safe/updates';

import { useOtaGate } from './useOtaGate';

jest.mock('@/shared/native-safe/updates', () => ({
  updates: { enabled: true, check: jest.fn(), download: jest.fn(), reload: jest.fn() },
}));

const after = <T>(ms: number, value: T) => new Promise<T>((resolve) => setTimeout(resolve, ms, value));

/** In steps, since what is drawn anew within one of them waits for its end. */
async function pass(ms: number) {
  // A wait of 400 runs as 250 and then 150.
  for (let left = ms; left > 0; left -= 250)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 250)));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

function start(checkMs: number, available: boolean, downloadMs = 0) {
  jest.mocked(updates.check).mockImplementation(() => after(checkMs, available));
  jest.mocked(updates.download).mockImplementation(() => after(downloadMs, undefined));
  return renderHook(() => useOtaGate()).result;
}

/** The phase after each of the waits. */
async function phases(gate: ReturnType<typeof start>, ...waits: number[]) {
  const seen = [gate.current.fase];
  for (const ms of waits) {
    await pass(ms);
    seen.push(gate.current.fase);
  }
  return seen;
}

it('shows nothing when there is no update', async () => {
  // The check answers at 300 ms, yet the phase is unchanged at 400: the cover stays until 1,200
  // and then fades for 350, which is over by 2,400.
  expect(await phases(start(300, false), 400, 2_000)).toEqual(['comprobando', 'comprobando', 'oculta']);
  expect(updates.download).not.toHaveBeenCalled();
});

it('covers the app while a quick find is downloaded, then offers it', async () => {
  const gate = start(1_000, true, 2_000);
  expect(await phases(gate, 1_500, 2_000)).toEqual(['comprobando', 'descargando', 'lista']);
  await act(async () => gate.current.posponer());
  // The minimum showing time has long passed, so only the 350 ms fade is left to wait for.
  await pass(500);
  expect(gate.current.fase).toBe('oculta');
});

it('lets a slow check go on out of sight, and still downloads', async () => {
  // Read at 2,250, 3,250 and 4,250 ms. The hook stops waiting at 2,500 and has faded by the second
  // reading; the answer at 4,000 still starts the download.
  expect(await phases(start(4_000, true), 2_250, 1_000, 1_000)).toEqual([
    'comprobando',
    'comprobando',
    'oculta',
    'oculta',
  ]);
  expect(updates.download).toHaveBeenCalledTimes(1);
});

it('gives the app back when the download takes longer than 20 seconds, or fails', async () => {
  // The readings at 19,000 and 21,000 ms lie around the 20,000 limit, the second with room for the
  // fade.
  expect(await phases(start(0, true, 30_000), 19_000, 2_000)).toEqual([
    'comprobando',
    'descargando',
    'oculta',
  ]);
  const failing = start(0, true);
  // Replaces the download set up by start in time, since the check's timer has not fired yet.
  jest.mocked(updates.download).mockRejectedValue(new Error('full'));
  expect(await phases(failing, 100, 2_000)).toEqual(['comprobando', 'descargando', 'oculta']);
});

it('looks again in silence when the app returns, at most every 15 minutes', async () => {
  let tell!: (state: AppStateStatus) => void;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    tell = listener;
    return { remove: () => {} } as never;
  });
  start(0, false);
  const checks = [];
  // The app returns at 10, 16 and 17 minutes: too early after the start, late enough, and then
  // only one minute after the second check.
  for (const minutes of [10, 6, 1]) {
    await act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
    tell('active');
    checks.push(jest.mocked(updates.check).mock.calls.length);
  }
  expect(checks).toEqual([1, 2, 2]);
});
