/* eslint-disable @typescript-eslint/no-require-imports -- each start of the app loads its modules anew */
import type { WireRequest } from '@/shared/api/transport';
import type { Position } from '@/shared/native-safe/location';

const YO = { id: 1, email: 'Yo@kovri.test' };

/** What outlives the app. */
const nuevoTelefono = () => ({
  disco: new Map<string, unknown>(),
  ilegible: false,
  tarea: false,
  arranques: 0,
  permisoFondo: true,
  watch: null as ((position: Position) => void) | null,
  sinWatch: false,
  enviado: [] as [string, any][],
  /** The status with which the platform answers a request; 0 is no coverage. */
  responde: (_ruta: string, _body: any) => 200,
});
/**
 * The mocks read this at each call, so it survives `jest.resetModules()` while a new object for
 * each test clears it. Jest lets a mock factory use an outer variable only when its name begins
 * with `mock`.
 */
let mockTelefono = nuevoTelefono();

jest.mock('@/shared/storage/secureMmkv', () => ({
  secureQueue: {
    async getItem(key: string) {
      // Makes `recorridoGuardado.restored()` reject, so that `porTurno` runs `siIlegible` in place
      // of its step.
      if (mockTelefono.ilegible) throw new Error('The key store does not answer');
      return mockTelefono.disco.get(key) ?? null;
    },
    setItem: async (key: string, value: unknown) => void mockTelefono.disco.set(key, value),
  },
}));
jest.mock('@/shared/native-safe/random', () => ({ random: { uuid: () => String(Math.random()) } }));
jest.mock('@/shared/ui/feedback/showToast');
jest.mock('@/shared/native-safe/location', () => ({
  location: {
    ask: async () => true,
    async watch(_pace: unknown, listener: () => void) {
      if (mockTelefono.sinWatch) throw new Error('Location services are off');
      mockTelefono.watch = listener;
      return () => (mockTelefono.watch = null);
    },
  },
  backgroundLocation: {
    available: true,
    define: jest.fn(),
    ask: async () => mockTelefono.permisoFondo,
    // The comma expression counts the start and resolves to true, which `arrancarMotor` takes as
    // "the task runs" and so opens no watch.
    start: async () => (mockTelefono.arranques++, (mockTelefono.tarea = true)),
    running: async () => mockTelefono.tarea,
    // Slower than a start, which it would undo if nobody waited for it.
    async stop() {
      for (let i = 0; i < 50; i++) await null;
      mockTelefono.tarea = false;
    },
  },
}));
jest.mock('@/shared/api/transport', () => ({
  async send({ url, body }: WireRequest) {
    const { ApiError } = require('@/shared/api/ApiError');
    // Cuts the path down to what the tests compare: `/mobile/profesor/clases/7/recorrido` becomes
    // `7/recorrido`, and `/mobile/profesor/presencia` becomes `presencia`.
    const [ruta, datos] = [url.replace(/.*profesor\/(clases\/)?/, ''), JSON.parse(body as string)];
    const status = mockTelefono.responde(ruta, datos);
    // A refused request throws before it is noted, so `enviado` holds only what the platform
    // accepted. Status 0 gives an error without a response.
    if (status !== 200) throw new ApiError('no', status ? { status, headers: {}, body: null } : null);
    mockTelefono.enviado.push([ruta, datos]);
    return { status, headers: {}, data: { ok: true } };
  },
}));

/** The app's scripts, just loaded: nothing has been read back yet. */
function arrancar() {
  // Timers and the watch end with the scripts. The disk, the task and the count of starts stay in
  // `mockTelefono`, as they would on a phone.
  jest.clearAllTimers();
  // Everything required from here on is a new instance, including the module variables `turno`,
  // `drenado` and `ultimoPase`. Functions from an earlier `arrancar()` still work on the old
  // store.
  jest.resetModules();
  mockTelefono.watch = null;
  const { useAuthStore } = require('@/shared/session/useAuthStore');
  useAuthStore.setState({
    user: YO,
    accessToken: 'token',
    refreshToken: 'otro',
    identidadActiva: { id: 102 },
  });
  const { useRecorridoStore } = require('../store') as typeof import('../store');
  return {
    ...(require('./captura') as typeof import('./captura')),
    ...(require('./segundoPlano') as typeof import('./segundoPlano')),
    ...(require('../services/presencia') as typeof import('../services/presencia')),
    ...(require('./postInicioClase') as typeof import('./postInicioClase')),
    ...(require('./avisarRechazos') as typeof import('./avisarRechazos')),
    useAuthStore,
    estado: useRecorridoStore.getState,
  };
}

/**
 * The time is in milliseconds and `puntoDe` stores whole seconds, so `en(3)` arrives as the point
 * `[40, -3, 3]`.
 */
const en = (segundo: number): Position => ({
  latitude: 40,
  longitude: -3,
  accuracy: 5,
  timestamp: segundo * 1000,
});
/**
 * Even 1 ms is enough to let pending promises run, such as a save or a send that nobody awaited.
 */
const pasar = (ms = 1) => jest.advanceTimersByTimeAsync(ms);
const rutas = () => mockTelefono.enviado.map(([ruta]) => ruta);
/** Each segment that arrived: class, number, the seconds of its points, and whether it closes. */
const tramos = () =>
  mockTelefono.enviado
    .filter(([ruta]) => ruta.endsWith('/recorrido'))
    .map(([ruta, { seq, puntos, cerrar }]) => [
      parseInt(ruta),
      seq,
      puntos.map((p: number[]) => p[2]),
      cerrar,
    ]);

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-10T09:00:00Z') });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockTelefono = nuevoTelefono();
  // The sharing switch is not kept in `mockTelefono`, so a test that turned it off would otherwise
  // change the next one.
  arrancar().guardarCompartir(true);
});

/** Class 7 is being recorded by the task, and the app has ended. */
async function aMitadDeClase() {
  await arrancar().iniciarCaptura(7);
  // Gives the store time to reach the disk, since the next run knows of the recording only what
  // was saved.
  await pasar();
  return arrancar();
}

test('a start without screens or timers saves its points, and sends them at most every 30 s', async () => {
  const app = await aMitadDeClase();
  await app.recibirPosiciones([en(1), en(2)]);
  await app.recibirPosiciones([en(3)]);
  expect(mockTelefono.enviado[0]).toEqual(['presencia', { lat: 40, lng: -3, fuente: 'clase' }]);
  expect(tramos()).toEqual([[7, 0, [1, 2], undefined]]);

  // The clock has not moved, so the pass for second 3 was held back and that point was only saved.
  // A new run begins with `ultimoPase` at 0 and sends at once: 3 from the disk together with 4.
  await arrancar().recibirPosiciones([en(4)]);
  expect(tramos()[1]).toEqual([7, 1, [3, 4], undefined]);
});

test('with sharing off only the route is sent', async () => {
  const app = await aMitadDeClase();
  app.guardarCompartir(false);
  await app.recibirPosiciones([en(1)]);
  expect(rutas()).toEqual(['7/recorrido']);
});

// In the new run `enSegundoPlano` is false although the task runs, so `detenerMotor` has to stop
// it without looking at the flag. Closing with an empty buffer still sends a segment, as that is
// what carries `cerrar`.
test('after a restart the task is stopped although this run never started it', async () => {
  await (await aMitadDeClase()).finalizarCaptura(7, true);
  await pasar();
  expect(mockTelefono.tarea).toBe(false);
  expect(tramos()).toEqual([[7, 0, [], true]]);
});

// The columns are: a recording is saved, the phone runs the task, and both go on afterwards. In
// the second row the recording is recent, so the source is started anew; in the third there is no
// recording and the task is stopped.
test.each([
  ['its task runs', true, true, true],
  ['the phone has stopped its task', true, false, true],
  ['only a task is left', false, true, false],
])('recovery when %s', async (_caso, grabacion, tarea, sigue) => {
  const app = grabacion ? await aMitadDeClase() : arrancar();
  mockTelefono.tarea = tarea;
  await app.recuperarGrabacionHuerfana();
  const { enSegundoPlano } = app.estado();
  expect([app.grabacionActivaDe(7), mockTelefono.tarea, enSegundoPlano]).toEqual([sigue, sigue, sigue]);
});

// The limit is exclusive: 179 minutes are still under three hours, while 180 are not. When the
// recording goes on, recovery packs point 1 as segment 0 and point 2 becomes segment 1. When it is
// dropped, point 1 is still sent and no watch is there to take point 2.
test.each([
  [
    'goes on',
    179,
    {},
    [
      [0, [1]],
      [1, [2]],
    ],
  ],
  ['is dropped after three hours', 180, {}, [[0, [1]]]],
  ['is dropped while the phone gives no position', 10, { sinWatch: true }, [[0, [1]]]],
])(
  'without the background permission a recording that ended with the app %s',
  async (_caso, minutos, telefono, esperados) => {
    mockTelefono.permisoFondo = false;
    await arrancar().iniciarCaptura(7);
    mockTelefono.watch!(en(1));
    await pasar();
    const app = arrancar();
    await pasar(minutos * 60_000);
    // Applied only now, because the first run needed a working watch to record point 1.
    Object.assign(mockTelefono, telefono);
    await app.recuperarGrabacionHuerfana();
    mockTelefono.watch?.(en(2));
    const sigue = app.grabacionActivaDe(7);
    await app.finalizarCaptura(7, false);
    await pasar();
    expect(tramos().map(([, seq, puntos]) => [seq, puntos])).toEqual(esperados);
    expect(sigue).toBe(esperados.length > 1);
  },
);

test('a task that is taken over with the app in front gets its service back', async () => {
  const app = await aMitadDeClase();
  // Has to come after the last `arrancar()`: the reset gives `react-native` a new instance too,
  // and `retomarMotor` reads the state from that one.
  require('react-native').AppState.currentState = 'active';
  await app.recuperarGrabacionHuerfana();
  expect(mockTelefono.arranques).toBe(2);
});

test.each([
  ['nobody', null],
  ['somebody else', { id: 2, email: 'otra@kovri.test' }],
])('a task that finds %s signed in ends itself', async (_quien, user) => {
  // The point is saved before the owner is checked. Recovery then finds that the owner is not
  // signed in, stops the task and packs the point into a segment that nobody else's session sends.
  const app = await aMitadDeClase();
  app.useAuthStore.setState({ user });
  await app.recibirPosiciones([en(1)]);
  expect([mockTelefono.tarea, app.estado().grabacion, rutas()]).toEqual([false, null, []]);
});

// The account is the same, so the recording goes on and its point is packed. The segment belongs
// to identity 102 and waits while 103 is active.
test('as another identity the route is kept, and no position is sent', async () => {
  const app = await aMitadDeClase();
  app.useAuthStore.setState({ identidadActiva: { id: 103 } });
  await app.recibirPosiciones([en(1)]);
  expect([app.estado().tramos.length, rutas()]).toEqual([1, []]);
});

test('logout stops the task although the store cannot be read', async () => {
  await aMitadDeClase();
  // Set before the new start, whose store has yet to be read. `abandonarCaptura` then falls back
  // to `detenerMotor` alone.
  mockTelefono.ilegible = true;
  await arrancar().abandonarCaptura();
  expect(mockTelefono.tarea).toBe(false);
});

test('a second class takes the place of the first, whose points go out with its route left open', async () => {
  mockTelefono.permisoFondo = false;
  const app = arrancar();
  await app.iniciarCaptura(7);
  mockTelefono.watch!(en(1));
  mockTelefono.permisoFondo = true;
  // The calls queue up in this order. Starting 8 packs the point of 7 without closing, so the
  // later `finalizarCaptura(7, true)` finds 8 being recorded and does nothing. The slow stop must
  // have finished before the task starts, or it would end the recording of 8.
  await Promise.all([app.iniciarCaptura(8), app.finalizarCaptura(7, true), pasar()]);
  await pasar();
  expect(tramos()).toEqual([[7, 0, [1], undefined]]);
  expect([app.grabacionActivaDe(8), mockTelefono.tarea, mockTelefono.watch]).toEqual([true, true, null]);
});

// The first pass sent segment 0, and point 2 came within 30 s and stayed in the buffer. Starting
// class 7 again restarts only the source; a new recording would reset `nextSeq` to 0 and use that
// number twice.
test('a second start of the same class keeps its points and its count', async () => {
  const app = await aMitadDeClase();
  await app.recibirPosiciones([en(1)]);
  await app.recibirPosiciones([en(2)]);
  const otra = arrancar();
  await otra.iniciarCaptura(7);
  expect(otra.estado().grabacion).toMatchObject({ nextSeq: 1, buffer: [[40, -3, 2]] });
});

// The recording is already in the store when the watch fails, so `iniciarCaptura` has to discard
// it again.
test('a start that finds no source leaves no recording', async () => {
  Object.assign(mockTelefono, { permisoFondo: false, sinWatch: true });
  const app = arrancar();
  expect(await app.iniciarCaptura(7)).toBe(false);
  expect(app.estado().grabacion).toBeNull();
});

test('a long buffer closes with its last segment', async () => {
  const app = arrancar();
  await app.iniciarCaptura(7);
  // Goes straight to the store, past the packing that `anotar` does at four points, so the buffer
  // really grows to 1100.
  for (let i = 0; i < 1100; i++) app.estado().addPunto([40, -3, i]);
  await app.solicitarCierreRecorrido(7);
  // This phone does not record class 8, so its closing segment is numbered with the clock in
  // seconds: 09:00:00 UTC on the test's date is 1_773_133_200.
  await app.solicitarCierreRecorrido(8);
  await pasar();
  expect(tramos().map(([clase, seq, puntos, cerrar]) => [clase, seq, puntos.length, cerrar])).toEqual([
    [7, 0, 500, undefined],
    [7, 1, 500, undefined],
    [7, 2, 100, true],
    [8, 1_773_133_200, 0, true],
  ]);
});

test.each([
  ['the same account sends them', YO, 1],
  ['another account discards them', { id: 2, email: 'otra@kovri.test' }, 0],
])('logout ends the recording and keeps its points: %s', async (_caso, user, enviados) => {
  const app = arrancar();
  await app.iniciarCaptura(7);
  app.estado().addPunto([40, -3, 1]);
  // The session is gone before the clean-up runs, so the segment must take its owner and identity
  // from the recording, not from who is signed in.
  app.useAuthStore.getState().logout();
  await app.abandonarCaptura();
  await pasar();
  expect(mockTelefono.tarea).toBe(false);
  expect(app.estado()).toMatchObject({
    grabacion: null,
    tramos: [{ ownerEmail: 'yo@kovri.test', identidadId: 102, cerrar: false }],
  });

  app.useAuthStore.setState({ user, accessToken: 'token', identidadActiva: { id: 102 } });
  await pasar();
  // The queue ends up empty in both cases; only the number of requests tells sending from
  // discarding.
  expect([tramos().length, app.estado().tramos]).toEqual([enviados, []]);
});

test('a refused segment holds up no other, and is told once, when the app is in front', async () => {
  const app = arrancar();
  const { AppState } = require('react-native');
  const { showToast } = require('@/shared/ui/feedback/showToast');
  const intentos: number[] = [];
  // The answer depends on the number: 0 and 3 are refused, 1 counts as sent because 409 means the
  // platform has it, 2 is accepted, and 4, the empty closing one, is refused too.
  mockTelefono.responde = (_ruta, { seq }) => (intentos.push(seq), [403, 409, 200, 403][seq] ?? 403);
  await app.iniciarCaptura(7);
  for (const segundo of [1, 2, 3, 4]) {
    app.estado().addPunto([40, -3, segundo]);
    // Just over the 30 s of the drain interval, so each point leaves in a segment of its own.
    await pasar(30_001);
  }
  await app.finalizarCaptura(7, true);
  await pasar(300_000);
  expect(intentos).toEqual([0, 1, 2, 3, 4]);

  AppState.currentState = 'background';
  app.avisarRechazos();
  // Segment 4 was refused as well, but it has no points to lose and is dropped without a word.
  expect(app.estado().tramos.map(({ seq }) => seq)).toEqual([0, 3]);
  AppState.currentState = 'active';
  app.avisarRechazos();
  expect(showToast.mock.calls).toEqual([['No se pudo guardar parte del recorrido de una clase.', 'warning']]);
  expect(app.estado().tramos).toEqual([]);
});

// Nothing waits between the starts, so the key must be on the disk before the request goes out.
// Otherwise the second run would make a new one.
test('the start of a class carries one key, also straight after a restart', async () => {
  await arrancar().postInicioClase(7, 100, true);
  await arrancar().postInicioClase(7, 100, true);
  await arrancar().postInicioClase(8, 100, true);
  const [una, otra, deOtraClase] = mockTelefono.enviado.map(([, body]) => body.idempotency_key);
  expect(otra).toBe(una);
  expect(deOtraClase).not.toBe(una);
});
