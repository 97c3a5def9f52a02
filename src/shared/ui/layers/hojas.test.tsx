/*
 * Renders each sheet under fake timers and counts the touch covers over it, before and after a
 * layout event gives the panel a height.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Hoja } from './Hoja';
import { HojaCompleta } from './HojaCompleta';
import { Cubierta } from './SegundoToque';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

it.each([
  ['Hoja', Hoja],
  ['HojaCompleta', HojaCompleta],
])('%s takes no tap until it is in place, however late it is measured', (_nombre, Sheet) => {
  jest.useFakeTimers();
  const covers = () => screen.UNSAFE_queryAllByType(Cubierta).length;
  const wait = () => act(() => jest.advanceTimersByTime(1000));
  render(
    <Sheet visible title="Agendar clase" onClose={() => {}}>
      {null}
    </Sheet>,
  );
  wait();
  // The 300 ms cover of `SegundoToque` has expired by now; the one left stays because an
  // unmeasured panel never starts its slide in.
  expect(covers()).toBe(1);
  fireEvent(screen.getByText('Agendar clase'), 'layout', { nativeEvent: { layout: { height: 500 } } });
  wait();
  expect(covers()).toBe(0);

  // The next sheet has its turn once this one has gone.
  screen.unmount();
  // Runs the timer that `leave` set: until it fires, the module-wide store would only queue the
  // next case's layer.
  wait();
});
