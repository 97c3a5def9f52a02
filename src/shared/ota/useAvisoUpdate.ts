import { useEffect, useState } from 'react';

import { updates } from '@/shared/native-safe/updates';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { hayCapaAbierta } from '@/shared/ui/layers/Capa';

import { hayAlgoAMedias, puedeReiniciar } from './puedeReiniciar';
import { useAplicar } from './useAplicar';

/**
 * The alert comes once for each bundle, however often its pill is drawn, and never over somebody's work: nor over a sheet,
 * which may hold some and lies above the pill.
 */
const asked = new Set<string>();

async function ask() {
  const apply = await confirmar({
    title: 'Hay una versión nueva',
    text: 'Se ha descargado una actualización de la aplicación. ¿Quieres aplicarla ahora? Tarda un par de segundos.',
    yes: 'Actualizar',
    no: 'Ahora no',
  });
  if (apply && (await puedeReiniciar())) await updates.reload();
}

/** Offers a downloaded bundle that waits to be applied, until the user dismisses it. */
export function useAvisoUpdate() {
  const pending = updates.usePending();
  const [dismissed, setDismissed] = useState<string | null>(null);
  const visible = updates.enabled && pending !== null && pending !== dismissed;

  useEffect(() => {
    if (!visible || !pending || asked.has(pending)) return;
    asked.add(pending);
    if (!hayAlgoAMedias() && !hayCapaAbierta()) ask().catch(() => {});
  }, [visible, pending]);

  const descartar = () => setDismissed(pending);
  return { visible, descartar, ...useAplicar(descartar) };
}
