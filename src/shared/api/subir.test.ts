import { files } from '@/shared/native-safe/files';
import { resultOf } from '@/shared/offline/result';

import { ArchivoPerdido, subir } from './subir';

jest.mock('@/shared/native-safe/files', () => ({ files: { size: jest.fn() } }));

/** As on an iPhone that could not put its form together: it never calls back. */
const xhr = { open() {}, setRequestHeader() {}, send: jest.fn(), abort: jest.fn() };
const upload = () =>
  subir('/a', { foto: { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' } }).catch((e: unknown) => e);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  globalThis.XMLHttpRequest = jest.fn(() => xhr) as never;
});

it('sends nothing when a file is gone, and that counts against a queued entry', async () => {
  jest.mocked(files.size).mockResolvedValue(null);
  const error = await upload();
  expect(error).toBeInstanceOf(ArchivoPerdido);
  expect([resultOf(error).type, xhr.send.mock.calls]).toEqual(['failed', []]);
});

it('ends a request that the phone never answers', async () => {
  jest.mocked(files.size).mockResolvedValue(10);
  const failure = upload();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(xhr.abort).toHaveBeenCalled();
  expect(await failure).toMatchObject({ noConnection: true });
});
