import { mesDe, nombreMes } from '@/shared/format/diasContables';

const SIN_FECHA = 'sin-fecha';

/**
 * The loaded invoices under their months: first those that the platform has counted, in its order, and `n` is then its
 * count, which may exceed what is loaded.
 */
export function agruparPorMes<Item extends { fecha: string | null }>(
  items: Item[],
  grupos: { mes: string; n: number | null }[],
) {
  const porMes = new Map<string, Item[]>();
  for (const item of items) {
    const mes = mesDe(item.fecha) ?? SIN_FECHA;
    porMes.set(mes, [...(porMes.get(mes) ?? []), item]);
  }
  const orden = new Set([...grupos.map(({ mes }) => mes), ...[...porMes.keys()].sort().reverse()]);
  return [...orden].flatMap((mes) => {
    const suyos = porMes.get(mes);
    if (!suyos) return [];
    const n = grupos.find((grupo) => grupo.mes === mes)?.n ?? suyos.length;
    return { mes, titulo: mes === SIN_FECHA ? 'Sin fecha' : nombreMes(mes), n, items: suyos };
  });
}
