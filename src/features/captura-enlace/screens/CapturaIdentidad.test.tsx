/*
 * Checks that a capture whose token changes ignores an answer still pending for the old token. The
 * service module is mocked, so each request stays open until the test resolves it, and the first
 * link's answer can be made to arrive after the second link has taken its place.
 */
import { act, render, screen } from '@testing-library/react-native';

import { fetchContexto } from '../services/capturaService';
import { CapturaIdentidad } from './CapturaIdentidad';

jest.mock('../services/capturaService');
jest.mock('@/shared/navigation/useAvisoAlSalir', () => ({ useAvisoAlSalir: () => {} }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const contexto = (nombre_pila: string) => ({
  nombre_pila,
  oficina: 'Faro',
  finalidad: 'x',
  tipo_persona: 'fisica' as const,
  fotos: { anverso: false, reverso: false },
  paso: '',
  consentimiento: { aceptado: false, version: '1', corto: '', completo: '', aceptacion: '' },
});

it('another link takes nothing over from the one before, not even its late answer', async () => {
  // Resolvers in the order of the requests: index 0 answers the first token and index 1 the
  // second.
  const answers: ((value: ReturnType<typeof contexto>) => void)[] = [];
  jest.mocked(fetchContexto).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { rerender } = render(<CapturaIdentidad token="aaaaaaaaaaaaaaaa" />);
  rerender(<CapturaIdentidad token="bbbbbbbbbbbbbbbb" />);
  await act(async () => answers[0]!(contexto('Ana')));
  // Ana's answer has arrived, yet the screen must still be loading, because the second request is
  // open.
  expect(screen.getByText('Abriendo…')).toBeTruthy();
  await act(async () => answers[1]!(contexto('Berta')));
  expect(screen.getByText('Hola, Berta')).toBeTruthy();
});
