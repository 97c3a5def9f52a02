import { confirmar } from '@/shared/ui/feedback/dialogos';

import { useSalidaRetenida } from './useSalidaRetenida';

/** Asks before a way back takes what has not been handed in. */
export function useAvisoAlSalir(hayDatos: boolean, aviso: { title: string; text: string }) {
  useSalidaRetenida(hayDatos, (salir) => {
    void confirmar({ ...aviso, yes: 'Salir', no: 'Seguir aquí', danger: true }).then((si) => si && salir());
  });
}
