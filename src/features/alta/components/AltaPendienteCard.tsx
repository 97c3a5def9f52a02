/*
 * Draws a card for the sign-up draft in the store, with the texts that `descripcionAltaPendiente`
 * makes of it. Pressing the card returns to the sign-up with `retomar=1`; the cross discards the
 * draft after a question.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useIr } from '@/shared/navigation/useIr';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { descripcionAltaPendiente } from '../rules/borrador';
import { useAltaBorradorStore } from '../store';

/** Leads back into a sign-up that was left half done. Draws nothing while there is none. */
export function AltaPendienteCard() {
  const borrador = useAltaBorradorStore();
  const ir = useIr();
  const pendiente = descripcionAltaPendiente(borrador);
  // Keep this return below the hooks: React needs the same hooks in the same order on each render,
  // draft or no draft.
  if (!pendiente) return null;
  const { titulo, detalle } = pendiente;

  async function olvidar() {
    const text = `¿Olvidar ${titulo.toLowerCase()}? Lo ya guardado en el servidor no se toca.`;
    // The draft stays unless the dialog is answered with yes.
    if (await confirmar({ title: 'Descartar', text, yes: 'Descartar', danger: true })) borrador.descartar();
  }

  // The cross sits beside the pressable area and not inside it, so that discarding cannot also
  // resume.
  return (
    <View style={styles.tarjeta}>
      <Pressable
        accessibilityRole="button"
        onPress={() => ir('/alta?retomar=1')}
        style={({ pressed }) => [styles.retomar, pressed && styles.pulsada]}
      >
        <LineaAviso tone="warning" title={titulo}>
          {detalle} · toca para retomar
        </LineaAviso>
      </Pressable>
      <BotonIcono icon="x" label="Descartar" color={tone.warning} onPress={() => void olvidar()} />
    </View>
  );
}

const styles = StyleSheet.create({
  tarjeta: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: space.xs,
    borderRadius: radius.m,
    backgroundColor: tone.warningSoft,
  },
  retomar: { flex: 1 },
  pulsada: { opacity: 0.7 },
});
