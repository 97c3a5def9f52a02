/*
 * Checks how gradings are queued, shown and rolled back, with a real query cache and a mocked
 * service. Each request stays open until the test answers it by number, so the state between two
 * answers can be looked at. The cached card starts with one skill at level 1 with a note.
 */
import { QueryClient } from '@tanstack/react-query';

import { evaluar, fichaKey } from './evaluaciones';
import { type AnclaFicha, type EvaluacionFicha, evaluarFicha, type FichaDgt } from '../services/ficha';

jest.mock('../services/ficha');

const ANCLA: AnclaFicha = { tipo: 'matricula', id: 7 };

function preparar() {
  // Nothing observes the query, so with a finite gcTime it would be collected in time and its
  // timer could keep Jest running.
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const valores = { embrague: { valor: 1, comentario_privado: 'de antes' } };
  cache.setQueryData<FichaDgt>(fichaKey(ANCLA), { catalogo: [], valores, puede_escribir: true });
  const enviadas: { valor: number; contestar: (aceptada: boolean) => void }[] = [];
  jest
    .mocked(evaluarFicha)
    .mockImplementation(
      (_ancla, { valor }) =>
        new Promise((resolve, reject) =>
          enviadas.push({ valor, contestar: (si) => (si ? resolve() : reject(new Error())) }),
        ),
    );
  // A timer fires after the pending promise callbacks, so by then the next grading in the queue
  // has gone out.
  const asentar = () => new Promise((resolve) => setTimeout(resolve));
  return {
    cache,
    enviados: () => enviadas.map(({ valor }) => valor),
    mostrado: (slug = 'embrague') => cache.getQueryData<FichaDgt>(fichaKey(ANCLA))?.valores[slug],
    caducada: () => cache.getQueryState(fichaKey(ANCLA))?.isInvalidated,
    tocar(valor: number, mas?: Partial<EvaluacionFicha>) {
      // Refusals are part of these tests; without the catch they would be unhandled rejections.
      evaluar(cache, ANCLA, { apartado: 'embrague', bloque: 1, valor, ...mas }).catch(() => {});
      return asentar();
    },
    // cual counts requests in the order they were sent, over all skills.
    contestar(cual: number, aceptada: boolean) {
      enviadas[cual]!.contestar(aceptada);
      return asentar();
    },
  };
}

// The level starts at 1 and the taps ask for 2, 3 and 4. The last accepted one wins: with only the
// first accepted, it ends at 2.
test.each([
  [[true, true, true], 4],
  [[false, false, true], 4],
  [[true, false, false], 2],
  [[false, true, false], 3],
  [[false, false, false], 1],
])('three quick taps that are accepted %j end at level %d', async (respuestas, final) => {
  const { tocar, contestar, enviados, mostrado, caducada } = preparar();
  for (const valor of [2, 3, 4]) await tocar(valor);
  for (const [i, aceptada] of respuestas.entries()) {
    // Before answer i, just i + 1 requests have gone out, while the card already shows 4.
    expect([enviados(), mostrado()?.valor, caducada()]).toEqual([[2, 3, 4].slice(0, i + 1), 4, false]);
    await contestar(i, aceptada);
  }
  expect([mostrado(), caducada()]).toEqual([{ valor: final, comentario_privado: 'de antes' }, true]);
});

test('skills neither wait for each other nor fall back together', async () => {
  const { tocar, contestar, mostrado, caducada } = preparar();
  await tocar(2);
  await tocar(1, { apartado: 'frenos' });
  await contestar(1, false);
  // The refused skill had no entry and falls to 0; the other is still open, so no refetch is due.
  expect([mostrado()?.valor, mostrado('frenos')?.valor, caducada()]).toEqual([2, 0, false]);
});

test('a note that failed does not stay on show because a later level was accepted', async () => {
  const { tocar, contestar, mostrado } = preparar();
  await tocar(1, { comentario_privado: null });
  await tocar(2);
  expect(mostrado()).toEqual({ valor: 2, comentario_privado: null });
  await contestar(0, false);
  await contestar(1, true);
  expect(mostrado()).toEqual({ valor: 2, comentario_privado: 'de antes' });
});

test('what still waits at a logout is not sent for the next person', async () => {
  const { cache, tocar, contestar, enviados } = preparar();
  await tocar(2);
  await tocar(3);
  // Clearing removes the query that the waiting grading belongs to, and it checks for that before
  // sending.
  cache.clear();
  await contestar(0, true);
  expect(enviados()).toEqual([2]);
});
