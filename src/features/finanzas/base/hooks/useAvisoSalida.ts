import { useState } from 'react';

import { useSalidaRetenida } from '@/shared/navigation/useSalidaRetenida';

/**
 * Holds a form that has unsaved changes until its `ConfirmarSheet` is answered. `debeAvisar` is asked as the screen is
 * drawn, so the changes must be state, and again at the moment of leaving: a form that has marked itself saved in a
 * ref just before it navigates gets through.
 */
export function useAvisoSalida(debeAvisar: () => boolean) {
  const [retenida, setRetenida] = useState<{ salir: () => void } | null>(null);
  useSalidaRetenida(debeAvisar(), (salir) => (debeAvisar() ? setRetenida({ salir }) : salir()));
  return {
    visible: retenida !== null,
    salir() {
      setRetenida(null);
      retenida?.salir();
    },
    seguir: () => setRetenida(null),
  };
}
