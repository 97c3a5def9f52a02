/*
 * Runs both day hooks over the real query client and the real face preparation, with the platform,
 * the face model and the downloads mocked. Each test moves a fake clock and then reads which
 * enrolments were downloaded, in what order, and what the hook reports. The query cache and the
 * mocks are shared, so both are emptied before each test.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { fetchFotosReferencia, loadModel } from '@/features/asistencia';
import { ApiError } from '@/shared/api/ApiError';
import { files } from '@/shared/native-safe/files';
import { queryClient } from '@/shared/query/queryClient';

import { fetchJornada } from '../services/kiosko';
import { useJornadaKiosko } from './useJornadaKiosko';
import { useJornadaProfesor } from './useJornadaProfesor';

// The embedding is simply the photo's address, so a test can tell which file a face came from. The
// plain functions here are no mocks, and so keep working after `resetAllMocks`.
jest.mock('@/features/asistencia', () => ({
  fetchFotosReferencia: jest.fn(),
  getFotoUrl: String,
  loadModel: jest.fn(),
  tryGenerateEmbeddingFromFace: async (uri: string) => ({ embedding: uri }),
}));
// No photo is ever found in the cache, so each face that is still missing shows up as a download.
jest.mock('@/shared/native-safe/files', () => ({ files: { find: async () => null, download: jest.fn() } }));
// Only the request is replaced: the judgement of a refused token stays real, and the kiosk test
// relies on it.
jest.mock('../services/kiosko', () => ({
  ...jest.requireActual('../services/kiosko'),
  fetchJornada: jest.fn(),
}));
jest.useFakeTimers();

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const download = jest.mocked(files.download);
/**
 * The third argument is the file's name: 'fichaje-profesor-fotos/11.jpg' gives '11.jpg', which
 * `parseInt` reads as 11.
 */
const descargas = () => download.mock.calls.map(([, , nombre]) => parseInt(nombre.split('/')[1]!));
const pasan = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Course 1 has the enrolments 11, 12 and 13, the last without a photo. A photo takes a second. */
beforeEach(() => {
  queryClient.clear();
  // This also drops one-time answers left by an earlier test, so it has to come before the
  // implementations below.
  jest.resetAllMocks();
  jest.mocked(fetchFotosReferencia).mockImplementation(async (curso) => ({
    fotos: [1, 2, 3].map(
      (n) => ({ id_inscripcion: curso * 10 + n, foto_url: n < 3 ? 'foto' : null }) as never,
    ),
  }));
  // The file's name comes back as its address, after one second of fake time.
  download.mockImplementation(
    (_url, _folder, uri) =>
      new Promise((resolve) => setTimeout(() => resolve({ status: 'done', uri, headers: {} }), 1_000)),
  );
});

async function abrir(curso: number, facial: boolean) {
  const useJornada = (props: { curso: number; facial: boolean }) => useJornadaProfesor(props.curso, props);
  const hook = renderHook(useJornada, { wrapper, initialProps: { curso, facial } });
  await pasan(0);
  return hook;
}

// The refused photo answers at once and the next takes a second, so at 500 ms one of two is done.
// The reload then finds only 11 without a face: 12 is already in memory.
it('prepares faces once the mode turns facial, and asks again only for a photo that was refused', async () => {
  const { result, rerender } = await abrir(1, false);
  expect([result.current.roster.length, descargas()]).toEqual([3, []]);

  download.mockResolvedValueOnce({ status: 'refused', httpStatus: 404, headers: {}, text: '' });
  rerender({ curso: 1, facial: true });
  await pasan(500);
  expect(result.current.prep).toEqual({ done: 1, total: 2, ready: false });
  // One load on opening, and one more because the mode turned facial.
  expect(fetchFotosReferencia).toHaveBeenCalledTimes(2);
  await pasan(5_000);
  await act(async () => result.current.reload());
  await pasan(5_000);
  expect(descargas()).toEqual([11, 12, 11]);
  expect(result.current.getEmbedding(11)).toBe('fichaje-profesor-fotos/11.jpg');
});

// Photo 11 takes the first second, 12 the second, and 21 starts at 2 s. The clock closes at 2.5 s:
// 21 still runs to its end, but 22 is never asked for.
it('prepares a course that is chosen during a run after it, and stops when the clock closes', async () => {
  const { rerender, unmount } = await abrir(1, true);
  rerender({ curso: 2, facial: true });
  await pasan(0);
  await pasan(2_500);
  unmount();
  await pasan(5_000);
  expect(descargas()).toEqual([11, 12, 21]);
});

it("ends the preparation when the face model fails, and never shows another course's students", async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(loadModel).mockRejectedValue(new Error('no model'));
  const { result, rerender } = await abrir(1, true);
  // Ready with nothing done: a failed model ends the wait instead of holding up the clock.
  expect(result.current.prep).toEqual({ done: 0, total: 2, ready: true });

  jest.mocked(fetchFotosReferencia).mockRejectedValue(new ApiError('', null));
  rerender({ curso: 2, facial: true });
  await waitFor(() => expect(result.current).toMatchObject({ roster: [], error: 'red', isLoading: false }));
});

it.each([
  ['facial', 403, [1], 'auth'],
  ['firma', 503, [], 'red'],
])(
  'a kiosk in mode %s reads only faces with consent, and keeps its day after a %i',
  async (modo, status, caras, error) => {
    // The index serves as enrolment, so the only one with consent is number 1.
    const alumnos = ['pendiente', 'aceptado', 'rechazado'].map((consentimiento, inscripcionId) => ({
      inscripcionId,
      consentimiento,
    }));
    jest
      .mocked(fetchJornada)
      .mockResolvedValueOnce({ modo, jornadas: [{ alumnos }] } as never)
      .mockRejectedValue(new ApiError('', { status, headers: {}, body: null }));
    const { result } = renderHook(useJornadaKiosko, { wrapper });
    await pasan(0);
    await pasan(5_000);
    await act(async () => result.current.reload());
    // The failed reload sets the error, yet the three students of the first load remain.
    expect([descargas(), result.current.error, result.current.alumnos.length]).toEqual([caras, error, 3]);
  },
);
