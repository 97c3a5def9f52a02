/**
 * Every group of answers in the finance edition's cache, and what a write changes in them. A key is "finance", its group
 * and what tells its answers apart. Phones hold answers under these keys, so they stay as they are.
 */
import { queryClient } from '@/shared/query/queryClient';

import { sociedadActiva } from '../../store';

/** One document each. Its id follows in the key, and no company: they are dropped when another comes into use. */
export const DETALLES = ['venta', 'recibida', 'movimiento'] as const;
type Detalle = (typeof DETALLES)[number];

/** The company's code follows in the key; for `sociedades`, the list of companies, it is the identity's id. */
type Grupo =
  | Detalle
  | 'sociedades'
  | 'inicio'
  | 'ventas'
  | 'ventas-resumen'
  | 'ventas-categorias'
  | 'ventas-clientes'
  | 'venta-email'
  | 'venta-rectificar'
  | 'recibidas'
  | 'compras'
  | 'compras-resumen'
  | 'proveedores'
  | 'cuentas'
  | 'bancos'
  | 'movimientos'
  | 'terceros'
  | 'tercero';

export const claveFinance = (grupo: Grupo, ...partes: unknown[]) => ['finance', grupo, ...partes];

const DE_VENTAS = ['ventas', 'ventas-resumen'] as const;
const DE_COMPRAS = ['recibidas', 'compras', 'compras-resumen'] as const;
/** A third party's card and the home panel add up documents. */
const CIFRAS = ['tercero', 'inicio'] as const;
/** An account's balance in the books, and what a movement can be settled with. */
const DE_BANCOS = ['bancos', 'movimiento'] as const;
const DE_TERCEROS = ['terceros', 'ventas-clientes', 'proveedores'] as const;

/** What changes with a document, a bank movement that is settled, a third party's name, and a new third party. */
const CAMBIA = {
  venta: [...DE_VENTAS, ...CIFRAS, ...DE_BANCOS],
  recibida: [...DE_COMPRAS, ...CIFRAS, ...DE_BANCOS],
  movimiento: ['bancos', 'movimientos', ...DE_VENTAS, 'venta', ...DE_COMPRAS, 'recibida', ...CIFRAS],
  tercero: [...DE_TERCEROS, ...CIFRAS, ...DE_VENTAS, ...DE_COMPRAS, ...DETALLES],
  alta: [...DE_TERCEROS],
} satisfies Record<string, Grupo[]>;

/**
 * Marks all that a write has changed as stale, at once, and loads again what is on screen. With an `id`, the document
 * itself too. It ends when all has come, which on a silent line takes minutes: nobody should wait for it.
 */
export async function invalidarFinance(escrito: keyof typeof CAMBIA, id?: number | null) {
  const propio = typeof id === 'number' ? [claveFinance(escrito as Detalle, id)] : [];
  const claves = [...propio, ...CAMBIA[escrito].map((grupo) => claveFinance(grupo))];
  await Promise.all(claves.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}

interface Documento {
  id: number;
  lineas?: unknown[];
}

/**
 * Called as a write leaves. What it returns puts the answer in place of the cached document, and has it read again when
 * the answer lacks it or its lines. If another company is in use by then, it does nothing: there the id may be another's.
 */
export function anotador(detalle: Detalle, empresa = sociedadActiva()) {
  return async (documento: Documento | null, id = documento?.id) => {
    if (empresa !== sociedadActiva()) return;
    const queryKey = claveFinance(detalle, id);
    if (!documento || documento.lineas?.length === 0) return queryClient.invalidateQueries({ queryKey });
    // A read that left before the write would bring the old document back.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData(queryKey, documento);
  };
}
