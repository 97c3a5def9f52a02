/**
 * Every queue of the app through the same bad weather. Queue, services, client, session and storage are the real ones;
 * the line is steered. It stands above the areas, as `startup.ts` does, since it needs them all.
 */
import type { WireRequest } from '@/shared/api/transport';

const mockSend = jest.fn();
const mockDialog = jest.fn(async (_title: string, _text: string) => {});
const mockToast = jest.fn();
jest.mock('@/shared/api/transport', () => ({ send: mockSend }));
jest.mock('@/shared/ui/feedback/dialogos', () => ({ avisarDialogo: mockDialog }));
jest.mock('@/shared/ui/feedback/showToast', () => ({ showToast: mockToast }));
jest.mock('@/shared/native-safe/random', () => ({
  random: { uuid: () => String(Math.random()), bytes: (length: number) => new Uint8Array(length) },
}));
const mockListeners = new Set<(state: object) => void>();
// One bar of coverage: the phone believes that it is connected.
jest.mock('@/shared/native-safe/network', () => ({
  network: {
    current: async () => ({ connected: true }),
    watch: (listener: () => void) => void mockListeners.add(listener),
  },
}));
jest.mock('@/shared/native-safe/files', () => ({
  files: {
    find: async (_folder: string, name: string) => name,
    size: async () => 1,
    copy: async () => {},
    remove: async () => {},
  },
}));

/** Each start of the app loads its modules anew. */
const load = (file: string) => jest.requireActual(`@/${file}`);
const pass = (seconds = 0) => jest.advanceTimersByTimeAsync(seconds * 1000);

const OWNER = 'ana@kovri.test';
const OTHER = 'luis@kovri.test';
const PNG = 'data:image/png;base64,AAAA';

type Reply = [status: number, body?: unknown];

interface Queue {
  /** Its module, the name under which it is stored, and the field that holds its entries. */
  place: [file: string, name: string, field: string];
  /** What the user does to make an entry. */
  enter(module: any): unknown;
  /** What its screens add once the app has started. */
  open?(module: any): void;
  path: RegExp;
  /** By what the platform knows a write again. */
  key(body: any): unknown;
  /** The platform's answer, when it is not an empty 200. `again`: it held that write already. */
  reply?(body: any, again: boolean): Reply;
  /** Where it does not end as `USUAL` says. Null: the queue's own tests hold that case. */
  ends: Partial<Record<Case, Partial<Ending> | null>>;
}

interface Ending {
  /** The failures that the stored entry has counted when the weather clears; null when it has left by then. */
  counted: number | null;
  /** In the end: as whom each write that the platform holds was made, and whether the phone still holds the entry. */
  written: string[];
  kept: boolean;
  dialogs: string[];
  toast?: string;
}

const SENT: Ending = { counted: 0, written: [OWNER], kept: false, dialogs: [] };

const USUAL = {
  'no answer': SENT,
  'a lost answer': SENT,
  'a failed refresh': SENT,
  'a lapsed session': SENT,
  '429': SENT,
  '500': SENT,
  'a refusal': { ...SENT, counted: null, written: [] },
  'the app ended in the middle': SENT,
  'another account': SENT,
  'a session that has just ended': SENT,
  'a filtered network': { ...SENT, counted: null },
};
type Case = keyof typeof USUAL;

const DISCARDED = {
  counted: null,
  written: [],
  toast: 'Se descartó una firma pendiente de otra cuenta de este dispositivo',
};
const waitsForUser = (counted: number) => ({ counted, written: [], kept: true });

const signature = (alumno: object | null, path: RegExp, who: string): Queue => ({
  place: ['features/clase/jobs/firmas/colaSesiones', 'sesiones-firma-store', 'pendientes'],
  enter: (cola) => cola.entregarFirmaSesion({ idSesion: 3, cursoNombre: 'CAP' }, alumno, PNG),
  path,
  key: (body) => body.signedAtClient,
  reply: (_body, again) => (again ? [409, { error: 'ya_firmada' }] : [200, {}]),
  ends: {
    'a refusal': { dialogs: [`Firma de ${who} (10/03 10:00): No vale`] },
    'another account': DISCARDED,
    'a session that has just ended': DISCARDED,
  },
});

const clock = (name: string, store: string, path: RegExp, ends: Queue['ends']): Queue => ({
  place: [`features/fichaje/jobs/${name}`, store, 'pendingEventos'],
  enter(module) {
    const datos = { alumno: { inscripcionId: 5, cursoId: 1 }, fecha: '2026-03-10', tipo: 'entrada' };
    const { crearEvento } = load('features/fichaje/rules/evento');
    return module[name].fichar(crearEvento({ ...datos, metodo: 'firma' }, new Date(), 'uuid'), 'Eva Gil');
  },
  path,
  key: (body) => body.eventos[0].clientUuid,
  reply: ({ eventos: [{ clientUuid }] }, again) => [
    200,
    { resultados: [{ clientUuid, status: again ? 'duplicado' : 'creado' }] },
  ],
  ends,
});

const BY_DEVICE = { written: ['the kiosk'] };

const QUEUES = {
  "a student's test": {
    place: ['features/aula/base/jobs/pendientes', 'aula-pendientes', 'pendientes'],
    enter: (cola) =>
      cola.entregarTest({ client_test_uuid: 'uuid', finalizado_at: new Date().toISOString() }, false),
    path: /\/aula\/test\/finalizar/,
    key: (body) => body.client_test_uuid,
    reply: (_body, again) => [200, { score: 1, total: 1, ya_registrado: again }],
    ends: {
      'a refusal': { dialogs: ['La plataforma no ha aceptado el test que terminaste el 10/03/2026.'] },
    },
  },
  "a card's grade": {
    place: ['features/aula/base/jobs/pendientes', 'aula-pendientes', 'pendientes'],
    enter: (cola) => cola.entregarNota({ client_action_uuid: 'uuid', pregunta_id: 1, session_id: 9 }),
    path: /\/aula\/flashcards\/grade/,
    key: (body) => body.client_action_uuid,
    ends: {
      'no answer': null,
      'a refusal': { dialogs: ['La plataforma no ha aceptado una parte de tu repaso de flashcards.'] },
    },
  },
  'a segment of a route': {
    place: ['features/recorrido/jobs/colaTramos', 'recorrido-store', 'tramos'],
    enter() {
      const store = load('features/recorrido/store').useRecorridoStore.getState();
      store.startGrabacion(7, { ownerEmail: OWNER, identidadId: 1 });
      store.addPunto([40, -3, 1]);
      store.empaquetarBuffer(true);
    },
    path: /\/clases\/7\/recorrido$/,
    key: (body) => body.seq,
    reply: (_body, again) => [again ? 409 : 200],
    ends: {
      'a refusal': null,
      'another account': null,
      'a session that has just ended': { counted: null, written: [] },
    },
  },
  "a class's signature": {
    place: ['features/clase/jobs/firmas/colaClases', 'clases-firma-store', 'pendientes'],
    enter: (cola) => cola.entregarFirmaClase(7, 'Eva Gil', PNG),
    path: /\/clases\/7\/asistencia$/,
    key: (body) => body.idempotency_key,
    ends: {
      'a refusal': { dialogs: ['Firma de Eva Gil (10/03 10:00): No vale'] },
      'another account': DISCARDED,
      'a session that has just ended': DISCARDED,
    },
  },
  "an instructor's signature of a session": signature(null, /\/sesiones\/3\/firma$/, 'CAP'),
  "a student's signature of a session": signature(
    { id_inscripcion: 5, nombre: 'Eva Gil' },
    /\/sesiones\/3\/firma-alumno$/,
    'Eva Gil',
  ),
  'a tap of the working day': {
    place: ['features/jornada/jobs/ficharJornada', 'jornada-oficina-store', 'pendingEventos'],
    enter: (cola) =>
      cola.ficharJornada({ clientUuid: 'uuid', tipo: 'entrada', horaPulsacion: '2026-03-10T10:00:00+01:00' }),
    path: /\/personal\/fichajes$/,
    key: (body) => body.clientUuid,
    reply: (_body, again) => (again ? [409, { error: 'ya_dentro' }] : [200]),
    ends: {
      '429': null,
      'a refusal': { dialogs: ['No se pudo registrar tu entrada del 10/03/2026 a las 10:00.'] },
      'another account': null,
      // It is made only while somebody is signed in.
      'a session that has just ended': { counted: null, written: [] },
    },
  },
  'a roll': {
    place: ['features/asistencia/jobs/guardarLista', 'asistencia-store', 'pendingActions'],
    enter(cola) {
      const alumnos = [{ id_inscripcion: 5, estado: 'presente' }];
      return cola.guardarLista(
        { cursoId: 1, sesionId: 2, alumnos, ownerEmail: OWNER },
        Promise.resolve(null),
      );
    },
    // It is saved by a path of its own, and by another from the queue.
    path: /\/asistencia\/(sync|1\/sesion\/2)$/,
    key: ({ actions, registros }) => (registros ?? actions[0].payload.registros)[0].id_inscripcion,
    reply: ({ actions }) => [
      200,
      { processedActions: actions?.map(({ localId }: any) => ({ localId, status: 'success' })) },
    ],
    // Only a verdict on the roll itself counts against it.
    ends: { 'a refusal': SENT, 'another account': null },
  },
  "a course's clock on a phone": clock('colaProfesor', 'fichaje-profesor-store', /\/formacion\/fichajes$/, {
    'a refusal': { dialogs: ['No se pudo registrar la entrada de Eva Gil del 10/03/2026 a las 10:00.'] },
    'another account': null,
  }),
  "a course's clock on the kiosk": clock('colaKiosko', 'fichaje-kiosko-store', /\/kiosko\/fichajes$/, {
    'no answer': null,
    'a lost answer': BY_DEVICE,
    // It has no session, and is nobody's.
    'a failed refresh': { ...BY_DEVICE, counted: null },
    'a lapsed session': { ...BY_DEVICE, counted: null },
    '429': BY_DEVICE,
    '500': null,
    'a refusal': null,
    'the app ended in the middle': BY_DEVICE,
    'another account': { ...BY_DEVICE, counted: null },
    'a session that has just ended': { ...BY_DEVICE, counted: null },
    'a filtered network': { ...BY_DEVICE, counted: null },
  }),
  'a contact': {
    place: ['features/contactos/jobs/cola', 'contactos-offline-storage', 'pendingContacts'],
    enter: (cola) => cola.crearContacto({ nombre_completo: 'EVA GIL', telefono: '600000001' }, true),
    path: /\/contactos(\/sync)?$/,
    // It has no key: the platform's check for duplicates guards it, and the user decides on its red row.
    key: ({ contacts, telefono }) => telefono ?? contacts[0].telefono,
    reply({ contacts }, again) {
      const { localId } = contacts?.[0] ?? {};
      return [
        200,
        again ? { duplicates: [{ localId }] } : { results: [{ localId, status: 'created', id_contacto: 6 }] },
      ];
    },
    ends: {
      'a lost answer': { kept: true },
      '500': null,
      'a refusal': waitsForUser(3),
      'the app ended in the middle': { kept: true },
      'another account': null,
      // It waits for the internet, as the phone finds it.
      'a filtered network': { counted: 0 },
    },
  },
  "a procedure's draft": {
    place: ['features/gestoria/jobs/guardado/cola', 'tramite-captura-store', 'borradores'],
    open: (cola) => cola.abrirCaptura('nuevo', () => {}),
    enter(cola) {
      const { crearBorradorInicial } = load('features/gestoria/rules/borrador');
      const borrador = crearBorradorInicial({ tramiteId: 9, pasosPendientes: null, nfcDisponible: false }, 0);
      const { setBorrador } = load('features/gestoria/store').useTramiteCapturaStore.getState();
      setBorrador({ ...borrador, clave: 'nuevo', comprador: { personaId: 4, nombre: 'EVA' } });
      return cola.guardarBorrador('nuevo');
    },
    // Its own tests follow the creation; this one has its procedure already, and is repeated by itself.
    path: /\/gestoria\/tramites\/9/,
    key: (body) => JSON.stringify(body),
    ends: {
      'no answer': null,
      'a lost answer': { counted: 1 },
      'a failed refresh': null,
      'a lapsed session': { counted: 1 },
      '429': waitsForUser(2),
      '500': null,
      'a refusal': null,
      'the app ended in the middle': null,
      'another account': { counted: 1 },
      'a session that has just ended': { counted: 1 },
    },
  },
  'an invoice capture': {
    place: ['features/finanzas/compras/jobs/captura/subirAhora', 'finance-capturas', 'capturas'],
    enter(cola) {
      const principal = { uri: 'a.jpg', mime: 'image/jpeg', nombre: 'a.jpg' };
      return cola.subirAhora({ ficheros: { principal, extras: [] }, empresa: 'faro' }, () => false);
    },
    path: /\/recibidas$/,
    // It has no key: every failure counts, and an invoice that is there already is the user's to look at.
    key: (form) => form.get('empresa'),
    reply: (_form, again) => [again ? 409 : 200, { factura_id: 4, ...(again && { error: 'ya_registrada' }) }],
    ends: {
      'no answer': waitsForUser(5),
      'a lost answer': { kept: true, toast: 'Una captura necesita tu decisión en la bandeja' },
      '429': waitsForUser(5),
      '500': waitsForUser(5),
      'a refusal': waitsForUser(5),
      'the app ended in the middle': { kept: true, toast: 'Una captura necesita tu decisión en la bandeja' },
      'another account': {},
    },
  },
  'an action without a queue of its own': {
    place: ['shared/offline/useSyncStore', 'sync-storage', 'pendingActions'],
    enter: (cola) => cola.useSyncStore.getState().addPendingAction({ id: 7, type: 'nota' }),
    path: /\/mobile\/sync$/,
    key: (body) => body.pendingActions[0].id,
    reply: () => [200, { processedActions: [{ localId: 7 }] }],
    // It counts every failure up to three, and nothing follows from that.
    ends: {
      'no answer': { counted: 3 },
      'a lost answer': { counted: 1 },
      'a failed refresh': { counted: 3 },
      'a lapsed session': { counted: 1 },
      '429': { counted: 3 },
      '500': { counted: 3 },
      'a refusal': null,
      'the app ended in the middle': { counted: 1 },
      'another account': { counted: 1 },
      // It waits for the internet, as the phone finds it.
      'a filtered network': { counted: 2 },
    },
  },
} satisfies Record<string, Queue>;

interface Weather {
  /** What becomes of the queue's write, in place of its usual answer. `take` lets the platform carry it out. */
  write?(take: () => Reply): Reply | null | Promise<Reply>;
  /** The access token has expired, and its refresh is answered with this status. */
  refresh?: number;
  /** The answer to the read of a student's token. */
  access?: Reply;
}

let queue: Queue;
let weather: Weather;
/** Who made each write that the platform holds, by its key. */
let written: Map<unknown, string>;
let tries: number;

/** Null is no answer. A token is the e-mail of whoever holds it. */
function platform({ method, url, headers, body: sent }: WireRequest): Reply | null | Promise<Reply> {
  const body = typeof sent === 'string' ? JSON.parse(sent) : sent;
  const bearer = headers.Authorization?.replace('Bearer ', '');
  const session = (email = bearer): Reply => [
    200,
    { accessToken: email, refreshToken: email, user: { id: email === OWNER ? 1 : 2, email } },
  ];
  if (url.endsWith('/auth/login')) return session(body.email);
  if (url.endsWith('/auth/refresh')) return weather.refresh ? [weather.refresh] : session(body.refreshToken);
  if (weather.refresh && bearer) return [401];
  if (url.endsWith('/auth/select-identidad')) return session();
  if (url.endsWith('/aula/acceso')) return weather.access ?? [200, { token: 'aula' }];
  if (method === 'GET' || !queue.path.test(url)) return null;

  function take(): Reply {
    const again = written.has(queue.key(body));
    if (!again) written.set(queue.key(body), bearer ?? 'the kiosk');
    return queue.reply?.(body, again) ?? [200, {}];
  }
  tries += 1;
  return weather.write ? weather.write(take) : take();
}

/** The app begins anew, with what its phone holds. */
async function start() {
  // `clearAllTimers` also turns the clock back, which would hide a key that is made of the time of sending.
  const now = Date.now();
  jest.clearAllTimers();
  mockListeners.clear();
  jest.setSystemTime(now);
  jest.resetModules();
  const module = load(queue.place[0]);
  queue.open?.(module);
  await pass();
  return module;
}

/** Both accounts work as an identity of the same id: only the account tells them apart. */
async function signIn(email: string) {
  const { useAuthStore, elegirIdentidad, identidadAcordada } = load('shared/session/useAuthStore');
  await useAuthStore.getState().login({ email, password: 'x' });
  elegirIdentidad({ id: 1, tipo: 'profesor' });
  await identidadAcordada();
}

/** An entry is made, and has its first try. */
async function enter(during: Weather) {
  const module = await start();
  await signIn(OWNER);
  weather = during;
  void queue.enter(module);
  await pass(3);
}

/** What the phone says of its network: the root layout hands the second part on to the query cache. */
function report(connected: boolean, reachable = connected) {
  jest.requireActual('@tanstack/react-query').onlineManager.setOnline(reachable);
  mockListeners.forEach((tell) => tell({ connected, reachable, type: connected ? 'wifi' : 'none' }));
}

/** An hour in which the network comes back again and again: more passes than any queue has attempts. */
async function anHour(during: Weather, reachable = true) {
  weather = during;
  for (let i = 0; i < 24; i += 1) {
    report(false);
    report(true, reachable);
    await pass(150);
  }
}

/** The failures of the entry on the device; null without one. */
async function counted(): Promise<number | null> {
  const [, name, field] = queue.place;
  const stored = await load('shared/storage/secureMmkv').secureQueue.getItem(name);
  const [entry] = Object.values<any>(stored?.state[field] ?? []);
  return entry ? (entry.retries ?? entry.intentos ?? entry.guardado?.intentos ?? 0) : null;
}

const SILENCE: Weather = { write: () => null };

/** What a screen makes of such an answer to the first try is its journey's matter: this entry waits already. */
const answered = (status: number) => async () => {
  await enter(SILENCE);
  await anHour({ write: () => [status, { message: 'No vale' }] });
};

const CASES: Record<Case, () => Promise<void>> = {
  async 'no answer'() {
    await enter(SILENCE);
    await anHour(SILENCE);
  },
  'a lost answer': () => enter({ write: (take) => (take(), null) }),
  // As the answer to the write itself, a 400 would refuse it.
  async 'a failed refresh'() {
    await enter({ refresh: 400 });
    await anHour({ refresh: 400 });
  },
  async 'a lapsed session'() {
    await enter({ refresh: 403 });
    await anHour({ refresh: 403 });
  },
  '429': answered(429),
  '500': answered(500),
  'a refusal': answered(422),
  async 'the app ended in the middle'() {
    await enter({ write: (take) => (take(), new Promise(() => {})) });
    weather = SILENCE;
    await start();
  },
  async 'another account'() {
    await enter(SILENCE);
    await signIn(OTHER);
    await anHour({});
  },
  // The form was still open. Its first try finds nobody signed in.
  async 'a session that has just ended'() {
    const module = await start();
    await signIn(OWNER);
    load('shared/session/useAuthStore').useAuthStore.getState().logout();
    void queue.enter(module);
    await pass(3);
    await signIn(OTHER);
    await anHour({});
  },
  // The phone is connected, but Android's own test of the internet never gets an answer.
  async 'a filtered network'() {
    await enter(SILENCE);
    report(false);
    await pass(600);
    await anHour({}, false);
  },
};

/** The weather clears, with the entry's owner at work. */
async function ending(): Promise<Ending> {
  const meanwhile = await counted();
  weather = {};
  if (load('shared/session/useAuthStore').useAuthStore.getState().user?.email !== OWNER) await signIn(OWNER);
  await anHour({});
  return {
    counted: meanwhile,
    written: [...written.values()],
    kept: (await counted()) !== null,
    dialogs: mockDialog.mock.calls.map(([, text]) => text),
  };
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 10) });
  jest.clearAllMocks();
  localStorage.clear();
  [weather, written, tries] = [{}, new Map(), 0];
  // A phone's form takes a file by its description.
  globalThis.FormData = class extends Map {
    append = this.set;
  } as never;
  mockSend.mockImplementation(async (request: WireRequest) => {
    const { ApiError } = load('shared/api/ApiError');
    const [status, body] = (await platform(request)) ?? [];
    if (status === 200) return { status, headers: {}, data: body };
    throw new ApiError('Ha fallado', status ? { status, headers: {}, body } : null);
  });
});

describe.each(Object.entries<Queue>(QUEUES))('%s', (_name, one) => {
  it.each((Object.keys(CASES) as Case[]).filter((name) => one.ends[name] !== null))('%s', async (name) => {
    queue = one;
    const { toast, ...expected }: Ending = { ...USUAL[name], ...one.ends[name] };
    await CASES[name]();
    expect(await ending()).toEqual(expected);
    if (toast) expect(mockToast.mock.calls.map(([text]) => text)).toContain(toast);
    // It is sent again after a lost answer, and did not just leave.
    if (name === 'a lost answer' || name === 'the app ended in the middle') expect(tries).toBeGreaterThan(1);
  });
});

it.each<[string, Reply]>([
  ['cannot be read', [200, '<html>']],
  ['is refused', [403]],
])("a student's test waits while the answer that should bring her token %s", async (_name, access) => {
  queue = QUEUES["a student's test"];
  await enter({ access });
  await anHour({ access });
  expect(await ending()).toEqual(SENT);
});

it('a refusal that comes when another account has signed in is told to its owner', async () => {
  queue = QUEUES["a card's grade"];
  let answer = (_reply: Reply) => {};
  await enter({ write: () => new Promise((resolve) => (answer = resolve)) });
  await signIn(OTHER);
  answer([422]);
  await anHour({ write: () => [422] });
  expect([await counted(), mockDialog.mock.calls.length]).toEqual([0, 0]);
  await signIn(OWNER);
  await pass(1);
  expect([await counted(), mockDialog.mock.calls.length]).toEqual([null, 1]);
});

/** `change`: at which of its writes somebody else signs in. */
it.each<[string, { change: number; writes: number }, keyof typeof QUEUES, (cola: any) => unknown]>([
  [
    'contacts that exist and lack some fields',
    { change: 2, writes: 3 },
    'a contact',
    (cola) =>
      ['1', '2'].map((telefono) =>
        cola.crearContacto({ nombre_completo: 'EVA', telefono, email: 'eva@kovri.test' }, false),
      ),
  ],
  [
    'the pages of an invoice',
    { change: 1, writes: 3 },
    'an invoice capture',
    (cola) => {
      const [principal, ...extras] = ['1', '2', '3'].map((uri) => ({ uri, mime: 'image/jpeg', nombre: uri }));
      return cola.subirAhora({ ficheros: { principal, extras }, empresa: 'faro' }, () => false);
    },
  ],
])('%s go out as nobody but their owner', async (_what, { change, writes }, name, enterAll) => {
  const reply = ({ contacts }: any): Reply => [
    200,
    {
      factura_id: 4,
      results: contacts?.map(({ localId }: any, i: number) => ({
        localId,
        status: 'created',
        id_contacto: i + 1,
      })),
    },
  ];
  queue = { ...QUEUES[name], enter: enterAll, path: /./, key: () => written.size, reply };
  const write = async (take: () => Reply) => {
    const answer = take();
    if (written.size === change) await signIn(OTHER);
    return answer;
  };
  await enter({ write });
  await anHour({ write });
  expect([...written.values()]).toEqual(Array(change).fill(OWNER));
  await signIn(OWNER);
  await anHour({});
  expect([...written.values()]).toEqual(Array(writes).fill(OWNER));
});

it.each([
  [10, [20, 10, 5, 5, 5, 5]],
  [40, [20, 10, 5, 3, 2, ...Array(20).fill(1)]],
])("a clock's events get through a line that takes %s seconds for each", async (seconds, requests) => {
  queue = QUEUES["a course's clock on a phone"];
  const module = await start();
  await signIn(OWNER);
  const { crearEvento } = load('features/fichaje/rules/evento');
  weather = SILENCE;
  for (let inscripcionId = 1; inscripcionId <= 20; inscripcionId += 1) {
    const datos = { alumno: { inscripcionId, cursoId: 1 }, fecha: '2026-03-10', tipo: 'entrada' };
    void module.colaProfesor.fichar(
      crearEvento({ ...datos, metodo: 'firma' }, new Date(), `${inscripcionId}`),
      'Eva',
    );
  }
  await pass(1);
  const sizes: number[] = [];
  const usual = mockSend.getMockImplementation()!;
  mockSend.mockImplementation(async (request: WireRequest) => {
    const { eventos } = JSON.parse(String(request.body ?? '{}'));
    if (!eventos) return usual(request);
    sizes.push(eventos.length);
    if (eventos.length * seconds * 1000 > request.timeout) {
      const { ApiError } = load('shared/api/ApiError');
      throw new ApiError('Ha tardado demasiado', null, { timedOut: true });
    }
    const resultados = eventos.map(({ clientUuid }: any) => ({ clientUuid, status: 'creado' }));
    return { status: 200, headers: {}, data: { resultados } };
  });
  await anHour({});
  expect([sizes, await counted()]).toEqual([requests, null]);
});

it.each([
  ["a class's signature", 500],
  ['an invoice capture', 422],
] as const)('%s that is refused while its owner signs out waits for them', async (name, status) => {
  queue = QUEUES[name];
  let answer = (_reply: Reply) => {};
  await enter({ write: () => new Promise((resolve) => (answer = resolve)) });
  load('shared/session/useAuthStore').useAuthStore.getState().logout();
  answer([status]);
  await pass(1);
  expect(await counted()).not.toBeNull();
});
