import type { WireRequest } from '@/shared/api/transport';

import type { BorradorTramite, ResultadoGuardado, TipoDocumentoTramite } from '../types';

/** What outlives the app. */
const mockTelefono = { disco: null as unknown, lleno: false, conectado: true, archivos: new Set<string>() };
const mockSend = jest.fn();
jest.mock('@/shared/api/transport', () => ({ send: mockSend }));
jest.mock('@/shared/ui/feedback/dialogos', () => ({}));
jest.mock('@/shared/native-safe/network', () => ({
  network: { current: async () => ({ connected: mockTelefono.conectado }), watch: () => () => {} },
}));
jest.mock('@/shared/native-safe/files', () => ({
  files: {
    find: async (_carpeta: string, nombre: string) => (mockTelefono.archivos.has(nombre) ? nombre : null),
    size: async () => 1,
    remove: async (uri: string) => void mockTelefono.archivos.delete(uri),
  },
}));
jest.mock('@/shared/storage/secureMmkv', () => ({
  secureQueue: {
    getItem: async () => mockTelefono.disco,
    async setItem(_nombre: string, valor: object) {
      if (mockTelefono.lleno) throw new Error('full');
      mockTelefono.disco = JSON.parse(JSON.stringify(valor));
    },
  },
}));

const INCIERTA = 'No se sabe si el trámite llegó a crearse. Compruébalo en la web antes de reintentar.';
const pasan = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

function documento(tipo: TipoDocumentoTramite, ...nombres: string[]) {
  nombres.forEach((nombre) => mockTelefono.archivos.add(nombre));
  const paginas = nombres.map((uri) => ({ uri, name: uri, type: 'image/jpeg' as const }));
  return { tipo, paginas, subido: false };
}

/** The requests so far: "crear", "partes", "detalle", or the name of a page. */
let pedidas: string[];
/** What the platform does in place of its usual answer, by request. */
let guion: Record<string, (() => unknown) | undefined>;
let cuerpos: Record<string, unknown>;

function nombreDe({ method, body }: WireRequest) {
  if (body instanceof FormData) return (body.get('file') as unknown as { name: string }).name;
  return { POST: 'crear', PATCH: 'partes' }[method] ?? 'detalle';
}

/** Holds a request's answer back until the function that it gives is called. */
function retener(nombre: string) {
  let soltar = () => {};
  guion[nombre] = () => new Promise<void>((resolve) => (soltar = resolve));
  return async () => {
    guion[nombre] = undefined;
    soltar();
    await pasan();
  };
}

/** The app begins anew, with what its phone holds, and a capture of the draft opens. */
async function arrancar(nuevo?: Partial<BorradorTramite>) {
  jest.clearAllTimers();
  jest.resetModules();
  const { ApiError } = jest.requireActual<typeof import('@/shared/api/ApiError')>('@/shared/api/ApiError');
  const { useAuthStore } = jest.requireActual<typeof import('@/shared/session/useAuthStore')>(
    '@/shared/session/useAuthStore',
  );
  const { crearBorradorInicial } =
    jest.requireActual<typeof import('../rules/borrador')>('../rules/borrador');
  const { useTramiteCapturaStore } = jest.requireActual<typeof import('../store')>('../store');
  const cola = jest.requireActual<typeof import('./cola')>('./cola');
  const store = useTramiteCapturaStore.getState();
  const como = (id: number) =>
    useAuthStore.setState({ user: { id: 1, email: 'yo@kovri.test' }, identidadActiva: { id } as never });
  await pasan();
  como(1);
  if (nuevo)
    store.setBorrador({
      ...crearBorradorInicial({ tramiteId: null, pasosPendientes: null, nfcDisponible: false }, 0),
      comprador: { personaId: 4, nombre: 'ANA' },
      documentos: [documento('ficha_tecnica', 'f1'), documento('contrato', 'c1', 'c2')],
      ...nuevo,
    });
  const resultados: ResultadoGuardado[] = [];
  const abrir = () => cola.abrirCaptura('nuevo', (resultado) => resultados.push(resultado));

  return {
    store,
    como,
    resultados,
    abrir,
    cerrar: abrir(),
    conectar: () => cola.alConectar('nuevo'),
    guardado: () => store.getBorrador('nuevo')?.guardado,
    cambiar: (cambios: Partial<BorradorTramite>) => store.patchBorrador('nuevo', cambios),
    async guardar(confirmado = false) {
      void cola.guardarBorrador('nuevo', confirmado);
      await pasan();
    },
    falla:
      (status: number | null, body: object = {}, sessionFailed = false) =>
      () => {
        throw new ApiError('Ha fallado', status === null ? null : { status, headers: {}, body }, {
          sessionFailed,
        });
      },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  Object.assign(mockTelefono, { disco: null, lleno: false, conectado: true, archivos: new Set() });
  // A phone's form takes a file by its description.
  globalThis.FormData = class extends Map {
    append = this.set;
  } as never;
  [pedidas, guion, cuerpos] = [[], {}, {}];
  mockSend.mockImplementation(async (request: WireRequest) => {
    const nombre = nombreDe(request);
    pedidas.push(nombre);
    if (typeof request.body === 'string') cuerpos[nombre] = JSON.parse(request.body);
    const usual = { tramite_id: 9, gestion_id: 90, pasos_pendientes: [nombre] };
    return { status: 200, headers: {}, data: (await guion[nombre]?.()) ?? usual };
  });
});

it('saves a draft once, and then drops it with its pages', async () => {
  const app = await arrancar({ contratoAccion: 'firma_whatsapp', firmaRoles: ['vendedor'] });
  await Promise.all([app.guardar(), app.guardar()]);
  expect(pedidas.join(' ')).toBe('crear f1 c1 c2 detalle');
  expect(app.resultados).toEqual([
    {
      tramiteId: 9,
      gestionId: 90,
      firmaRoles: ['vendedor'],
      pasosPendientes: ['detalle'],
      checklist: null,
      noGuardado: [],
    },
  ]);
  expect(mockTelefono).toMatchObject({ disco: { state: { borradores: {} } }, archivos: new Set() });
  expect(app.guardado()).toBeUndefined();
});

it('without a connection it pauses 4, 8, 16 and 30 s, sends no creation, and starts 2.5 s after it returns', async () => {
  mockTelefono.conectado = false;
  const app = await arrancar({});
  await app.guardar();
  for (const [i, pausa] of [4000, 8000, 16_000, 30_000, 30_000].entries()) {
    await pasan(pausa - 1);
    expect(app.guardado()).toMatchObject({ estado: 'error', errorEsRed: true, intentos: i + 1 });
    await pasan(1);
  }
  mockTelefono.conectado = true;
  app.conectar();
  await pasan(2499);
  expect(pedidas).toEqual([]);
  await pasan(1);
  expect(app.resultados).toHaveLength(1);
});

it('retries only while its capture is open', async () => {
  const app = await arrancar({});
  guion.c2 = app.falla(null);
  await app.guardar();
  app.cerrar();
  await pasan(120_000);
  expect(pedidas.join(' ')).toBe('crear f1 c1 c2');
});

it.each([
  ['crear', 'crear'],
  ['f1', 'crear f1 f1 c1 c2 detalle'],
  ['c2', 'crear f1 c1 c2 c1 c2 detalle'],
  ['detalle', 'crear f1 c1 c2 detalle detalle'],
])('killed during "%s"', async (peticion, todas) => {
  retener(peticion);
  await (await arrancar({ matricula: '1234ABC' })).guardar();
  guion = {};
  const app = await arrancar();
  const incierta = peticion === 'crear';
  expect(app.guardado()?.ultimoError).toBe(incierta ? INCIERTA : 'Guardado interrumpido — se reintentará');
  app.conectar();
  await pasan(120_000);
  expect(pedidas.join(' ')).toBe(todas);
  expect(app.resultados).toMatchObject(incierta ? [] : [{ tramiteId: 9, gestionId: 90, noGuardado: [] }]);
});

type App = Awaited<ReturnType<typeof arrancar>>;

it.each<[string, (app: App) => unknown, string, string]>([
  ['a lost answer', (app) => (guion.crear = app.falla(null)), INCIERTA, 'crear'],
  ['an answer without an id', () => (guion.crear = () => ({})), INCIERTA, 'crear'],
  ['a 500', (app) => (guion.crear = app.falla(500, { error: 'Sin tarifa' })), 'Sin tarifa', 'crear'],
  ['a gateway that gave up', (app) => (guion.crear = app.falla(504)), INCIERTA, 'crear'],
  ['a plain 409', (app) => (guion.crear = app.falla(409)), 'Ha fallado', 'crear'],
  ['a 403 for a page', (app) => (guion.f1 = app.falla(403, { error: 'No' })), 'No', 'crear f1'],
  [
    'a full phone',
    () => (mockTelefono.lleno = true),
    'No se pudo guardar en el teléfono. Inténtalo de nuevo.',
    '',
  ],
  [
    'a full phone without a connection',
    () => Object.assign(mockTelefono, { lleno: true, conectado: false }),
    'No se pudo guardar en el teléfono. Inténtalo de nuevo.',
    '',
  ],
  [
    'a missing page',
    () => mockTelefono.archivos.delete('c1'),
    'Faltan páginas de «Contrato». Vuelve a escanear el documento.',
    'crear f1',
  ],
])('after %s it waits for the user', async (_caso, estropear, ultimoError, todas) => {
  const app = await arrancar({});
  estropear(app);
  await app.guardar();
  app.conectar();
  await pasan(120_000);
  expect(app.guardado()).toMatchObject({ estado: 'error', errorEsRed: false, intentos: 1, ultimoError });
  expect(pedidas.join(' ')).toBe(todas);
});

it('a failed refresh has created nothing, and is retried', async () => {
  const app = await arrancar({});
  guion.crear = app.falla(503, {}, true);
  await app.guardar();
  guion = {};
  await pasan(4000);
  expect(app.resultados).toHaveLength(1);
});

it('asks about duplicates, and sends the confirmation', async () => {
  const app = await arrancar({});
  guion.crear = app.falla(409, { requiere_confirmacion: true, parte: 'vendedor' });
  await app.guardar();
  await pasan(120_000);
  expect(app.guardado()).toEqual({
    estado: 'confirmar_duplicados',
    intentos: 0,
    duplicados: [],
    parteDuplicada: 'vendedor',
  });
  expect(cuerpos.crear).not.toHaveProperty('confirmed_action');
  guion = {};
  await app.guardar(true);
  expect(cuerpos.crear).toHaveProperty('confirmed_action', true);
});

it('stops under another identity, until somebody there takes it over', async () => {
  const app = await arrancar({});
  const soltar = retener('f1');
  await app.guardar();
  app.como(2);
  await soltar();
  app.conectar();
  await pasan(120_000);
  expect(pedidas.join(' ')).toBe('crear f1');
  expect(app.guardado()).toMatchObject({ estado: 'error', errorEsRed: true });
  await app.guardar();
  expect(pedidas.filter((una) => una === 'crear')).toHaveLength(1);
  expect(app.resultados).toHaveLength(1);
});

it.each(['c1', 'detalle'])('what changes during "%s" is sent, or else admitted', async (peticion) => {
  const app = await arrancar({});
  const soltar = retener(peticion);
  await app.guardar();
  const [ficha] = app.store.getBorrador('nuevo')!.documentos;
  app.cambiar({
    notas: 'Urge',
    vendedor: { telefono: '600' },
    documentos: [ficha!, documento('contrato', 'otra')],
  });
  await soltar();
  expect(pedidas.slice(pedidas.indexOf(peticion) + 1).join(' ')).toBe('partes otra detalle');
  expect(cuerpos.partes).toEqual({
    comprador: { persona_id: 4, nombre: 'ANA' },
    vendedor: { telefono: '600' },
  });
  expect(app.resultados[0]!.noGuardado).toEqual([{ etiqueta: 'Notas', valor: 'Urge' }]);
});

it('a party that is changed back is sent again when the change may have arrived', async () => {
  const antes = await arrancar({});
  const soltar = retener('f1');
  await antes.guardar();
  antes.cambiar({ comprador: { personaId: 5, nombre: 'EVA' } });
  retener('partes');
  await soltar();
  guion = {};
  const app = await arrancar();
  app.cambiar({ comprador: { personaId: 4, nombre: 'ANA' } });
  await app.guardar();
  expect(cuerpos.partes).toMatchObject({ comprador: { persona_id: 4 } });
  expect(app.resultados).toMatchObject([{ noGuardado: [] }]);
});

it.each([
  ['emptied is admitted', { personaId: 4, nombre: 'ANA' }, [{ etiqueta: 'Comprador', valor: 'ANA · —' }]],
  ['gone with its person is not missed', { personaId: 5, nombre: 'EVA' }, []],
])('a phone that was sent and is then %s', async (_caso, comprador, noGuardado) => {
  const app = await arrancar({ comprador: { personaId: 4, nombre: 'ANA', telefono: '600' } });
  const soltar = retener('f1');
  await app.guardar();
  app.cambiar({ comprador });
  await soltar();
  expect(app.resultados).toMatchObject([{ noGuardado }]);
});

it('a failed detail leaves the creation’s pending steps', async () => {
  const app = await arrancar({});
  guion.detalle = app.falla(500);
  await app.guardar();
  expect(app.resultados).toMatchObject([{ pasosPendientes: ['crear'] }]);
});

it('an existing procedure keeps its draft until somebody has seen what was left out', async () => {
  const app = await arrancar({ tramiteId: 57, documentos: [], marca: 'SEAT' });
  guion = { partes: app.falla(405), detalle: app.falla(null) };
  app.cerrar();
  await app.guardar();
  expect(app.guardado()?.ultimoError).toBe('Guardado interrumpido — se reintentará');
  app.abrir();
  app.conectar();
  await pasan(2500);
  const noGuardado = [
    { etiqueta: 'Marca y modelo', valor: 'SEAT' },
    { etiqueta: 'Comprador', valor: 'ANA' },
  ];
  expect(app.resultados).toMatchObject([
    { tramiteId: 57, gestionId: null, pasosPendientes: null, noGuardado },
  ]);
  expect(app.guardado()).toBeUndefined();
});
