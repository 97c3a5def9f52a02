/*
 * Exercises the agenda's reader and the class calls with just the transport mocked, so paths,
 * bodies and the parsing of answers are the real ones. Each test sets the platform's answer first,
 * then makes the call and looks at the result or at the last request sent.
 */
import { ApiError } from '@/shared/api/ApiError';
import { send } from '@/shared/api/transport';

import { unaClase, unaSesion, unEvento } from '../rules/ejemplos';
import { fetchAgenda } from './agenda';
import {
  cambiarVehiculoClase,
  cancelarClase,
  copiarClase,
  fetchSiguienteMismoDia,
  marcarNoShow,
  reprogramarClase,
} from './clases';

// Jest hoists this above the imports, so the services load with the mocked `send`.
jest.mock('@/shared/api/transport');
const platform = jest.mocked(send);
/**
 * The answer holds for later calls too, until another one replaces it.
 */
const responde = (data: unknown) => platform.mockResolvedValue({ status: 200, headers: {}, data });

// A row without an id is dropped whole, while odd fields fall back one by one: the number 5 in
// `notas` becomes "5".
test('an agenda of which nearly everything is missing or odd is still read', async () => {
  responde({
    clases: [
      { id: '1', fecha_hora_inicio: null, notas: 5, alumnos: null, firma_retirada: false },
      { sin: 'id' },
    ],
    sesiones: [{ idSesion: '1', nAlumnos: null }],
    eventos: [{ claseId: '1' }],
  });
  const sinHoras = { fecha: '', inicio: '', fin: '' };
  // The expected rows come from the example builders, so their defaults have to agree with the
  // reader's fallbacks.
  expect(await fetchAgenda()).toEqual({
    clases: [unaClase({ fecha_hora_inicio: '', fecha_hora_fin: '', estado: '', notas: '5' })],
    sesiones: [unaSesion({ ...sinHoras, cursoNombre: '' })],
    eventos: [unEvento({ ...sinHoras, etiqueta: '', conceptoSlug: null })],
    total: 0,
    profesor: null,
  });
});

// These bodies arrive with status 200, so it is their shape alone that gets them rejected.
test.each([{}, { clases: null }, '<html>'])('%j does not pass for an empty agenda', async (cuerpo) => {
  responde(cuerpo);
  await expect(fetchAgenda()).rejects.toThrow(ApiError);
});

/**
 * `DESTINO` is the same move under the platform's names; the two must change together.
 */
const DATOS = { fecha: '2026-03-11', hora: 9, minuto: 0, duracionMin: 45 };
const DESTINO = { fecha_destino: '2026-03-11', hora_destino: 9, minuto_destino: 0, duracion_min: 45 };
/**
 * In July Madrid is two hours ahead of UTC, so 22:30 on the 1st is 00:30 on the 2nd, and both day
 * and hour differ. Its 10 minutes are sent as 15.
 */
const deMadrugada = unaClase({
  fecha_hora_inicio: '2026-07-01 22:30:00+00',
  fecha_hora_fin: '2026-07-01 22:40:00+00',
});

test.each<[string, () => Promise<unknown>, object]>([
  ['cancelar', () => cancelarClase(1, 'Lluvia'), { motivo: 'Lluvia', avisar_whatsapp: false }],
  ['no-show', () => marcarNoShow(1, '  '), {}],
  ['no-show', () => marcarNoShow(1, ' Dormido '), { motivo: 'Dormido' }],
  ['copiar', () => copiarClase(1, '2026-03-11', 0), { fecha_destino: '2026-03-11', hora_destino: 0 }],
  ['copiar', () => copiarClase(1, '2026-03-11', undefined, 30), { fecha_destino: '2026-03-11' }],
  ['reprogramar', () => reprogramarClase(1, { ...DATOS, confirmarConflicto: false }), DESTINO],
  ['reprogramar', () => reprogramarClase(1, { ...DATOS, tipoClase: null }), { ...DESTINO, tipo_clase: null }],
  [
    'reprogramar',
    () => cambiarVehiculoClase(deMadrugada, 302),
    { fecha_destino: '2026-07-02', hora_destino: 0, minuto_destino: 30, duracion_min: 15, vehiculo_id: 302 },
  ],
])('%s sends only what it should (%#)', async (sufijo, llamar, cuerpo) => {
  responde(null);
  await llamar();
  const { url, body } = platform.mock.lastCall![0];
  expect(url).toMatch(new RegExp(`/mobile/profesor/clases/1/${sufijo}$`));
  // Comparing the parsed text shows what really travels: JSON leaves out undefined keys but keeps
  // null, so an omitted type is absent and a null one is sent.
  expect(JSON.parse(body as string)).toEqual(cuerpo);
});

// An empty object fails the parsing and an `ApiError` fails the request; both end in the same
// null.
test('there is no next class when the platform names none or fails', async () => {
  responde({});
  expect(await fetchSiguienteMismoDia(1)).toBeNull();
  platform.mockRejectedValue(new ApiError('Sin conexión', null));
  expect(await fetchSiguienteMismoDia(1)).toBeNull();
});
