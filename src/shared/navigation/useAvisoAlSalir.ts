import { confirmar } from '@/shared/ui/feedback/dialogos';

import { useSalidaRetenida } from './useSalidaRetenida';

/**
 * Asks before a way back takes what has not been handed in. `hayDatos` is asked as the screen is drawn, so what it reads
 * must be state, and again at the moment of leaving: a form may mark itself saved in a ref just before it navigates.
 */
export function useAvisoAlSalir(hayDatos: () => boolean, aviso: { title: string; text: string }) {
  useSalidaRetenida(hayDatos(), (salir) => {
    if (!hayDatos()) return salir();
    void confirmar({ ...aviso, yes: 'Salir', no: 'Seguir aquí', danger: true }).then(
      // Once it is saved, the screen leads on by itself.
      (si) => si && hayDatos() && salir(),
    );
  });
}
