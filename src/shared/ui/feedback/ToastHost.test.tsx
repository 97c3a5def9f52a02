import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { showToast } from './showToast';
import { ToastHost } from './ToastHost';
import { useToastStore } from './useToastStore';

beforeEach(() => {
  jest.useFakeTimers();
  render(<ToastHost />);
});
afterEach(() => {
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
