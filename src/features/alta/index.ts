/*
 * Exposes the feature's pending card and person type, and puts the person step behind a dynamic
 * import.
 */
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { Cargando } from '@/shared/ui/states/Cargando';

export { AltaPendienteCard } from './components/AltaPendienteCard';
export type { PersonaElegida } from './types';

export const PersonaStep = lazyComponent(
  () => import('./components/persona/PersonaStep'),
  'PersonaStep',
  Cargando,
);
