/*
 * Checks how the purchase services read thin or odd answers: missing fields, rows to be dropped,
 * and a conflict that names no candidates. The HTTP client is spied on, so the real schemas and
 * wrappers run on each answer.
 */
import { api } from '@/shared/api';
import { ApiError } from '@/shared/api/ApiError';

import { buscarCuentas } from './cuentas';
import { crearProveedor } from './proveedores';
import { getRecibida } from './recibidas';
import { getResumenCompras } from './resumen';

jest.mock('@/features/finanzas/base/store', () => ({ sociedadActiva: () => 'FARO' }));

const responder = (data: unknown) =>
  jest.spyOn(api, 'get').mockResolvedValue({ status: 200, headers: {}, data });

test('an invoice needs no more than its id', async () => {
  responder({ id: '7', lineas: null, contacto: {}, propuesta: {}, posible_duplicada: false });
  expect(await getRecibida(7)).toMatchObject({
    id: 7,
    total: null,
    lineas: [],
    adjuntos: [],
    posible_duplicada: null,
  });
});

test("a summary's months are read under any of their names", async () => {
  // The row without `mes` and the null one drop out, while an amount of 'x' keeps its month and
  // reads as 0.
  responder({
    meses: [{ mes: '2026-02', importe: '12.5' }, { gastos: 3 }, null, { mes: '2026-03', total: 'x' }],
  });
  expect((await getResumenCompras()).meses).toEqual([
    { mes: '2026-02', ingresos: 0, gastos: 12.5 },
    { mes: '2026-03', ingresos: 0, gastos: 0 },
  ]);
});

test('an account without a code is left out', async () => {
  // Of three rows only the last has a code, and its number comes back as text.
  responder({ items: [{ codigo: '' }, { nombre: 'Otros' }, { codigo: 6290000 }] });
  expect(await buscarCuentas('')).toEqual([{ codigo: '6290000', nombre: '' }]);
});

test('a similar supplier without candidates stays a failure', async () => {
  // The body has no `candidatos`, so the very same error must come out, not a copy.
  const error = new ApiError('409', { status: 409, headers: {}, body: { error: 'proveedor_parecido' } });
  jest.spyOn(api, 'post').mockRejectedValue(error);
  await expect(crearProveedor({ nombre: 'Arga', nif: 'B31558109' })).rejects.toBe(error);
});
