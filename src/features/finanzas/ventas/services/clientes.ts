import * as v from 'valibot';

import { financeGet, financePost } from '@/features/finanzas/base';
import * as read from '@/shared/api/read';

const ClienteVenta = v.object({
  id: read.id,
  nombre: read.textOr(''),
  nif: read.textOrNull,
  email: read.textOrNull,
});
export type ClienteVenta = v.InferOutput<typeof ClienteVenta>;

const Clientes = v.object({ items: read.rows(ClienteVenta) });

export const buscarClientes = async (q = '') =>
  (await financeGet(Clientes, '/ventas/clientes', { q: q || undefined })).items;

/** Opens the third party with that NIF, or gives the one that has it already. */
export const crearCliente = (datos: { nombre: string; nif: string; email?: string }) =>
  financePost(v.object({ id: read.id }), '/ventas/clientes', datos);
