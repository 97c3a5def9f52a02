/** What the phone remembers of the platform's answers: the students already seen, and the catalogue of concepts. */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/shared/api/ApiError';
import { send } from '@/shared/api/transport';

import { CONCEPTOS_RESPALDO } from '../rules/conceptos';
import { useAlumnosNuevos } from './alumnos/useAlumnosNuevos';
import { useAlumnosVistosStore } from './alumnos/useAlumnosVistosStore';
import { useConceptosAgenda } from './solicitudes/useConceptosAgenda';

jest.mock('@/shared/api/transport');
jest.useFakeTimers();

/** Starts the app anew; the platform answers with the body, or not at all. */
async function arrancar<Valor>(hook: () => Valor, data?: object) {
  if (data) jest.mocked(send).mockResolvedValue({ status: 200, headers: {}, data });
  else jest.mocked(send).mockRejectedValue(new ApiError('x', null));
  const client = new QueryClient();
  const { result, unmount } = renderHook(hook, {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  const valor = result.current;
  unmount();
  return valor;
}

/** The instructor, their assignments (none: no answer), those that are new, and whether the list is then looked at. */
type Visita = [profesor: number, asignaciones: number[] | null, nuevos: number[], mira?: 'mira'];

// prettier-ignore
it.each<[string, Visita[]]>([
  ['new until looked at, but not on a new phone', [[1, [5], []], [1, [6, 5], [6]], [1, [6, 5], [6], 'mira'], [1, [6, 5], []]]],
  ['all new after a first list that was empty', [[1, [], []], [1, [5], [5]]]],
  ['apart for two instructors', [[1, [5], []], [2, [6], [], 'mira'], [1, [5, 6], [6]]]],
  ['new again after a look without them', [[1, [5], []], [1, [], [], 'mira'], [1, [5], [5]]]],
  ['not forgotten for a failed read', [[1, [5], []], [1, null, [], 'mira'], [1, [5, 6], [6]]]],
])('assignments are %s', async (_caso, visitas) => {
  useAlumnosVistosStore.setState({ porProfesor: {} });
  for (const [persona_id, ids, esperados, mira] of visitas) {
    const alumnos = ids?.map((asignacion_id) => ({ asignacion_id }));
    const { nuevos, marcarTodosVistos } = await arrancar(useAlumnosNuevos, alumnos && { profesor: { persona_id }, alumnos });
    expect(nuevos.map((alumno) => alumno.asignacion_id)).toEqual(esperados);
    if (mira) marcarTodosVistos();
  }
});

it('offers the last catalogue that had any concept, and the built-in one before that', async () => {
  const conceptos = (lista?: unknown) =>
    arrancar(() => useConceptosAgenda(), lista ? { conceptos: lista } : undefined);
  expect(await conceptos()).toEqual(CONCEPTOS_RESPALDO);

  const leidos = [
    { slug: 'a', label: 'A', icono: 'circle', requiereAprobacion: true },
    { slug: 'b', label: 'B', icono: 'sun', requiereAprobacion: false },
  ];
  const enviados = [
    { slug: 'a', label: 'A', icono: '', requiereAprobacion: 'false' },
    null,
    { slug: 7, label: 'Siete' },
    { slug: 'c', label: '' },
    { ...leidos[1], orden: 2 },
  ];
  for (const lista of [enviados, [], [null], 'ninguno', undefined])
    expect(await conceptos(lista)).toEqual(leidos);
});
