import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

import { avisarDialogo } from './dialogos';
import { showToast } from './showToast';
import type { ToastKind } from './useToastStore';

/** Tells what became of a write: in a dialog while its screen is in front, in a toast of that kind once it has been left. */
export function useDecir() {
  const estaDelante = useEstaDelante();
  return (kind: ToastKind, title: string, text: string, boton?: string) =>
    estaDelante() ? void avisarDialogo(title, text, boton) : showToast(text, kind, title);
}
