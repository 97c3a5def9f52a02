/*
 * Small rules shared by the lists and cards of third parties: role names, a spoken summary,
 * sorting, and whether there are any documents.
 */
import { juntar } from '@/shared/format/texto';

import type { CifrasRol, FilaTercero, Tercero } from '../services/terceros';

export const ETIQUETA_ROL = { cliente: 'Cliente', proveedor: 'Proveedor' } as const;

export const contactoHablado = ({ nombre, nif, roles }: FilaTercero) =>
  juntar(', ', nombre, nif, roles.map((rol) => ETIQUETA_ROL[rol]).join(' y ') || 'sin rol');

/** Case and accents count for nothing, but ñ is a letter of its own, after n. */
const ALFABETO = new Intl.Collator('es', { sensitivity: 'base' });

/**
 * Sorts a copy, because sort works in place and would reorder the caller's array.
 */
export const ordenarAlfabetico = <Fila extends { nombre: string }>(filas: readonly Fila[]) =>
  [...filas].sort((a, b) => ALFABETO.compare(a.nombre, b.nombre));

/**
 * A role that is null has no documents. Amounts under half a cent count as zero, which absorbs
 * rounding in decimal sums.
 */
const vacio = (cifras: CifrasRol | null) =>
  !cifras ||
  (Math.abs(cifras.facturado) < 0.005 && Math.abs(cifras.pendiente) < 0.005 && cifras.meses.length === 0);

export const sinDocumentos = (resumen: Pick<Tercero['resumen'], 'como_cliente' | 'como_proveedor'>) =>
  vacio(resumen.como_cliente) && vacio(resumen.como_proveedor);
