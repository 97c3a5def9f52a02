import * as v from 'valibot';

import { codigoDeError, financeGet, financePost } from '@/features/finanzas/base';
import { isApiError } from '@/shared/api/ApiError';
import * as read from '@/shared/api/read';

import type { ProveedorParecido } from './registros';

/** A supplier is known as a third party, by its ledger account, or both. */
const ProveedorRef = v.object({
  contacto_id: read.idOrNull,
  cuenta_codigo: read.textOrNull,
  nombre: read.textOr(''),
  nif: read.textOrNull,
});
export type ProveedorRef = v.InferOutput<typeof ProveedorRef>;

const Proveedores = v.object({ items: read.rows(ProveedorRef) });

export const buscarProveedores = async (q: string) =>
  (await financeGet(Proveedores, '/proveedores', { q: q || null })).items;

const Candidatos = read.rowsOrNone(
  v.object({ codigo: read.text, nombre: read.textOr(''), nif: read.textOrNull }),
);

/** Gives `parecidos` in place of a new supplier when the books hold some that resemble it, unless `confirmar_nuevo`. */
export async function crearProveedor(datos: {
  nombre: string;
  nif: string;
  confirmar_nuevo?: boolean;
}): Promise<ProveedorRef | { parecidos: ProveedorParecido[] }> {
  try {
    return await financePost(ProveedorRef, '/proveedores', datos);
  } catch (error) {
    const seParece =
      isApiError(error) && error.status === 409 && codigoDeError(error) === 'proveedor_parecido';
    if (!seParece || !Array.isArray(error.body.candidatos)) throw error;
    const candidatos = v.parse(Candidatos, error.body.candidatos);
    return { parecidos: candidatos.map(({ codigo, ...resto }) => ({ cuenta_codigo: codigo, ...resto })) };
  }
}

const Identificado = v.omit(ProveedorRef, ['cuenta_codigo']);

/** Binds a NIF to a supplier's account that had none. */
export const identificarProveedor = (datos: { cuenta: string; nombre: string; nif: string }) =>
  financePost(Identificado, '/proveedores/identificar', datos);
