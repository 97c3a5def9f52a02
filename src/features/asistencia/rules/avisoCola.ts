import { contar } from '@/shared/format/texto';

/** What the banner says of the queue and the connection; null when there is nothing to say. */
export function avisoCola(
  pendientes: number,
  { isSyncing, offline }: { isSyncing: boolean; offline: boolean },
) {
  const registros = contar(pendientes, 'registro');
  if (isSyncing) return { icon: 'refresh-cw', texto: `Sincronizando ${registros}...` } as const;
  if (offline) {
    const texto = pendientes > 0 ? `Sin conexion - ${contar(pendientes, 'pendiente')}` : 'Modo sin conexion';
    return { icon: 'wifi-off', texto } as const;
  }
  return pendientes > 0 ? ({ icon: 'upload-cloud', texto: `${registros} por sincronizar` } as const) : null;
}
