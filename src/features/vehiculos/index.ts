/*
 * The entrance to the vehicles feature for the rest of the app: hooks, rules and types are
 * exported directly, while the two components sit behind `import()` and load on demand, each found
 * by its export's name.
 */
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

export { useAvisosVehiculos } from './hooks/useAvisosVehiculos';
export { releerVehiculo, useAuditoria, useMisVehiculos } from './queries';
export { tieneAvisoFijo } from './rules/avisos';
export { materialIconForVehiculo } from './rules/formato';
export type { AvisoVehiculo } from './services/avisos';
export type { AuditoriaKm } from './services/kilometros';
export type { Vehiculo } from './services/registros';

export const AvisosVehiculosBloque = lazyComponent(
  () => import('./components/AvisosVehiculosBloque'),
  'AvisosVehiculosBloque',
);
export const OdometroInput = lazyComponent(() => import('./components/OdometroInput'), 'OdometroInput');
