import { api } from '@/shared/api';
import { ApiError } from '@/shared/api/ApiError';

import { getAulaAcceso } from './acceso';
import { abrirEvaluacion } from './evaluacion';
import { type EntregaTest, finalizarTest, getPreguntasTest } from './tests';

jest.mock('@/shared/api', () => ({ api: { get: jest.fn(), post: jest.fn() } }));
const get = jest.mocked(api.get);
const post = jest.mocked(api.post);

const answer = (data: unknown) => ({ status: 200, headers: {}, data });
const refusal = (status: number, body: unknown) => new ApiError('x', { status, headers: {}, body });

describe('getAulaAcceso', () => {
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
    get.mockResolvedValue(answer(body));
    expect(await getAulaAcceso()).toEqual(acceso);
  });

  it('takes a missing enrolment for a state, and nothing else', async () => {
    get.mockRejectedValueOnce(refusal(404, { error: 'sin_matricula' }));
    expect(await getAulaAcceso()).toEqual({ estado: 'sin_matricula' });
    get.mockRejectedValueOnce(refusal(404, { error: 'ruta_desconocida' }));
    await expect(getAulaAcceso()).rejects.toThrow(ApiError);
  });
});

describe('abrirEvaluacion', () => {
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
    post.mockRejectedValueOnce(refusal(409, body));
    expect(await abrirEvaluacion('t', 3)).toEqual(apertura);
  });

  it.each([refusal(409, { error: 'en_curso' }), refusal(404, { error: 'tope' }), new ApiError('x', null)])(
    'passes on what it cannot read',
    async (error) => {
      post.mockRejectedValueOnce(error);
      await expect(abrirEvaluacion('t', 3)).rejects.toBe(error);
    },
  );
});

it('fails when the answer lacks what a screen needs', async () => {
  get.mockResolvedValueOnce(answer({ preguntas: [{ id: 1 }] }));
  await expect(getPreguntasTest(1, 'falladas', 't')).rejects.toThrow(ApiError);
});

it('leaves out a count and a topic of 0', async () => {
  get.mockResolvedValue(answer({ preguntas: [] }));
  await getPreguntasTest(1, 'falladas', 't', 0, 0);
  expect(get).toHaveBeenLastCalledWith('/aula/test/preguntas', {
    params: { categoria: 1, modo: 'falladas', token: 't' },
  });
});

it('sends the topic of a finished test only with its kind', async () => {
  post.mockResolvedValue(answer({ score: 1, total: 1, aprobado: true }));
  const entrega = { modo: 'tematico', tema_id: 12 } as EntregaTest;
  await finalizarTest(entrega, 't');
  await finalizarTest({ ...entrega, modo_test: 'practica' }, 't');
  expect(post.mock.calls.slice(-2).map(([, body]) => body)).toEqual([
    { modo: 'tematico' },
    { modo: 'tematico', modo_test: 'practica', tema_id: 12 },
  ]);
});
