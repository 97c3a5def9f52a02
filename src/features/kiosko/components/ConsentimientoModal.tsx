/*
 * Shows the consent text with the student's name and hands the chosen answer to the caller. Both
 * answers go through one mutation, whose pending state locks the buttons until the caller's
 * promise settles. The sheet does not close itself after an answer: the caller does that through
 * visible.
 */
import { useMutation } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { DecisionConsentimiento } from '@/features/fichaje';
import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { Text } from '@/shared/ui/basics/Text';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { htmlToParagraphs } from '../rules/htmlToParagraphs';

const TITULO = 'Consentimiento biométrico';

export type Decision = DecisionConsentimiento['decision'];

interface ConsentimientoModalProps {
  visible: boolean;
  nombreAlumno: string;
  /**
   * Split into paragraphs and drawn as plain text elements, not as a web page.
   */
  textoHtml: string;
  /** Sends the decision, and tells its own failure. */
  onDecision: (decision: Decision) => Promise<unknown>;
  onCancel: () => void;
}

/** Asks a student whether their face may be used for clocking. */
export function ConsentimientoModal({
  visible,
  nombreAlumno,
  textoHtml,
  onDecision,
  onCancel,
}: ConsentimientoModalProps) {
  // The result is not read here. Once the promise settles the buttons work again, so after a
  // failure the student can answer once more.
  const envio = useMutation({ mutationFn: (decision: Decision) => onDecision(decision) });
  // Props shared by the two answers. While "rechazado" is being sent, both buttons are disabled
  // but only "Prefiero firmar" shows the spinner, because variables holds the answer in flight.
  const decide = (decision: Decision) => ({
    size: 'lg' as const,
    disabled: envio.isPending,
    loading: envio.isPending && envio.variables === decision,
    onPress: () => envio.mutate(decision),
  });
  // A touch on the backdrop does not close the sheet, so the question needs a deliberate reply.
  // Volver is disabled during a sending, but onClose is not held back, so onDecision may finish
  // after the sheet has gone.
  return (
    <Hoja
      visible={visible}
      onClose={onCancel}
      backdropCloses={false}
      backdropColor="rgba(0, 0, 0, 0.6)"
      label={TITULO}
      footer={
        <>
          <FilaBotones>
            <Button {...decide('aceptado')}>Acepto</Button>
            <Button variant="outline" style={styles.firmar} {...decide('rechazado')}>
              Prefiero firmar
            </Button>
          </FilaBotones>
          <Button variant="ghost" accent={tone.muted} disabled={envio.isPending} onPress={onCancel}>
            Volver
          </Button>
        </>
      }
    >
      <View>
        <Text variant="title" tone="accent" accessibilityRole="header">
          {TITULO}
        </Text>
        <Text variant="headline">{nombreAlumno}</Text>
      </View>
      <ScrollView
        style={styles.caja}
        contentContainerStyle={styles.texto}
        nestedScrollEnabled
        persistentScrollbar
      >
        {htmlToParagraphs(textoHtml).map((parrafo, i) => (
          <Text key={i}>{parrafo}</Text>
        ))}
      </ScrollView>
    </Hoja>
  );
}

/**
 * The height limit makes a long text scroll inside its box, apart from the name above it.
 */
const styles = StyleSheet.create({
  caja: { maxHeight: 320, borderWidth: 1, borderColor: slate[300], borderRadius: radius.m },
  texto: { gap: space.s, padding: space.l },
  firmar: { paddingHorizontal: space.xs },
});
