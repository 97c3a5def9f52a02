/*
 * Checks the queue behind the dialogs with `Alert.alert` replaced by a mock that shows nothing and
 * answers nothing. Each test plays the user by calling the `onPress` handed to the latest alert,
 * and lets pending promises run between steps.
 */
import { Alert, AppState } from 'react-native';

import { avisarDialogo, confirmar } from './dialogos';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const shown = () => alert.mock.calls.map(([title]) => title);
const press = (text: string) => alert.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.();
/**
 * Advancing by 0 ms runs the waiting promise callbacks and leaves the faked clock where it is.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  alert.mockClear();
  AppState.currentState = 'active';
});

it('shows one dialog after another, and that of a double tap once', async () => {
  const first = confirmar({ title: 'first', yes: 'Sí' });
  // Same words, 0 ms later, under the 500 ms limit: it resolves to null at once, which `confirmar`
  // returns as false.
  const again = confirmar({ title: 'first', yes: 'Sí' });
  const second = avisarDialogo('second', undefined, 'Vale');
  await settled();
  expect(shown()).toEqual(['first']);
  press('Sí');
  await settled();
  expect(alert.mock.lastCall?.[3]).toMatchObject({ cancelable: false });
  press('Vale');
  expect([await first, await again, await second]).toEqual([true, false, undefined]);
});

it('waits until the app is in front', async () => {
  AppState.currentState = 'background';
  const answer = confirmar({ title: 'later', yes: 'Sí' });
  await settled();
  expect(shown()).toEqual([]);
  // Calls the listener `preguntar` registered last, as if the app had come to the front.
  jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active');
  await settled();
  press('Sí');
  expect(await answer).toBe(true);
});
