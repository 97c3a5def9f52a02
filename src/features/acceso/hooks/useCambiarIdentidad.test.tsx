/*
 * Renders a small screen with the real `useCambiarIdentidad`, session store and `queryClient`, and
 * checks what it shows while its owner changes identity. Only the transport and the router are
 * mocked. The fake `send` answers ordinary requests at once with text that echoes the
 * Authorization header, but holds a `select-identidad` request until the test settles it through
 * `answerSelection`. The rows on screen therefore tell which token fetched them.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, configure, fireEvent, render, screen } from '@testing-library/react-native';
import { useRouter } from 'expo-router';
import { Text } from 'react-native';

import { api } from '@/shared/api';
import { ApiError } from '@/shared/api/ApiError';
import { send, type WireRequest } from '@/shared/api/transport';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';

import type { Identidad } from '../services/identidades';
import { useCambiarIdentidad } from './useCambiarIdentidad';

// Only what never comes runs out of time, however busy the machine.
configure({ asyncUtilTimeout: 20_000 });

jest.mock('@/shared/api/transport');
jest.mock('expo-router', () => ({ useRouter: jest.fn() }));

/**
 * Only the fields that the switch needs here: `identidadToActiva` turns the absent `tenant_id`
 * into 0.
 */
const identidad = (id: number) => ({ id, tipo: 'admin', label: `Centro ${id}` }) as Identidad;

/**
 * Settles the selection request sent last; each new one overwrites it.
 */
let answerSelection: (error?: Error) => void;
const replace = jest.fn();

/** A screen that stays open while its owner becomes somebody else. */
function Recibos() {
  const cambiar = useCambiarIdentidad();
  const { data, isError } = useQuery({
    queryKey: ['recibos'],
    queryFn: async () => String((await api.get('/recibos')).data),
    retry: false,
  });
  return (
    <>
      <Text>{isError ? 'sin conexión' : (data ?? 'cargando')}</Text>
      {[1, 2].map((id) => (
        <Text key={id} onPress={() => void cambiar(identidad(id))}>{`Centro ${id}`}</Text>
      ))}
    </>
  );
}

beforeEach(async () => {
  jest.mocked(useRouter).mockReturnValue({ replace } as never);
  jest.mocked(send).mockImplementation(async ({ url, headers, body }: WireRequest) => {
    if (!url.endsWith('select-identidad'))
      return { status: 200, headers: {}, data: `recibos de ${headers.Authorization}` };
    await new Promise<void>((resolve, reject) => {
      answerSelection = (error) => (error ? reject(error) : resolve());
    });
    // The id doubles as the new token, so after choosing 2 the rows must read "recibos de Bearer
    // 2".
    const accessToken = String(JSON.parse(body as string).identidadId);
    return {
      status: 200,
      headers: {},
      data: { accessToken, refreshToken: 'r', user: { id: 5, email: 'a' } },
    };
  });
  // The store is a module singleton that outlives a test, so it is reset before identity 1 is put
  // in place.
  useAuthStore.getState().logout();
  useAuthStore.setState({ accessToken: '1', refreshToken: 'r', isAuthenticated: true });
  render(
    <QueryClientProvider client={queryClient}>
      <Recibos />
    </QueryClientProvider>,
  );
  await screen.findByText('recibos de Bearer 1');
});

// Rows left under `['recibos']` would otherwise greet the next test.
afterEach(() => queryClient.clear());

const switchTo = (id: number) => act(async () => void fireEvent.press(screen.getByText(`Centro ${id}`)));

it('shows no row of the former identity, and those of the new one once the platform knows it', async () => {
  await switchTo(2);
  // Expected while the selection is still unanswered, because `cambiar` is called without
  // `esperar`.
  expect(replace).toHaveBeenCalledWith('/(app)/(tabs)/inicio');
  await screen.findByText('cargando');
  await act(async () => answerSelection());
  await screen.findByText('recibos de Bearer 2');

  // Going back to 1 must load again too: rows fetched earlier for that identity may not reappear
  // from the cache.
  await switchTo(1);
  await screen.findByText('cargando');
  await act(async () => answerSelection());
  await screen.findByText('recibos de Bearer 1');
});

it('without coverage the screen says so, and does not wait for ever', async () => {
  await switchTo(2);
  await act(async () => answerSelection(new ApiError('x', null)));
  // A promise settles only once, so this second call has an effect only when another selection
  // request has been sent since the first was rejected.
  await act(async () => answerSelection(new ApiError('x', null)));
  await screen.findByText('sin conexión');
});
