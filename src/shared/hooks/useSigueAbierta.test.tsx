/*
 * Renders the hook, keeps the function from the first render, goes through the later values and
 * then asks that old function. With 7, null, 7 the id matches again, but the sheet counts as a new
 * opening, so the answer is false.
 */
import { renderHook } from '@testing-library/react-native';

import { useSigueAbierta } from './useSigueAbierta';

test.each<[string, (boolean | number | null)[], boolean]>([
  ['is still open', [true, true], true],
  ['was closed', [true, false], false],
  // What is being typed in it now was not sent.
  ['was closed and opened again', [true, false, true], false],
  ['shows something else', [7, 8], false],
  ['shows the same thing again', [7, null, 7], false],
])('the answer to what was sent from a sheet that %s', (_caso, [alEnviar, ...despues], sigue) => {
  const { result, rerender } = renderHook(useSigueAbierta, { initialProps: alEnviar! });
  const sigueAbierta = result.current;
  despues.forEach(rerender);
  expect(sigueAbierta()).toBe(sigue);
});
