/*
 * Checks that answers stay with their company when another is chosen. One test reloads a key of
 * the former company, the other follows a document and a list through a change. Both choose
 * companies for identity 104, which is made the active one before each test.
 */
import { dehydrate, hydrate } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { sociedadActiva, useSociedadStore } from '../../store';
import { olvidarDetallesAlCambiar, pedirSoloLaSociedadEnUso } from './porSociedad';

const VENTAS_FARO = ['finance', 'ventas', 'FARO'];
const elegir = (codigo: string) => useSociedadStore.getState().elegir(104, codigo);

beforeEach(() => {
  useAuthStore.setState({ identidadActiva: { id: 104 } } as never);
  elegir('FARO');
});
afterEach(() => queryClient.clear());

it("a reload that leaves after a change of company does not put its answer under the former one's key", async () => {
  pedirSoloLaSociedadEnUso();
  // The query function answers with the company in use, so a wrongly stored reload would show up
  // as NORTE.
  const cargar = () =>
    queryClient.prefetchQuery({ queryKey: VENTAS_FARO, queryFn: sociedadActiva, staleTime: 0, retry: false });
  await cargar();
  elegir('NORTE');
  await cargar();
  expect(queryClient.getQueryData(VENTAS_FARO)).toBe('FARO');
});

it.each(['venta', 'recibida', 'movimiento'])('a restored %s is forgotten with its company', (tipo) => {
  const detalle = ['finance', tipo, 7];
  queryClient.setQueryData(detalle, 'de Faro');
  queryClient.setQueryData(VENTAS_FARO, 'lista');
  const guardado = dehydrate(queryClient);
  queryClient.clear();
  hydrate(queryClient, guardado);

  const parar = olvidarDetallesAlCambiar();
  // Choosing the company already in use must not drop the detail; only a real change does.
  elegir('FARO');
  expect(queryClient.getQueryData(detalle)).toBe('de Faro');
  elegir('NORTE');
  parar();
  expect(queryClient.getQueryData(detalle)).toBeUndefined();
  expect(queryClient.getQueryData(VENTAS_FARO)).toBe('lista');
});
