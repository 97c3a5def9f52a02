/** What the user is told of an upload, and the one review that a pass may open. */
import { AppState } from 'react-native';

import { sociedadActiva } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useCapturasStore } from '../../store';

export interface Subida {
  /** Null when the platform did not say which invoice it made. */
  facturaId: number | null;
  empresa: string;
  /** Further pages that have not been attached. */
  faltan: number;
  ilegible?: boolean;
}

/** `titulo` takes the place of the toast's own. */
export function contarSubida({ faltan, ilegible }: Subida, seAbre: boolean, titulo?: string) {
  if (faltan > 0)
    showToast(`${faltan} página(s) extra no se pudieron adjuntar`, 'warning', titulo ?? 'Adjuntos');
  else if (seAbre && ilegible)
    showToast(
      'Subida, pero no se pudo leer: rellénala a mano o repite la foto.',
      'warning',
      titulo ?? 'Escáner',
    );
  else
    showToast(
      seAbre ? 'Factura subida: revísala' : 'Factura subida a la bandeja',
      'success',
      titulo ?? 'Escáner',
    );
}

export const contarConflicto = () =>
  showToast('Una captura necesita tu decisión en la bandeja', 'warning', 'Escáner');

let abrirRevision: ((facturaId: number) => void) | null = null;
let abiertaEnEstaPasada = false;

useCapturasStore.subscribe(({ isSyncing }) => {
  if (!isSyncing) abiertaEnEstaPasada = false;
});

/** The screen in front offers to open reviews, until the returned function is called. */
export function ofrecerRevision(abrir: (facturaId: number) => void) {
  abrirRevision = abrir;
  return () => {
    if (abrirRevision === abrir) abrirRevision = null;
  };
}

/** Nobody asked for this upload just now, so it never changes the company in use. `propia`: of the profile at work. */
export function contarSubidaDeLaCola(subida: Subida, propia: boolean) {
  const puede =
    propia &&
    !abiertaEnEstaPasada &&
    AppState.currentState === 'active' &&
    subida.empresa === sociedadActiva();
  if (!puede || !abrirRevision || subida.facturaId === null) return contarSubida(subida, false);
  abiertaEnEstaPasada = true;
  contarSubida(subida, true);
  abrirRevision(subida.facturaId);
}
