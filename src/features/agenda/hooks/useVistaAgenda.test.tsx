/*
 * Runs the view hook and its setter over the app's own query cache, session store and key-value
 * storage, with only `api.get`, `api.patch` and the network watcher replaced. Each test opens the
 * hook through `arrancar`, which empties the cache but leaves storage, so what one start passes to
 * the next is what was written to the phone. Counts of the two mocks tell whether a view came from
 * storage, was read, or was sent. Every test signs in under a new profile number, because a change
 * left waiting is stored by profile and would otherwise leak into the next test.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, configure, renderHook, waitFor } from '@testing-library/react-native';

import { api } from '@/shared/api';
import { ApiError } from '@/shared/api/ApiError';
import { openKeyValue } from '@/shared/native-safe/key-value';
import { queryClient } from '@/shared/query/queryClient';
import { type IdentidadActiva, type User } from '@/shared/session/records';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { useSetVistaAgenda, useVistaAgenda } from './useVistaAgenda';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names begin with `mock`.
 */
const mockOyentes = new Set<(red: object) => void>();
jest.mock('@/shared/native-safe/network', () => ({
  network: {
    watch(oyente: () => void) {
      mockOyentes.add(oyente);
      return () => void mockOyentes.delete(oyente);
    },
  },
}));

// Only what never comes runs out of time, however busy the machine.
configure({ asyncUtilTimeout: 20_000 });

/**
 * The same store name as in `jobs/vista`, so the entries set and read here are the ones that the
 * code uses.
 */
const almacen = openKeyValue('kovri-mobile');
const get = jest.spyOn(api, 'get') as jest.Mock;
const patch = jest.spyOn(api, 'patch') as jest.Mock;
/**
 * No response came with it, so the change must be kept and tried again, unlike after a refusal
 * such as the 403 below.
 */
const SIN_RED = new ApiError('Sin conexión', null);

// No timer of the cache outlives the tests.
queryClient.setQueryDefaults(['profesor'], { gcTime: Infinity });

let perfiles = 0;
/**
 * Both ids are set because the owner of a copy is stored as the pair of them.
 */
const entrarComo = (id: number) =>
  useAuthStore.setState({ user: { id } as User, identidadActiva: { id } as IdentidadActiva });

let cerrar = () => {};

const abrir = () =>
  renderHook(() => ({ vista: useVistaAgenda(), cambiar: useSetVistaAgenda() }), {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });

/** As after a start of the app: nothing but the phone's storage is left. */
async function arrancar() {
  // The former start goes first, so that none of its observers is left on the cache when that is
  // emptied.
  cerrar();
  queryClient.clear();
  const { result, unmount } = abrir();
  cerrar = unmount;
  // Lets the mocked answers settle and the hook render them before a test looks at the result.
  await act(async () => {});
  return result;
}

beforeEach(() => {
  entrarComo(++perfiles);
  // A copy without an owner: the first profile to open the agenda adopts it, and then nothing is
  // read.
  almacen.write('agenda-vista', 'diaria');
  almacen.remove('agenda-vista-de');
  get.mockReset().mockResolvedValue({ vista_agenda: 'semanal_lv' });
  patch.mockReset().mockResolvedValue({});
});

// A valid copy is kept without a read. "semanal" is no valid view, so the platform is asked; when
// its answer is no view either, the default shows.
test.each([
  ['semanal_ls', 'semanal_lv', 'semanal_ls', 0],
  ['semanal', 'semanal_lv', 'semanal_lv', 1],
  ['semanal', 'mensual', 'diaria', 1],
])(
  'with "%s" on the phone and "%s" on the platform the view is "%s"',
  async (local, remota, vista, lecturas) => {
    almacen.write('agenda-vista', local);
    get.mockResolvedValue({ vista_agenda: remota });
    const hook = await arrancar();
    expect([hook.current.vista, get.mock.calls.length]).toEqual([vista, lecturas]);
    // "diaria" is expected only in the last row, where the default is shown but not stored.
    expect(almacen.read('agenda-vista')).toBe(vista === 'diaria' ? local : vista);
  },
);

test("a shared phone's second instructor gets a view of their own", async () => {
  await arrancar();
  // The one copy on the phone still names the first instructor, so the second must read; that read
  // makes the copy theirs, and the first has to read again afterwards.
  entrarComo(perfiles + 100);
  expect((await arrancar()).current.vista).toBe('semanal_lv');
  entrarComo(perfiles);
  get.mockResolvedValue({ vista_agenda: 'diaria' });
  expect((await arrancar()).current.vista).toBe('diaria');
});

test('a read that began before a change does not replace it', async () => {
  // Without a copy the hook has to ask, which leaves a read under way while the view is changed.
  almacen.remove('agenda-vista');
  let responder = (_preferencias: object) => {};
  get.mockReturnValue(new Promise((resolve) => (responder = resolve)));
  const hook = await arrancar();
  expect(await act(() => hook.current.cambiar('semanal_ld'))).toBe(true);
  // The late answer is dropped because the count of changes has moved on since the read began.
  await act(async () => responder({ vista_agenda: 'diaria' }));
  expect([hook.current.vista, almacen.read('agenda-vista')]).toEqual(['semanal_ld', 'semanal_ld']);
});

test('a change that was not sent goes out after a restart and when the network returns, for its owner alone', async () => {
  patch.mockRejectedValue(SIN_RED);
  let hook = await arrancar();
  expect(await act(() => hook.current.cambiar('semanal_ld'))).toBe(false);

  entrarComo(perfiles + 100);
  await arrancar();
  expect(patch).toHaveBeenCalledTimes(1);
  // The second instructor's read is not to count below, where the waiting change is sent in place
  // of a read.
  get.mockClear();

  entrarComo(perfiles);
  hook = await arrancar();
  expect([hook.current.vista, patch.mock.calls.length, get.mock.calls.length]).toEqual(['semanal_ld', 2, 0]);

  patch.mockResolvedValue({});
  // Another screen with the same view closes: this one still hears of the network.
  abrir().unmount();
  act(() => mockOyentes.forEach((avisar) => avisar({ connected: true })));
  await waitFor(() => expect(patch).toHaveBeenCalledTimes(3));
  expect(patch).toHaveBeenLastCalledWith('/mobile/profesor/preferencias', { vista_agenda: 'semanal_ld' });
  await arrancar();
  // Once taken, the change is gone from storage, so another start has nothing to send.
  expect(patch).toHaveBeenCalledTimes(3);
});

// The first failure leaves the change waiting; the 403 on the next start removes it, and the same
// start goes on to read the platform's view. A third start therefore sends nothing.
test("a change that the platform refuses gives way to the platform's view", async () => {
  patch
    .mockRejectedValueOnce(SIN_RED)
    .mockRejectedValue(new ApiError('No', { status: 403, headers: {}, body: null }));
  const antes = await arrancar();
  await act(() => antes.current.cambiar('semanal_ld'));
  expect((await arrancar()).current.vista).toBe('semanal_lv');
  await arrancar();
  expect(patch).toHaveBeenCalledTimes(2);
});
