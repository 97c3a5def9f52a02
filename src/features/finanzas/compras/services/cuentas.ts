/*
 * Looks up ledger accounts by free text; a row whose code is missing reads as an empty one and is
 * dropped before the list is returned.
 */
import * as v from 'valibot';

import { financeGet } from '@/features/finanzas/base';
import * as read from '@/shared/api/read';

export interface CuentaContable {
  codigo: string;
  nombre: string;
}

const Cuentas = v.object({
  items: read.list(read.objectOrEmpty({ codigo: read.textOr(''), nombre: read.textOr('') })),
});

export async function buscarCuentas(q: string): Promise<CuentaContable[]> {
  const { items } = await financeGet(Cuentas, '/cuentas', { q: q || null });
  return items.filter(({ codigo }) => codigo !== '');
}
