/*
 * Shows a recorded ticket and lets the instructor correct it, as two sheets that take turns: one
 * flag decides which is visible. The ticket is read from the loaded list, so a saved correction
 * shows up once that list has it. Cancelling a correction leads back to the ticket, while saving
 * one closes both. The outcome is reported by toast even when the sheet has been closed in the
 * meantime.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatImporte } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';

import { avisarImporte } from '../../hooks/useNuevoTicket';
import { useEditarTicket } from '../../mutations';
import { useTicketsVehiculo } from '../../queries';
import { extractError } from '../../rules/errores';
import { formatFechaCorta, kmSiHay, litrosSiHay } from '../../rules/formato';
import { datosDe, rellenar, TICKET_VACIO } from '../../rules/ticket';
import type { TicketGasolina } from '../../services/registros';
import { FormularioTicket } from '../hojas/FormularioTicket';
import { FotoTicket } from './FotoTicket';

interface HojaTicketProps {
  visible: boolean;
  vehiculoId: number;
  ticket: TicketGasolina;
  onClose: () => void;
}

/** A recorded ticket with its photo and, in its place while that lasts, its correction. */
export const HojaTicket = (props: HojaTicketProps) => (
  <CadaApertura visible={props.visible}>
    <Hojas {...props} />
  </CadaApertura>
);

function Hojas({ visible, vehiculoId, ticket: visto, onClose }: HojaTicketProps) {
  // Both sheets also depend on `visible`, so the two are never shown together and the parent can
  // close either.
  const [corrigiendo, setCorrigiendo] = useState(false);
  // A correction whose sheet was closed may arrive while the ticket is still on show.
  const { data } = useTicketsVehiculo(vehiculoId);
  // The ticket that was tapped stands in while the list is not loaded or no longer holds it.
  const ticket = data?.tickets.find(({ id }) => id === visto.id) ?? visto;
  const litros = litrosSiHay(ticket.litros);
  // Empty when neither station nor km is known, and then the line is left out.
  const donde = unir(ticket.gasolinera, kmSiHay(ticket.km));
  return (
    <>
      <Hoja
        visible={visible && !corrigiendo}
        onClose={onClose}
        title="Ticket de gasolina"
        closeButton
        footer={
          <Button variant="outline" size="lg" icon="edit-2" onPress={() => setCorrigiendo(true)}>
            Corregir datos
          </Button>
        }
      >
        <FotoTicket vehiculoId={vehiculoId} ticket={ticket} />
        <View>
          <Text figures>
            {`${unir(formatFechaCorta(ticket.fecha), ticket.hora)} · `}
            <Text style={styles.importe}>{formatImporte(ticket.importe)}</Text>
            {litros ? ` · ${litros}` : ''}
          </Text>
          {donde ? <Text tone="muted">{donde}</Text> : null}
        </View>
      </Hoja>
      <CadaApertura visible={visible && corrigiendo}>
        <Correccion
          visible={visible && corrigiendo}
          vehiculoId={vehiculoId}
          ticket={ticket}
          onClose={() => setCorrigiendo(false)}
          onCorregido={onClose}
        />
      </CadaApertura>
    </>
  );
}

/**
 * `onClose` returns to the ticket; `onCorregido` closes the ticket too.
 */
function Correccion({
  visible,
  vehiculoId,
  ticket,
  onClose,
  onCorregido,
}: HojaTicketProps & { onCorregido: () => void }) {
  // Filled once, on mounting: a ticket that is reloaded meanwhile does not overwrite what is being
  // typed. The comma is the decimal sign.
  const [campos, setCampos] = useState(() => rellenar(TICKET_VACIO, ticket, ','));
  const edicion = useEditarTicket();
  // Success counts as busy too, so the same correction cannot be sent again while the sheet goes
  // away. After an error both are false, and the form is open again with its text intact.
  const guardando = edicion.isPending || edicion.isSuccess;
  const sigueAbierta = useSigueAbierta(visible);

  function guardar() {
    const cambios = datosDe(campos);
    // Without usable data nothing is sent, and the form stays as it is.
    if (!cambios) return avisarImporte();
    // The promise's handlers run even if this component has been unmounted, which callbacks given
    // to `mutate` would not.
    edicion.mutateAsync({ vehiculoId, ticketId: ticket.id, cambios }).then(
      () => {
        showToast('Ticket corregido', 'success', 'Guardado');
        // Asked when the answer arrives, not when saving began: if the instructor has closed this
        // sheet to look at the ticket again, a late success must not close that one as well.
        if (sigueAbierta()) onCorregido();
      },
      (error: unknown) =>
        showToast(extractError(error, 'No se pudo guardar la corrección'), 'error', 'Error'),
    );
  }

  // A tap on the backdrop does not close this sheet, as it would lose what has been typed.
  return (
    <Hoja
      visible={visible}
      onClose={onClose}
      title="Corregir ticket"
      closeButton
      backdropCloses={false}
      footer={
        <Button size="lg" loading={guardando} onPress={guardar}>
          Guardar corrección
        </Button>
      }
    >
      <Quieto value={guardando}>
        <FormularioTicket
          campos={campos}
          onChange={(cambios) => setCampos((antes) => ({ ...antes, ...cambios }))}
          variante="correccion"
        />
      </Quieto>
    </Hoja>
  );
}

const styles = StyleSheet.create({ importe: { fontWeight: '800' } });
