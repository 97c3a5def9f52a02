/*
 * Checks how the services turn raw platform answers into what the screens use, and what they put
 * into a request. Only the transport is replaced, so the real request building, schemas and error
 * handling run between a service and the faked answer. Each test first sets the next answer or
 * refusal, then calls a service and looks at its result, its rejection or the request that reached
 * the transport.
 */
import { ApiError } from '@/shared/api/ApiError';
import { send } from '@/shared/api/transport';

import { getAulaAcceso } from './acceso';
import { getAprende, getCurso, getTeoria } from './aprende';
import { abrirEvaluacion, finalizarPublicTest, getPublicTest } from './evaluacion';
import { getPanelGamificacion } from './gamificacion';
import { getOnboarding } from './onboarding';
import { getPreparacion } from './preparacion';
import { type EntregaTest, finalizarTest, getPreguntasTest } from './tests';

// Jest hoists this call above the imports, so the services already get the mocked `send` when they
// load.
jest.mock('@/shared/api/transport');
const platform = jest.mocked(send);

/**
 * A successful answer in the shape that the transport resolves with; only the body varies between
 * tests.
 */
const answer = (data: unknown) => ({ status: 200, headers: {}, data });
/**
 * A refusal carries its status and body, because the services tell refusals apart by both. The
 * message plays no part.
 */
const refusal = (status: number, body: unknown) => new ApiError('x', { status, headers: {}, body });

describe('getAulaAcceso', () => {
  // The state is worked out when it is missing: an empty body is `pendiente`, but a token without
  // a state is `activa`. An active access also gets its defaults, a null `centroId` and no
  // `categorias`, while a rejected one loses its token.
  it.each([
    [{}, { estado: 'pendiente' }],
    [
      { estado: 'rechazada', motivo: 'Falta el DNI', token: 't' },
      { estado: 'rechazada', motivo: 'Falta el DNI' },
    ],
    [
      { token: 't', matriculaId: 7 },
      { estado: 'activa', token: 't', matriculaId: 7, centroId: null, categorias: [] },
    ],
    [{ estado: 'activa' }, { estado: 'activa', centroId: null, categorias: [] }],
  ])('reads %j', async (body, acceso) => {
    platform.mockResolvedValue(answer(body));
    expect(await getAulaAcceso()).toEqual(acceso);
  });

  // The status alone does not decide: both refusals are 404, and only the code `sin_matricula`
  // becomes a state. Another code stays an error, so that a wrong route is not shown as a missing
  // enrolment.
  it('takes a missing enrolment for a state, and nothing else', async () => {
    platform.mockRejectedValueOnce(refusal(404, { error: 'sin_matricula' }));
    expect(await getAulaAcceso()).toEqual({ estado: 'sin_matricula' });
    platform.mockRejectedValueOnce(refusal(404, { error: 'ruta_desconocida' }));
    await expect(getAulaAcceso()).rejects.toThrow(ApiError);
  });
});

describe('abrirEvaluacion', () => {
  // A 409 with a known code becomes a value that the screen can show. The platform's own message
  // wins, as with `tope`; without one, a default text for that code is filled in.
  it.each([
    [
      { error: 'en_curso', test_id: 8 },
      { estado: 'en_curso', test_id: 8, mensaje: 'Tienes un test sin terminar.' },
    ],
    [
      { error: 'tope', mensaje: 'Mañana más' },
      { estado: 'tope', mensaje: 'Mañana más' },
    ],
    [{ error: 'caducada' }, { estado: 'caducada', mensaje: 'Ahora no puedes hacer la evaluación.' }],
  ])('reads the refusal %j', async (body, apertura) => {
    platform.mockRejectedValueOnce(refusal(409, body));
    expect(await abrirEvaluacion('t', 3)).toEqual(apertura);
  });

  // Three ways of being unreadable: `en_curso` without the id of the open test, a known code under
  // 404 instead of 409, and an error with no response at all. `toBe` demands the very same error
  // object, not a wrapped copy.
  it.each([refusal(409, { error: 'en_curso' }), refusal(404, { error: 'tope' }), new ApiError('x', null)])(
    'passes on what it cannot read',
    async (error) => {
      platform.mockRejectedValueOnce(error);
      await expect(abrirEvaluacion('t', 3)).rejects.toBe(error);
    },
  );
});

/**
 * The same three options serve the cases that read 1 as right and those that accept only `true`,
 * so the two rules can be compared directly.
 */
const opciones = [{ es_correcta: 1 }, { es_correcta: 0 }, { es_correcta: true }];
/**
 * Builds the expected list with a single question, whose options carry the given flags in order.
 */
const correctas = (...todas: boolean[]) => [{ opciones: todas.map((es_correcta) => ({ es_correcta })) }];

// Each row gives a name, the call, the raw body and the part of the result that matters. With
// `opciones`, a generated test reads 1, 0, true as right, wrong, right, but a correction reads
// them as wrong, wrong, right. One torn entry empties the whole correction while the score
// survives.
it.each<[string, () => Promise<unknown>, unknown, object]>([
  ['a plan without blocks', () => getPreparacion(1, 't'), {}, { bloques: [], ultimosTests: [] }],
  [
    'a block without its share, and a test without a date',
    () => getPreparacion(1, 't'),
    {
      bloques: [{ codigo: 'B1', pctAciertos: '62.5' }],
      ultimosTests: [{ testId: 1, fecha: null, aciertos: 1, total: 2 }],
    },
    { bloques: [{ distribucionExamenPct: 0, pctAciertos: 62.5, semaforo: 'gris' }], ultimosTests: [] },
  ],
  [
    'an evaluation whose count is no number',
    () => getCurso('t', 1),
    {
      curso: { id: '1' },
      temas: [{ id: 2, piezas: [{ id: 3, tipo: 'evaluacion', config: { n: 'todas' } }] }],
    },
    { temas: [{ piezas: [{ config: { n: null } }] }] },
  ],
  [
    'right options as 0 or 1',
    () => getPreguntasTest(1, 'falladas', 't'),
    { preguntas: [{ id: 1, enunciado: '¿?', opciones }] },
    { preguntas: correctas(true, false, true) },
  ],
  [
    'a correction, in which only true is right',
    () => finalizarPublicTest('t', 1),
    { aciertos: '1', correccion: [{ orden: 1, opciones }] },
    { aciertos: 1, correccion: correctas(false, false, true) },
  ],
  [
    'a score whose correction is torn',
    () => finalizarPublicTest('t', 1),
    { aciertos: 1, correccion: [{ orden: 1, opciones }, {}] },
    { aciertos: 1, correccion: [] },
  ],
  [
    'courses with one odd row',
    () => getAprende('t'),
    { cursos: [null, { id: 4 }], practicar: 0 },
    { cursos: [{ id: 4 }] },
  ],
  [
    'slides without a title',
    () => getTeoria('t', 1),
    { slides: [{ textoVisible: 'a' }] },
    { slides: [{ textoVisible: 'a' }] },
  ],
  [
    'a new student',
    () => getPanelGamificacion('t'),
    { xpTotal: null },
    { nivel: 1, nivelInfo: { xpEnNivel: 0 } },
  ],
  ['an onboarding that is not plainly open', getOnboarding, { completed: 0 }, { completed: null }],
])('reads %s', async (_, get, body, expected) => {
  platform.mockResolvedValueOnce(answer(body));
  // `toMatchObject` ignores additional properties, so a row names only the fields it is about.
  // Arrays must still have the same length, which is what proves that an odd row was dropped.
  expect(await get()).toMatchObject(expected);
});

// The second question has no options. The whole reading is rejected rather than shortened to one
// question, unlike the list of courses above, which just loses its bad row.
it('shows no evaluation with a question less', async () => {
  platform.mockResolvedValueOnce(answer({ preguntas: [{ orden: 1, opciones }, { orden: 2 }] }));
  await expect(getPublicTest('t', 1)).rejects.toThrow(ApiError);
});

// The only question lacks its wording and its options, and the call has to reject instead of
// resolving with an empty list.
it('fails when the answer lacks what a screen needs', async () => {
  platform.mockResolvedValueOnce(answer({ preguntas: [{ id: 1 }] }));
  await expect(getPreguntasTest(1, 'falladas', 't')).rejects.toThrow(ApiError);
});

// The last two arguments are the count and the topic. The pattern ends right after the token, so a
// trailing `n=0` or `tema=0` would fail it.
it('leaves out a count and a topic of 0', async () => {
  platform.mockResolvedValue(answer({ preguntas: [] }));
  await getPreguntasTest(1, 'falladas', 't', 0, 0);
  expect(platform.mock.lastCall?.[0].url).toMatch(/preguntas\?categoria=1&modo=falladas&token=t$/);
});

it('sends the topic of a finished test only with its kind', async () => {
  platform.mockResolvedValue(answer({ score: 1, total: 1, aprobado: true }));
  // The cast allows a partial attempt: only the fields that decide whether the topic is sent are
  // needed here.
  const entrega = { modo: 'tematico', tema_id: 12 } as EntregaTest;
  await finalizarTest(entrega, 't');
  await finalizarTest({ ...entrega, modo_test: 'practica' }, 't');
  // The mock may hold calls of earlier tests, hence the last two only. Without `modo_test` the
  // topic 12 is left out of the body; with `practica` both are sent.
  expect(platform.mock.calls.slice(-2).map(([{ body }]) => JSON.parse(body as string))).toEqual([
    { modo: 'tematico' },
    { modo: 'tematico', modo_test: 'practica', tema_id: 12 },
  ]);
});
