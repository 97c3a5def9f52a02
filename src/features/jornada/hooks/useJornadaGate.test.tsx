/*
 * Checks what the gate answers for each outcome of the server's question, and that two homes
 * mounted together ask it once. Only `fetchJornada` is mocked; the stores, the hook and the query
 * client are real, so a verdict travels through the store as it does in the app.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { configure, renderHook, waitFor } from '@testing-library/react-native';

import { ApiError } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { type EstadoJornada, fetchJornada } from '../services/jornada';
import { useJornadaStore } from '../store';
import { useJornadaGate } from './useJornadaGate';

// Only what never comes runs out of time, however busy the machine.
configure({ asyncUtilTimeout: 20_000 });

jest.mock('../services/jornada', () => ({
  ...jest.requireActual('../services/jornada'),
  fetchJornada: jest.fn(),
}));

const ANA = 'ana@faro.test';
const ENTRADA = { clientUuid: 'a', tipo: 'entrada', horaPulsacion: '', online: true } as const;
/**
 * `sessionFailed` tells apart a 403 from the platform, which is a verdict, and one caused by a
 * session that could not be renewed, which is none.
 */
const fallo = (status: number, sessionFailed = false) =>
  new ApiError('', { status, headers: {}, body: null }, { sessionFailed });
const SIN_RED = new ApiError('', null);

beforeEach(() => {
  jest.mocked(fetchJornada).mockReset();
  // The stored verdict is true but belongs to another account. The gate must ignore it and ask for
  // ANA; otherwise the cases that expect false would come out true.
  useJornadaStore.setState({ pendingEventos: [], sujeto: true, sujetoEmail: 'otro@faro.test' });
  useAuthStore.setState({ user: { email: ANA } as never });
});

// Columns after the name: the server's answer or error, the owner of the one waiting event, and
// what both homes must show. A verdict beats the queue; without one, only an event of ANA's own
// opens the gate.
it.each([
  ['is subject', true, null, true],
  ['is not subject, whatever waits', false, ANA, false],
  ['is refused, whatever waits', fallo(403), ANA, false],
  ['could not renew the session and has an event waiting', fallo(403, true), ANA, true],
  ['has no coverage and an event waiting', SIN_RED, ANA, true],
  ['has no coverage, with the event and the verdict of another', SIN_RED, 'otro@faro.test', false],
])('two homes of somebody who %s ask once', async (_caso, respuesta, dueno, esperado) => {
  jest.mocked(fetchJornada).mockImplementation(async () => {
    if (respuesta instanceof Error) throw respuesta;
    return { sujeto: respuesta } as EstadoJornada;
  });
  if (dueno)
    useJornadaStore.setState({
      pendingEventos: [{ evento: ENTRADA, ownerEmail: dueno, retries: 0, enqueuedAt: 0 }],
    });
  // With an infinite `gcTime` the client sets no clean-up timer that could outlive the test.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { result } = renderHook(() => [useJornadaGate(), useJornadaGate()], {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(client.isFetching()).toBe(0));
  expect(result.current).toEqual([esperado, esperado]);
  // Both hooks use the same query key, so they share one request, and `retry: false` keeps a
  // failure from adding more.
  expect(fetchJornada).toHaveBeenCalledTimes(1);
});
