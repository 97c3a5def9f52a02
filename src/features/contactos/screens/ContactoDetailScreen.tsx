/*
 * Shows one contact's sheet inside a wrapper that goes back on a swipe, provided the screen is
 * then in front.
 */
import { Stack } from 'expo-router';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useVolver } from '@/shared/navigation/useVolver';

import { ContactoDetailPanel } from '../components/ficha/ContactoDetailPanel';
import { DeslizarParaSalir } from '../components/ficha/DeslizarParaSalir';

/** A contact's sheet as a screen of its own, which a swipe leaves. */
export function ContactoDetailScreen({ id }: { id: string }) {
  const volver = useVolver();
  const estaDelante = useEstaDelante();
  // `estaDelante()` is called when the swipe reports, not while rendering, so the answer is that
  // of the moment and `volver()` is skipped when it is false.
  return (
    <DeslizarParaSalir onSalir={() => estaDelante() && volver()}>
      <Stack.Screen options={{ title: 'Detalle contacto' }} />
      <ContactoDetailPanel id={id} />
    </DeslizarParaSalir>
  );
}
