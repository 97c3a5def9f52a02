/*
 * Exercises the two event queues, from the first try to the later passes, and the hooks that read
 * them. The kiosk's queue runs down to a mocked `send`, where `plataforma` decides the answer and
 * `peticiones` keeps what was asked; the other queue has its whole service mocked. The stores live
 * as long as the module, so the kiosk's is emptied before each test. Time is fake, and a delayed
 * pass runs only when a test moves the clock.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/shared/api/ApiError';
import { send } from '@/shared/api/transport';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { useFichajeSync } from '../hooks/useFichajeSync';
import { useMarcas } from '../hooks/useMarcas';
import { crearEvento } from '../rules/evento';
import type { EventoFichaje, TipoFichaje } from '../types';
import { colaKiosko as cola } from './colaKiosko';
import { colaProfesor } from './colaProfesor';
import { postFichajesProfesor } from '../services/profesor';

jest.mock('../services/profesor');
jest.mock('@/shared/api/transport');
jest.mock('@/shared/ui/feedback/dialogos', () => ({ avisarDialogo: jest.fn(async () => {}) }));

const HOY = '2026-03-10';
/**
 * The third argument becomes the event's key, so requests can be read as 'entrada 1' or 'salida
 * 1'. The date is not part of it.
 */
const evento = (inscripcionId: number, tipo: TipoFichaje = 'entrada', fecha = HOY) =>
  crearEvento(
    { alumno: { inscripcionId, cursoId: 1 }, fecha, tipo, metodo: 'firma' },
    new Date(2026, 2, 10, 9, 5),
    `${tipo} ${inscripcionId}`,
  );

const http = (status: number) => new ApiError('', { status, headers: {}, body: null });
/**
 * Gives every event of the request the same verdict, with the extra fields of `mas`.
 */
const todos =
  (status: string, mas = {}) =>
  (eventos: EventoFichaje[]) => ({
    resultados: eventos.map(({ clientUuid }) => ({ clientUuid, status, ...mas })),
  });

/** The keys of each request's events. */
let peticiones: string[][];
/** Gives the answer's body, or the request's failure. */
let plataforma: (eventos: EventoFichaje[]) => unknown;

const pendientes = () => cola.store.getState().pendingEventos;
/**
 * Writes straight into the store, which skips the first try. These entries carry no `retries`, so
 * the tests that count attempts read a missing one as 0.
 */
const encolar = (...eventos: EventoFichaje[]) =>
  cola.store.setState({
    pendingEventos: eventos.map((uno) => ({ evento: uno, nombreAlumno: 'Ana Gil', enqueuedAt: 0 })),
  });
const pasan = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllTimers();
  // Clears the calls but keeps the implementations: the dialog's mock must go on giving a promise.
  jest.clearAllMocks();
  cola.store.setState({ pendingEventos: [], enviados: [] });
  peticiones = [];
  plataforma = todos('creado');
  jest.mocked(send).mockImplementation(async ({ body }) => {
    const { eventos } = JSON.parse(body as string) as { eventos: EventoFichaje[] };
    // Noted before the answer, so a request that fails or is still waiting counts too.
    peticiones.push(eventos.map(({ clientUuid }) => clientUuid));
    const data = await plataforma(eventos);
    // A failure is returned as a value, which lets the tables below list it beside the ordinary
    // answers.
    if (data instanceof Error) throw data;
    return { status: 200, headers: {}, data };
  });
});

// Somebody is waiting for this answer, so a verdict or a 4xx ends the matter and leaves nothing
// queued. Only an outcome that says nothing of the event, such as a 503 or a page that is not the
// platform's, keeps it for later.
it.each<[string, typeof plataforma, object]>([
  ['"creado"', todos('creado'), { type: 'registrado', tipo: 'entrada', duplicado: false }],
  [
    '"duplicado"',
    todos('duplicado', { tipoEfectivo: 'salida' }),
    { type: 'registrado', tipo: 'salida', duplicado: true },
  ],
  ['"error"', todos('error', { error: 'fuera_de_centro' }), { type: 'rechazado', codigo: 'fuera_de_centro' }],
  ['no verdict', () => ({ resultados: [] }), { type: 'rechazado', codigo: null }],
  ['400', () => http(400), { type: 'fallido' }],
  ['401', () => http(401), { type: 'fallido' }],
  ['403', () => http(403), { type: 'fallido' }],
  ['503', () => http(503), { type: 'encolado' }],
  ['no answer', () => new ApiError('', null), { type: 'encolado' }],
  ["a hotel's login page", () => '<html>', { type: 'encolado' }],
])('a first try that ends in %s', async (_caso, respuesta, esperado) => {
  plataforma = respuesta;
  const desenlace = await cola.fichar(evento(1), 'Ana Gil');
  expect(desenlace).toEqual(esperado);
  // The first try costs none of the attempts: a queued event starts at 0.
  expect(pendientes().map(({ retries }) => retries)).toEqual(desenlace.type === 'encolado' ? [0] : []);
  expect(avisarDialogo).not.toHaveBeenCalled();
});

// Only an answer about the event itself costs an attempt. A 401 or 403 concerns the kiosk's token,
// and a 503 or a missing verdict says nothing of the event. A missing verdict, which is a
// rejection at the first try, here just leaves the event waiting.
it.each<[string, typeof plataforma, number]>([
  ['"error"', todos('error'), 1],
  ['an unknown verdict', todos('en_estudio'), 1],
  ['400', () => http(400), 1],
  ['no verdict', () => ({ resultados: [] }), 0],
  ['an unreadable answer', () => ({}), 0],
  ['401', () => http(401), 0],
  ['403', () => http(403), 0],
  ['503', () => http(503), 0],
])('from the queue, %s: the attempts that it costs', async (_caso, respuesta, intentos) => {
  plataforma = respuesta;
  encolar(evento(1));
  await cola.flush();
  expect(pendientes().map(({ retries = 0 }) => retries)).toEqual([intentos]);
});

describe('the events of 250 students', () => {
  const eventos = Array.from({ length: 250 }, (_, i) => evento(i));

  it('go out by the hundred, in their order', async () => {
    encolar(...eventos);
    await cola.flush();
    expect(peticiones.map(({ length }) => length)).toEqual([100, 100, 50]);
    expect([peticiones.flat(), pendientes()]).toEqual([eventos.map(({ clientUuid }) => clientUuid), []]);
  });

  // Any request that holds student 150 is refused whole, so the queue has to split it until that
  // event stands alone. Each pass then costs that event one attempt, while the other 249 arrive.
  it('arrive but for a bad one, which is told after its five attempts', async () => {
    plataforma = (lote) =>
      lote.some((uno) => uno.inscripcionId === 150) ? http(400) : todos('creado')(lote);
    encolar(...eventos);
    for (let pasada = 0; pasada < 4; pasada++) await cola.flush();
    expect(pendientes()).toMatchObject([{ evento: { inscripcionId: 150 }, retries: 4 }]);
    expect(cola.store.getState().enviados).toHaveLength(249);

    // The fifth attempt is the last: the event leaves the queue and its loss is told in a dialog.
    await cola.flush();
    await pasan(0);
    expect(pendientes()).toEqual([]);
    expect(jest.mocked(avisarDialogo).mock.calls.map(([, texto]) => texto)).toEqual([
      'No se pudo registrar la entrada de Ana Gil del 10/03/2026 a las 09:05.',
    ]);
  });
});

// Student 1 has an entry waiting, so the exit joins the queue without a request of its own.
// Student 2's event is of the day before, so it counts as pending but gives no mark for today.
it("keeps an exit behind its queued entry, and both among the student's marks once they are sent", async () => {
  encolar(evento(1), evento(2, 'entrada', '2026-03-09'));
  const onFlushed = jest.fn();
  const { result } = renderHook(() => ({
    ...useFichajeSync({ cola, onFlushed }),
    marcasDe: useMarcas(cola, HOY),
  }));
  const tipos = (id: number) => result.current.marcasDe(id).map(({ tipo }) => tipo);

  await act(async () =>
    expect(await cola.fichar(evento(1, 'salida'), 'Ana Gil')).toEqual({ type: 'encolado' }),
  );
  expect([peticiones, result.current.pendingCount, tipos(1), tipos(2)]).toEqual([
    [],
    3,
    ['entrada', 'salida'],
    [],
  ]);

  await pasan(3_000);
  // Events of different students share a request, but two of the same student never do: the exit
  // goes out only after its entry. Both requests belong to one pass, hence the single `onFlushed`.
  expect(peticiones).toEqual([['entrada 1', 'entrada 2'], ['salida 1']]);
  expect([result.current.pendingCount, tipos(1), onFlushed.mock.calls.length]).toEqual([
    0,
    ['entrada', 'salida'],
    1,
  ]);
  // The platform's entry at 08:55 is merged with the device's two marks of 09:05, and two remain,
  // not three.
  const suya = { tipo: 'entrada', hora: '', horaLocal: '08:55' } as const;
  expect(result.current.marcasDe(1, [suya]).map(({ horaLocal }) => horaLocal)).toEqual(['08:55', '09:05']);
});

// The refusal comes after ten seconds. Until then the event already shows as a mark, though not as
// pending; afterwards it is neither sent nor queued, so the mark goes.
it('does not count an event as pending while its student waits, and forgets its mark when it is refused', async () => {
  plataforma = () => new Promise((resolve) => setTimeout(() => resolve(http(422)), 10_000));
  const { result } = renderHook(() => [
    useFichajeSync({ cola }).pendingCount,
    useMarcas(cola, HOY)(1).length,
  ]);
  // The result is not awaited here, since it needs fake time that only the next lines provide.
  await act(async () => void cola.fichar(evento(1), 'Ana Gil'));
  await pasan(9_000);
  expect([result.current, peticiones.length]).toEqual([[0, 1], 1]);
  await pasan(1_000);
  expect(result.current).toEqual([0, 0]);
});

it("sends a phone's event only as the account and identity that made it", async () => {
  // A 503 keeps the event in the queue, so each later pass could send it again.
  const post = jest.mocked(postFichajesProfesor).mockRejectedValue(http(503));
  // Changes the session, runs a pass and gives the number of requests so far. The user's id stays
  // 1 throughout, so accounts differ only by their email.
  const como = (email: string, id: number) => {
    useAuthStore.setState({ user: { id: 1, email } as never, identidadActiva: { id } as never });
    return colaProfesor.flush().then(() => post.mock.calls.length);
  };
  await como('marta@kovri.test', 1);
  await colaProfesor.fichar(evento(1), 'Ana Gil');
  // The first try made one request. Another account, or the same account with another identity,
  // adds none; the original pair brings the count to 2.
  expect([
    await como('ines@kovri.test', 1),
    await como('marta@kovri.test', 2),
    await como('marta@kovri.test', 1),
  ]).toEqual([1, 1, 2]);
});
