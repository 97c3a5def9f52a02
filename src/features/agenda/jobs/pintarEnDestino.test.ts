/*
 * Checks against the real query cache that a dragged class ends up where the platform last
 * accepted it, and that a write does not leave a range with an answer from before it.
 */
import { QueryObserver } from '@tanstack/react-query';

import { formatPgHora } from '@/shared/format/timestamp';
import { queryClient } from '@/shared/query/queryClient';

import { AGENDA_KEY, invalidarAgenda } from '../queries';
import { unaClase } from '../rules/ejemplos';
import { soltadaDe } from '../rules/soltada';
import type { Agenda } from '../services/agenda';
import { pintarEnDestino } from './pintarEnDestino';

/**
 * The key that `useMiAgenda` builds for a range without `desde` and `hasta`.
 */
const queryKey = [...AGENDA_KEY, null, null];
const mostrada = () => queryClient.getQueryData<Agenda>(queryKey)!.clases[0]!;

// No timer of the cache outlives the tests.
queryClient.setQueryDefaults(AGENDA_KEY, { gcTime: Infinity, staleTime: Infinity });
beforeEach(() => queryClient.clear());

/** Drags the class an hour down; gives the platform's answer to that. */
function arrastrar() {
  let responder = (_movida: boolean) => {};
  const respuesta = new Promise<boolean>((resolve) => (responder = resolve));
  // Starts from the painted place, so a second drag goes from 11:00 to 12:00.
  const fin = pintarEnDestino(soltadaDe(mostrada(), 0, 60)!, () => respuesta);
  return (movida: boolean) => {
    responder(movida);
    return fin;
  };
}

// If the first move fails while the second is under way, nothing is painted back. When the last
// one fails, the class returns to the latest accepted place, 11:00 or else the original 10:00.
test.each([
  [false, false, '10:00'],
  [true, false, '11:00'],
  [false, true, '12:00'],
])(
  'dragged twice on a silent line, and then moved %s and %s, a class stands at %s',
  async (una, otra, hora) => {
    queryClient.setQueryData(queryKey, { clases: [unaClase()] });
    const [primera, segunda] = [arrastrar(), arrastrar()];
    await primera(una);
    await segunda(otra);
    expect(formatPgHora(mostrada().fecha_hora_inicio)).toBe(hora);
  },
);

test("a write during a range's first read is followed by a new read", async () => {
  const queryFn = jest
    .fn()
    .mockResolvedValueOnce({ clases: [unaClase()] })
    .mockResolvedValueOnce({ clases: [unaClase({ estado: 'cancelada' })] });
  const dejar = new QueryObserver(queryClient, { queryKey, queryFn }).subscribe(() => {});
  invalidarAgenda();
  // Joins the read already under way, which has to be the second one.
  await queryClient.fetchQuery({ queryKey, queryFn });
  expect(mostrada().estado).toBe('cancelada');
  dejar();
});
