/**
 * Phones hold the finance edition's answers under these keys: an update that changed one would open without coverage on
 * an empty screen. It stands above the areas, since it needs them all.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { useSociedadStore } from '@/features/finanzas/base/store';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';

// No request ever settles. A query enters the cache with its key as soon as the hook renders, so
// the test needs no answers and no fixtures.
jest.mock('@/shared/api/transport', () => ({ send: () => new Promise(() => {}) }));

const wrapper = ({ children }: PropsWithChildren) =>
  createElement(QueryClientProvider, { client: queryClient }, children);

// Most of the keys below depend on this state: 104 is the active identity, and FARO the company
// chosen for it.
beforeEach(() => {
  useAuthStore.setState({ identidadActiva: { id: 104 } } as never);
  useSociedadStore.getState().elegir(104, 'FARO');
});
// The client is the app's own and outlives each test; a key left by an earlier row could let a
// later one pass.
afterEach(() => queryClient.clear());

const FILTRO = { limit: 30 };

// Each row gives the module, the hook, its arguments and the expected key without its first part.
// The second `useInicio` row pins an exception: for "mes" the year 2026 is passed but the key
// holds null.
test.each([
  ['base/hooks/useSociedad', 'useSociedad', [], ['sociedades', 104]],
  ['base/hooks/useInicio', 'useInicio', ['anio', 2026], ['inicio', 'FARO', 'anio', 2026]],
  ['base/hooks/useInicio', 'useInicio', ['mes', 2026], ['inicio', 'FARO', 'mes', null]],
  ['base/hooks/useCuentasBancarias', 'useCuentasBancarias', [], ['bancos', 'FARO']],
  ['compras/queries', 'useRecibidas', [FILTRO], ['recibidas', 'FARO', FILTRO]],
  ['compras/queries', 'useCompras', [FILTRO], ['compras', 'FARO', FILTRO]],
  ['compras/queries', 'useResumenCompras', [], ['compras-resumen', 'FARO']],
  ['compras/hooks/useRecibida', 'useRecibida', [210], ['recibida', 210]],
  ['ventas/queries', 'useVentas', [FILTRO], ['ventas', 'FARO', FILTRO]],
  ['ventas/queries', 'useResumenVentas', [], ['ventas-resumen', 'FARO']],
  ['ventas/queries', 'useVenta', [110], ['venta', 110]],
  ['ventas/queriesEmision', 'useCategoriasVenta', [], ['ventas-categorias', 'FARO']],
  ['ventas/queriesEmision', 'usePreviaRectificar', [110], ['venta-rectificar', 'FARO', 110]],
  ['ventas/hooks/useBorradorEmail', 'useBorradorEmail', [110], ['venta-email', 'FARO', 110]],
  ['terceros/queries', 'useTerceros', [FILTRO], ['terceros', 'FARO', FILTRO]],
  ['terceros/queries', 'useTercero', [14, 'anio', 2026], ['tercero', 'FARO', 14, 'anio', 2026]],
  ['bancos/queries', 'useMovimientos', [1, FILTRO], ['movimientos', 'FARO', 1, FILTRO]],
  ['bancos/queries', 'useMovimiento', [305], ['movimiento', 305]],
])('%s: %s%j', (file, hook, args, clave) => {
  const { [hook]: usar } = jest.requireActual(`@/features/finanzas/${file}`);
  renderHook(() => usar(...args), { wrapper });
  const claves = queryClient
    .getQueryCache()
    .findAll()
    .map(({ queryKey }) => queryKey);
  // Looks for the key among all those in the cache, as a hook may start other queries too. For
  // `useVenta` with 110 it must find finance, venta, 110, in that order and with the number still
  // a number.
  expect(claves).toContainEqual(['finance', ...clave]);
});
