import { useQueryClient } from '@tanstack/react-query';

const DOCUMENTOS = [
  'ventas',
  'ventas-resumen',
  'venta',
  'compras',
  'compras-resumen',
  'recibidas',
  'recibida',
  'inicio',
];

/** Loads anew all that settling a bank movement can change, one group after another, and the movement `id` when given. */
export function useInvalidarBancos() {
  const client = useQueryClient();
  return async (id?: number | null) => {
    const propio = typeof id === 'number' ? [['movimiento', id]] : [];
    for (const clave of [['bancos'], ['movimientos'], ...propio, ...DOCUMENTOS.map((grupo) => [grupo])])
      await client.invalidateQueries({ queryKey: ['finance', ...clave] });
  };
}
