/*
 * Decides, on entering the wizard, whether a stored draft is resumed or discarded. The hook waits
 * for `borradorGuardado.restored()` and goes from "leyendo" to "listo" or "ilegible"; `reintentar`
 * repeats the same read.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { preguntar } from '@/shared/ui/feedback/dialogos';

import { hayAltaAMedias, nombreDelAlta } from '../rules/borrador';
import { borradorGuardado, useAltaBorradorStore } from '../store';

async function revisarBorrador(retomar: boolean) {
  const borrador = useAltaBorradorStore.getState();
  if (!hayAltaAMedias(borrador)) {
    // Past "persona" this means that `personaId` is null, so there is nobody to resume: a draft at
    // "resumen" without a person is dropped unasked.
    if (borrador.paso !== 'persona') borrador.descartar();
    return;
  }
  if (retomar) return;
  const respuesta = await preguntar({
    title: 'Alta a medias',
    text: `Tienes a medias el alta de ${nombreDelAlta(borrador)}.`,
    buttons: [
      { key: 'nueva', text: 'Empezar de nuevo', style: 'destructive' },
      { key: 'retomar', text: 'Retomar' },
    ],
  });
  if (respuesta === 'nueva') borrador.descartar();
}

/** Waits until the draft has been read back, and then decides, once, what becomes of it. */
export function useInicioAlta(retomar: boolean) {
  const estaDelante = useEstaDelante();
  const [estado, setEstado] = useState<'leyendo' | 'listo' | 'ilegible'>('leyendo');

  const leer = () =>
    borradorGuardado.restored().then(
      () => {
        // The question is not awaited, so "listo" is set while the dialog may still be open.
        if (estaDelante()) void revisarBorrador(retomar);
        setEstado('listo');
      },
      () => setEstado('ilegible'),
    );
  // Lets the effect run once, with empty dependencies, and still see the current `retomar`.
  const alEntrar = useEffectEvent(leer);
  useEffect(() => void alEntrar(), []);

  function reintentar() {
    setEstado('leyendo');
    void leer();
  }

  return { estado, reintentar };
}
