/*
 * Checks how long toasts stay and what ends them early, on fake timers and the shared store. The
 * `visible` flag and the text on screen are looked at apart, because the text may outlast the
 * flag.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { answerFormerPerson } from '@/shared/api/formerPerson';
import { startCleanups } from '@/shared/session/logoutCleanups';

import { showToast } from './showToast';
import { ToastHost } from './ToastHost';
import { useToastStore } from './useToastStore';

beforeEach(() => {
  // Comes before the render, so that timers started by the host are fake as well.
  jest.useFakeTimers();
  render(<ToastHost />);
});
afterEach(() => {
  // The store outlives a test, so a toast left in it would still be there in the next one.
  act(() => useToastStore.getState().hide());
  jest.useRealTimers();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isVisible = () => useToastStore.getState().visible;

test('a newer message takes the place of the old one and not its time', () => {
  act(() => showToast('Guardando', 'info', 'Clase'));
  pass(1000);
  act(() => showToast('Guardada', 'success'));
  expect(screen.queryByText('Guardando')).toBeNull();
  expect(screen.queryByText('Clase')).toBeNull();
  screen.getByText('Guardada');
  pass(1499);
  expect(isVisible()).toBe(true);
  pass(1);
  expect(isVisible()).toBe(false);
  // The flag falls first; the text has up to 300 ms more to go.
  pass(300);
  expect(screen.queryByText('Guardada')).toBeNull();
});

test('a toast after one that was tapped away gets its full time, even at once', () => {
  act(() => showToast('Primero'));
  pass(2000);
  fireEvent.press(screen.getByText('Primero'));
  expect(isVisible()).toBe(false);
  act(() => showToast('Segundo'));
  pass(1000);
  // Both calls share one `act`, so the host does not draw the hidden state between them. The timer
  // of 'Segundo' had 1500 ms left and would end 'Tercero' early if it survived.
  act(() => {
    useToastStore.getState().hide();
    showToast('Tercero');
  });
  pass(2499);
  screen.getByText('Tercero');
  expect(isVisible()).toBe(true);
  pass(1);
  expect(isVisible()).toBe(false);
});

test('a message that needs more than two lines is read to its end, and in its time', () => {
  const larga =
    'Clase cancelada, pero el aviso WhatsApp falló: sin teléfono. No se ha podido avisar al alumno, llámale tú.';
  act(() => showToast('Cancelando'));
  pass(2000);
  act(() => showToast(larga));
  expect(screen.getByText(larga).props.numberOfLines).toBeUndefined();
  pass(5000);
  expect(isVisible()).toBe(true);
  pass(1000);
  expect(isVisible()).toBe(false);
});

test('a toast is gone in its time where nothing draws it, and with whoever it was meant for', async () => {
  // With no host mounted, the time has to be kept outside the component.
  screen.unmount();
  showToast('Guardada');
  pass(2500);
  expect(isVisible()).toBe(false);

  showToast('Guardada');
  await act(async () => startCleanups(null));
  expect(isVisible()).toBe(false);

  answerFormerPerson();
  showToast('No se pudieron subir las fotos del DNI de Marta Gil.', 'error');
  expect(isVisible()).toBe(false);
  // A toast is dropped until the timers due at 0 ms have run; after that the next one shows.
  pass(0);
  showToast('Bienvenida');
  expect(isVisible()).toBe(true);
});
