import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

/** Tells what became of a write: in an alert while its screen is in front, in passing once it has been left. */
export function useDecir() {
  const estaDelante = useEstaDelante();
  const como = (kind: 'info' | 'error') => (title: string, text: string, boton?: string) =>
    estaDelante() ? void avisarDialogo(title, text, boton) : showToast(text, kind, title);
  return { hecho: como('info'), fallo: como('error') };
}
