/*
 * Runs uploads against a stubbed XMLHttpRequest and a mocked file lookup, to see what goes out,
 * when nothing does, and how a silent request ends. The form is React Native's own class, so the
 * part headers are those that it really builds, and fake timers let the time-out pass at once.
 */
import { files } from '@/shared/native-safe/files';
import { resultOf } from '@/shared/offline/result';

import { ArchivoPerdido, subir } from './subir';

jest.mock('@/shared/native-safe/files', () => ({ files: { size: jest.fn() } }));

/** As on an iPhone that could not put its form together: it never calls back. */
const xhr = { open() {}, setRequestHeader() {}, send: jest.fn(), abort: jest.fn() };
/**
 * The failure becomes the resolved value, so a test can hold the promise while it moves the clock,
 * with no rejection left unhandled.
 */
const upload = (name = 'a.jpg') =>
  subir('/a', { foto: { uri: 'file:///a.jpg', name, type: 'image/jpeg' } }).catch((e: unknown) => e);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  globalThis.XMLHttpRequest = jest.fn(() => xhr) as never;
  globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default;
});

it('sends nothing when a file is gone, and that counts against a queued entry', async () => {
  // Only null means that the file is gone; a lookup that throws would still let the upload go on.
  jest.mocked(files.size).mockResolvedValue(null);
  const error = await upload();
  expect(error).toBeInstanceOf(ArchivoPerdido);
  expect([resultOf(error).type, xhr.send.mock.calls]).toEqual(['failed', []]);
});

it('ends a request that the phone never answers', async () => {
  jest.mocked(files.size).mockResolvedValue(10);
  const failure = upload();
  // Equals TIEMPO_SUBIDA. The stub never calls `onabort` or `ontimeout`, so only the timer in
  // `send` can settle this promise.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(xhr.abort).toHaveBeenCalled();
  expect(await failure).toMatchObject({ noConnection: true });
});

// "IVA 21% .jpg" becomes "IVA-21-.jpg", then loses the hyphen before its extension. A name with
// nothing left before the dot gets "archivo" in front.
it.each([
  ['scan_1773133200000_0.jpg', 'scan_1773133200000_0.jpg'],
  ['Factura luz - marzo (copia).pdf', 'Factura-luz-marzo-(copia).pdf'],
  ['Póliza año 2026 nº 7.PDF', 'Poliza-ano-2026-no-7.PDF'],
  ['IVA 21% .jpg', 'IVA-21.jpg'],
  ['Счёт 🧾.pdf', 'archivo.pdf'],
  ['…pdf', 'archivo...pdf'],
  ['请款单', 'archivo'],
])('"%s" is sent as "%s"', async (name, sent) => {
  jest.mocked(files.size).mockResolvedValue(10);
  void upload(name);
  // No time passes: this only lets the awaited steps before `xhr.send` finish. The upload itself
  // never settles here, so it is not awaited.
  await jest.advanceTimersByTimeAsync(0);
  const [foto] = xhr.send.mock.lastCall![0].getParts();
  expect(foto.headers['content-disposition']).toBe(`form-data; name="foto"; filename="${sent}"`);
});
