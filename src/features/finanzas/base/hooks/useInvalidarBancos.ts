import { useQueryClient } from '@tanstack/react-query';

const DOCUMENTOS = [
  'ventas',
  'ventas-resumen',
  'venta',
  'compras',
  'compras-resumen',
  'recibidas',
  'recibida',
  'tercero',
  'inicio',
];

/**
 * Loads anew all that settling a bank movement can change, and the movement `id` when given. No group waits for another:
 * behind a silent one, what is settled would still look open and could be paid again.
 */
export function useInvalidarBancos() {
  const client = useQueryClient();
  return async (id?: number | null) => {
    const propio = typeof id === 'number' ? [['movimiento', id]] : [];
    const claves = [...propio, ['bancos'], ['movimientos'], ...DOCUMENTOS.map((grupo) => [grupo])];
    await Promise.all(claves.map((clave) => client.invalidateQueries({ queryKey: ['finance', ...clave] })));
  };
}
