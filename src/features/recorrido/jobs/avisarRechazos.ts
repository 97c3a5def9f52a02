import { AppState } from 'react-native';

import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useRecorridoStore } from '../store';
import { removeTramo } from './colaTramos';

/** Once for each class: where the platform refuses one segment it refuses the next, half a minute later. */
const avisadas = new Set<number>();

/** Tells the instructor about refused segments, when they can see it. Only then do those leave the queue. */
export function avisarRechazos() {
  if (AppState.currentState !== 'active') return;
  const tramo = useRecorridoStore.getState().tramos.find((uno) => uno.rechazado && ownerIsSignedIn(uno));
  if (!tramo) return;
  if (!avisadas.has(tramo.claseId))
    showToast('No se pudo guardar parte del recorrido de una clase.', 'warning');
  avisadas.add(tramo.claseId);
  removeTramo(tramo);
  avisarRechazos();
}
