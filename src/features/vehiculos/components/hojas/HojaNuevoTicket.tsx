/*
 * Shows the sheet where a new ticket is checked and saved. All its state belongs to the ticket
 * object: visibility, fields, and whether a reading or a save is under way. The variant decides if
 * a reading holds back the save button and where the form puts the date.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { NuevoTicket } from '../../hooks/useNuevoTicket';
import { FormularioTicket } from './FormularioTicket';

interface HojaNuevoTicketProps {
  ticket: NuevoTicket;
  /** The tab waits for the reading before it saves; the record does not. */
  variante: 'pestana' | 'ficha';
}

export function HojaNuevoTicket({ ticket, variante }: HojaNuevoTicketProps) {
  // With leyendo true, "pestana" gives true: the button is disabled and the photo badge waits.
  // "ficha" gives false: the spinner shows, but saving stays possible.
  const espera = ticket.leyendo && variante === 'pestana';
  // The button is also disabled once the sheet is no longer visible, so a late press while it goes
  // away does not save.
  return (
    <Hoja
      visible={ticket.visible}
      onClose={ticket.cerrar}
      title="Datos del ticket"
      closeButton
      backdropCloses={false}
      footer={
        <Button
          size="lg"
          loading={ticket.guardando}
          disabled={espera || !ticket.visible}
          onPress={ticket.submitTicket}
        >
          {espera ? 'Leyendo ticket…' : 'Guardar ticket'}
        </Button>
      }
    >
      <View style={styles.estado} accessibilityLiveRegion="polite">
        {ticket.campos.fileUri && !espera ? (
          <Insignia icon="check" color={tone.success} background={tone.successSoft}>
            Foto del ticket lista
          </Insignia>
        ) : null}
        {ticket.leyendo ? (
          <View style={styles.estado}>
            <ActivityIndicator size="small" color={tone.navy} />
            <Text variant="caption" tone="muted">
              {espera ? 'Leyendo ticket…' : 'Leyendo el ticket…'}
            </Text>
          </View>
        ) : null}
      </View>
      <Quieto value={ticket.guardando}>
        <FormularioTicket campos={ticket.campos} onChange={ticket.cambiar} variante={variante} />
      </Quieto>
    </Hoja>
  );
}

/**
 * minHeight keeps the status line's place while it is empty, so the form below does not jump when
 * a short message comes or goes.
 */
const styles = StyleSheet.create({
  estado: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s, minHeight: 24 },
});
