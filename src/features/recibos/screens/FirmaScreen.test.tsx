/*
 * Renders the real signing screen over mocked services and swaps its token, to prove that the
 * state of a finished signature does not carry over to the next link.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { configure, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { fetchReciboPublico } from '../services/firma';
import { FirmaScreen } from './FirmaScreen';

// Only what never comes runs out of time, however busy the machine.
configure({ asyncUtilTimeout: 20_000 });

jest.mock('../services/firma');
jest.mock('@/shared/ui/feedback/dialogos');
// Never in front, so the thanks after signing return at once, with no dialog and no closing.
jest.mock('@/shared/hooks/useEstaDelante', () => ({ useEstaDelante: () => () => false }));
jest.mock('expo-router', () => ({
  Stack: { Screen: () => null },
  useRouter: () => ({}),
  useNavigation: () => ({}),
}));
// A plain element name in place of the drawing pad; the test fires its signature event by hand.
jest.mock('@/shared/ui/signature/SignaturePad', () => ({ SignaturePad: 'SignaturePad' }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * With an infinite gcTime no clean-up timer is set for the mutation, which could otherwise keep
 * the test run waiting.
 */
const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Infinity } } });
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

// A browser makes a new screen for each address, so no journey sees this.
it('a link that reaches the open screen is not signed because the one before was', async () => {
  // The number is the first three letters of the token, so the text on screen tells which link is
  // shown.
  jest.mocked(fetchReciboPublico).mockImplementation(async (token) => ({
    numero_recibo: token.slice(0, 3),
    fecha: null,
    nombre_receptor: '',
    dni_receptor: null,
    concepto: '',
    importe: 1,
    firmado: false,
  }));
  // Sixteen characters is the shortest token tokenUsable accepts; with a shorter one the query
  // would not run.
  const { rerender } = render(<FirmaScreen token="aaaaaaaaaaaaaaaa" />, { wrapper });
  await screen.findByText('aaa');
  fireEvent(screen.UNSAFE_getByProps({ disabled: false }), 'signature', 'firma');
  await screen.findByText('Recibo Firmado');

  rerender(<FirmaScreen token="bbbbbbbbbbbbbbbb" />);
  expect(await screen.findByText('bbb')).toBeTruthy();
});
