/** For the tests of the save: a phone that can be killed and started again, and a platform that follows a script. */
import type { WireRequest } from '@/shared/api/transport';

import type { BorradorTramite, ResultadoGuardado, TipoDocumentoTramite } from '../../types';

/** What outlives the app. */
export const mockTelefono = {
  disco: null as unknown,
  lleno: false,
  conectado: true,
  archivos: new Set<string>(),
  /** Of the app that is running. */
  oyentes: new Set<(red: object) => void>(),
};
const mockSend = jest.fn();
jest.mock('@/shared/api/transport', () => ({ send: mockSend }));
jest.mock('@/shared/ui/feedback/dialogos', () => ({}));
jest.mock('@/shared/native-safe/network', () => ({
  network: {
    current: async () => ({ connected: mockTelefono.conectado }),
    watch: (oyente: () => void) => void mockTelefono.oyentes.add(oyente),
  },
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

export const pasan = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

export function documento(tipo: TipoDocumentoTramite, ...nombres: string[]) {
  nombres.forEach((nombre) => mockTelefono.archivos.add(nombre));
  const paginas = nombres.map((uri) => ({ uri, name: uri, type: 'image/jpeg' as const }));
  return { tipo, paginas, subido: false };
}

export const linea = {
  /** The requests so far: "crear", "partes", "detalle", or the name of a page. */
  pedidas: [] as string[],
  /** What the platform does in place of its usual answer, by request. */
  guion: {} as Record<string, (() => unknown) | undefined>,
  cuerpos: {} as Record<string, unknown>,
};

function nombreDe({ method, body }: WireRequest) {
  if (body instanceof FormData) return (body.get('file') as unknown as { name: string }).name;
  return { POST: 'crear', PATCH: 'partes' }[method] ?? 'detalle';
}

/** Holds a request's answer back until the function that it gives is called. */
export function retener(nombre: string) {
  let soltar = () => {};
  linea.guion[nombre] = () => new Promise<void>((resolve) => (soltar = resolve));
  return async () => {
    linea.guion[nombre] = undefined;
    soltar();
    await pasan();
  };
}

/** The app begins anew, with what its phone holds, and a capture of the draft opens. */
export async function arrancar(nuevo?: Partial<BorradorTramite>) {
  jest.clearAllTimers();
  mockTelefono.oyentes.clear();
  jest.resetModules();
  const { ApiError } = jest.requireActual<typeof import('@/shared/api/ApiError')>('@/shared/api/ApiError');
  const { useAuthStore } = jest.requireActual<typeof import('@/shared/session/useAuthStore')>(
    '@/shared/session/useAuthStore',
  );
  const { crearBorradorInicial } =
    jest.requireActual<typeof import('../../rules/borrador')>('../../rules/borrador');
  const { useTramiteCapturaStore } = jest.requireActual<typeof import('../../store')>('../../store');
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
    conectar: () => mockTelefono.oyentes.forEach((avisar) => avisar({ connected: true })),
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
  Object.assign(linea, { pedidas: [], guion: {}, cuerpos: {} });
  mockSend.mockImplementation(async (request: WireRequest) => {
    const nombre = nombreDe(request);
    linea.pedidas.push(nombre);
    if (typeof request.body === 'string') linea.cuerpos[nombre] = JSON.parse(request.body);
    const usual = { tramite_id: 9, gestion_id: 90, pasos_pendientes: [nombre] };
    return { status: 200, headers: {}, data: (await linea.guion[nombre]?.()) ?? usual };
  });
});
