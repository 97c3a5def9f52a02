/*
 * Runs the queue of pending contacts against a simulated disk and platform, under fake timers.
 * `arrancar` plays a launch of the app and leaves the disk as it was, so a second call within a
 * test plays a restart. The tests then move the clock with `pasan` and read the outcome from the
 * disk with `guardadas`.
 */
import type { ContactoPendiente } from '../rules/pendiente';
import type { ContactoSync } from '../services/syncContactos';

/**
 * The prefix `mock` is required: Jest lifts `jest.mock` above the imports and lets its factories
 * use only outer variables named so.
 */
let mockDisco: { state: { pendingContacts: ContactoPendiente[] } } | null = null;
jest.mock('@/shared/storage/secureMmkv', () => ({
  secureQueue: {
    getItem: async () => mockDisco,
    // The copy through JSON cuts the disk off from objects in memory, so a later change to them
    // shows only if it was really stored.
    setItem: async (_name: string, value: object) => void (mockDisco = JSON.parse(JSON.stringify(value))),
  },
}));
const mockSync = jest.fn();
const mockPatch = jest.fn();
jest.mock('../services/syncContactos', () => ({ syncContactos: mockSync }));
jest.mock('../services/contactos', () => ({ patchContacto: mockPatch }));
jest.mock('@/shared/native-safe/random', () => ({ random: { uuid: () => String(Math.random()) } }));

/**
 * Only `email` is left for the update that follows the creation, as the first test expects: the
 * empty address and `force` are not in it.
 */
const ANA = {
  nombre_completo: 'ANA',
  telefono: '600000001',
  email: 'ana@correo.test',
  domicilio: '',
  force: true,
};
/**
 * The async form also lets promises settle between timers, which the queue's chained requests
 * need.
 */
const pasan = (segundos: number) => jest.advanceTimersByTimeAsync(segundos * 1000);
const guardadas = () =>
  mockDisco!.state.pendingContacts.map(
    (una) => `${una.payload.nombre_completo} ${una.syncStatus} ${una.retries}`,
  );

/** The app begins anew, with what its phone holds. */
async function arrancar(email = 'oficina@kovri.test') {
  // Timers of the launch before would otherwise go on firing in the new one.
  jest.clearAllTimers();
  jest.resetModules();
  // Loaded after the reset, so that the test and the queue share the same error class and session
  // store.
  const { ApiError } = jest.requireActual<typeof import('@/shared/api/ApiError')>('@/shared/api/ApiError');
  const { useAuthStore } = jest.requireActual('@/shared/session/useAuthStore');
  // The stored session comes in first, as at any start.
  await pasan(0);
  const cola = jest.requireActual<typeof import('./cola')>('./cola');
  // The id is the length of the address: 18 and 15 for the two accounts used here, so they differ.
  const entrar = (como: string) => useAuthStore.setState({ user: { id: como.length, email: como } });
  entrar(email);
  await pasan(0);
  const error = (status: number, body = {}) => new ApiError(`${status}`, { status, headers: {}, body });
  return { ...cola, entrar, error };
}

/** The platform creates everybody but REPETIDA. */
async function responder(contactos: ContactoSync[]) {
  const repetidas = contactos.filter(({ nombre_completo }) => nombre_completo === 'REPETIDA');
  const buenas = contactos.filter((uno) => !repetidas.includes(uno));
  return {
    results: buenas.map(({ localId }) => ({ localId, status: 'created', id_contacto: 601 })),
    duplicates: repetidas.map(({ localId }) => ({ localId, message: 'Ya existe' })),
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockDisco = null;
  mockSync.mockReset().mockImplementation(responder);
  mockPatch.mockReset().mockResolvedValue({});
});

test('killed between the creation and its update, it repeats the update alone', async () => {
  // An update that never settles stands for the app being killed in the middle of it.
  mockPatch.mockReturnValueOnce(new Promise(() => {}));
  await (await arrancar()).crearContacto(ANA, false);
  await pasan(3);
  expect(guardadas()).toEqual(['ANA syncing 0']);

  await arrancar();
  // What was stored as 'syncing' is waiting again after a restart, with no refusal counted.
  expect(guardadas()).toEqual(['ANA pending 0']);
  await pasan(3);
  expect(mockSync).toHaveBeenCalledTimes(1);
  // One call from each launch, both with the id 601 that the only creation gave.
  expect(mockPatch.mock.calls).toEqual(Array(2).fill([601, { email: ANA.email }]));
  expect(guardadas()).toEqual(['ANA synced 0']);
  // The sent contact stays for the 2 seconds of `DESPEDIDA_MS` before it leaves the list.
  await pasan(2);
  expect(guardadas()).toEqual([]);
});

test('a platform that is down costs no attempt', async () => {
  const app = await arrancar();
  mockSync.mockRejectedValue(app.error(500));
  await app.crearContacto(ANA, false);
  await pasan(600);
  expect(mockSync.mock.calls.length).toBeGreaterThan(5);
  expect(guardadas()).toEqual(['ANA pending 0']);
  mockSync.mockImplementation(responder);
  // Has to cover the queue's wait until its next attempt and the 2 seconds of farewell.
  await pasan(125);
  expect(guardadas()).toEqual([]);
});

test('a duplicate among good ones rests after three refusals, until the user tries it again', async () => {
  const app = await arrancar();
  for (const nombre_completo of ['LUIS', 'REPETIDA', 'EVA'])
    await app.crearContacto({ nombre_completo }, false);
  await pasan(600);
  // The first request carries all three. LUIS and EVA are created, so REPETIDA goes alone twice
  // more, and its third refusal is the last.
  expect(mockSync.mock.calls.map(([contactos]) => contactos.length)).toEqual([3, 1, 1]);
  expect(mockPatch).not.toHaveBeenCalled();
  expect(guardadas()).toEqual(['REPETIDA error 3']);
  await app.reintentarPendiente(mockDisco!.state.pendingContacts[0]!.localId);
  await pasan(0);
  // The retry sets the count to 0 and sends at once; the new refusal makes it 1.
  expect(guardadas()).toEqual(['REPETIDA error 1']);
});

test('a refused update is counted, keeps its reason and never creates again', async () => {
  const app = await arrancar();
  mockPatch.mockRejectedValue(app.error(403, { message: 'Centro no autorizado' }));
  await app.crearContacto(ANA, false);
  await pasan(600);
  // One creation and three refused updates: the stored id keeps the later attempts from creating
  // the contact again.
  expect([mockSync.mock.calls.length, mockPatch.mock.calls.length]).toEqual([1, 3]);
  expect(mockDisco!.state.pendingContacts).toMatchObject([
    { syncStatus: 'error', errorMessage: 'Centro no autorizado' },
  ]);
});

test('under another account it waits for its owner', async () => {
  await (await arrancar()).crearContacto(ANA, false);
  // The disk is the same, but the entry belongs to the first account.
  const app = await arrancar('otra@kovri.test');
  await pasan(600);
  expect(mockSync).not.toHaveBeenCalled();
  app.entrar('oficina@kovri.test');
  // 3 seconds of the queue's delay and 2 of farewell, so the list is empty by then.
  await pasan(5);
  expect(mockSync).toHaveBeenCalledTimes(1);
  expect(guardadas()).toEqual([]);
});
