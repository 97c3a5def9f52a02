/*
 * Tests the phone's copies of papers and the kept vehicle list together, with the real store,
 * cleanup and download code. Only the transport and the file system are replaced: `mockDisco`
 * holds the names of the files that exist, and `responde` queues one platform answer. The stores
 * and the cleanup's flags live in modules, so every test starts with a logout's cleanup and a
 * fresh login.
 */
import { send } from '@/shared/api/transport';
import { type Download, files } from '@/shared/native-safe/files';
import { useAuthStore } from '@/shared/session/useAuthStore';

import type { PapelVehiculo } from '../../services/papeles';
import { copiarPapeles } from './copiarPapeles';
import { descargarPapel } from './descargarPapel';
import { borrarPapelesLocales, purgarPapelesLocales } from './limpieza';
import { fetchYGuardarLista, listaGuardada } from './listaGuardada';
import { usePapelesVehiculoStore } from './store';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockDisco = new Set<string>();
jest.mock('@/shared/api/transport');
jest.mock('@/shared/native-safe/files', () => ({
  files: {
    download: jest.fn(),
    find: async (_folder: string, name: string) => (mockDisco.has(name) ? name : null),
    remove: async (uri: string) => void mockDisco.delete(uri),
    removeFolder: async () => mockDisco.clear(),
  },
}));

const download = jest.mocked(files.download);
const entradas = () => usePapelesVehiculoStore.getState().entradas;
const papel = (tipo: string, cambios: Partial<PapelVehiculo> = {}): PapelVehiculo => ({
  ...{ tipo, file_id: 'a', mime_type: null, actualizado_at: null, url: null, estado: null },
  ...cambios,
});
const rechazo = (httpStatus: number): Download => ({ status: 'refused', httpStatus, headers: {}, text: '' });
/**
 * The default download: the file appears on the disk and its content type carries a parameter,
 * which the code must cut off.
 */
const llega: typeof files.download = async (_url, _folder, name) => {
  mockDisco.add(name);
  return { status: 'done', uri: name, headers: { 'content-type': 'image/png; x=1' } };
};

/** The platform's next answer, after `mientras` has happened. */
const responde = (data: unknown, mientras = () => {}) =>
  jest.mocked(send).mockImplementationOnce(async () => (mientras(), { status: 200, headers: {}, data }));

const entrar = (id: number, identidad: number) =>
  useAuthStore.setState({
    user: { id } as never,
    identidadActiva: { id: identidad } as never,
    accessToken: 'viejo',
  });

// The cleanup empties the store, the list and `mockDisco`, and lets the purge run again; without
// it a test would inherit the copies of the one before.
beforeEach(async () => {
  await borrarPapelesLocales();
  jest.mocked(send).mockReset();
  download.mockReset().mockImplementation(llega);
  entrar(2, 102);
});

test.each<[Download, string]>([
  [rechazo(500), 'Error 500'],
  [rechazo(404), 'El documento ya no está disponible'],
  [{ status: 'no-answer' }, 'Sin conexión y sin copia guardada'],
])('a download that ends in %j leaves the good copy alone', async (fallo, mensaje) => {
  // The newer `actualizado_at` leaves the file name as it was, so the failed download aims at the
  // very file of the good copy.
  const buena = await descargarPapel(7, papel('poliza'));
  download.mockResolvedValue(fallo);
  await expect(descargarPapel(7, papel('poliza', { actualizado_at: 'hoy' }))).rejects.toThrow(mensaje);
  expect([entradas(), [...mockDisco]]).toEqual([{ '7:poliza': buena }, ['papeles-vehiculo/7/poliza-a.pdf']]);
});

test('a 401 is repeated once, with the token of that moment, and the new file replaces the former', async () => {
  await descargarPapel(7, papel('poliza'));
  download.mockClear().mockResolvedValueOnce(rechazo(401));
  // The token changes while the papers are being fetched, between the two attempts, so the second
  // must read it anew instead of reusing `viejo`.
  responde({ documentos: [] }, () => useAuthStore.setState({ accessToken: 'nuevo' }));
  expect(await descargarPapel(7, papel('poliza', { file_id: 'b' }))).toMatchObject({ mime: 'image/png' });
  expect(download.mock.calls.map((call) => call[3]?.headers)).toEqual([
    { Authorization: 'Bearer viejo' },
    { Authorization: 'Bearer nuevo' },
  ]);
  // The new `file_id` gives another file name; the former file has to be deleted, not just
  // overwritten.
  expect([...mockDisco]).toEqual(['papeles-vehiculo/7/poliza-b.pdf']);
});

test('a download that outlasts a logout keeps nothing, and ends its pass', async () => {
  // The logout comes first and the file lands afterwards, so `descargar` itself has to delete it.
  download.mockImplementationOnce(async (...args) => {
    await borrarPapelesLocales();
    return llega(...args);
  });
  await copiarPapeles(7, [papel('ficha_tecnica'), papel('poliza')]);
  // One call: the pass stops before it reaches the second paper.
  expect([download.mock.calls.length, entradas(), mockDisco.size]).toEqual([1, {}, 0]);
});

test('a pass goes on after a failure, and fetches nothing twice', async () => {
  const documentos = [papel('ficha_tecnica'), papel('poliza')];
  download.mockResolvedValueOnce(rechazo(500));
  await copiarPapeles(7, documentos);
  expect(Object.keys(entradas())).toEqual(['7:poliza']);
  await Promise.all([
    copiarPapeles(7, documentos),
    descargarPapel(7, documentos[0]!),
    copiarPapeles(7, documentos),
  ]);
  // Two calls in the first pass, one of them refused, and one more for the missing paper. The
  // direct request shares that download with a pass, and `poliza` already has its copy.
  expect(download).toHaveBeenCalledTimes(3);
});

test('an index that lacks a list purges nothing and is asked for again; a whole one, once', async () => {
  await descargarPapel(7, papel('poliza'));
  // This answer has no `documentos`, so it must count as no index at all.
  responde({ vehiculos: [7] });
  await purgarPapelesLocales();
  expect(mockDisco.size).toBe(1);
  responde({ vehiculos: [], documentos: [] });
  await purgarPapelesLocales();
  await purgarPapelesLocales();
  // Three purges but two requests: the last one returns at once, because a whole index has been
  // received.
  expect([entradas(), mockDisco.size, jest.mocked(send).mock.calls.length]).toEqual([{}, 0, 2]);
});

test("the kept list is its owner's alone, and one that comes after a logout is not kept", async () => {
  responde({ vehiculos: [{ id_vehiculo: 7 }] });
  await fetchYGuardarLista();
  expect(listaGuardada()?.vehiculos).toHaveLength(1);
  // First the same user with another identity, then another user with the same identity: both ids
  // have to match.
  for (const [cuenta, identidad] of [
    [2, 106],
    [5, 102],
  ] as const) {
    entrar(cuenta, identidad);
    expect(listaGuardada()).toBeUndefined();
  }

  // The fetch starts as 5 and 102, where the loop ended, and the logout happens before the answer.
  // Logging in again as the same pair shows that nothing was stored.
  responde({ vehiculos: [{ id_vehiculo: 8 }] }, () => useAuthStore.getState().logout());
  await fetchYGuardarLista();
  entrar(5, 102);
  expect(listaGuardada()).toBeUndefined();
});
