import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';

import { avisarImporte } from '../../hooks/useNuevoTicket';
import { useEditarTicket } from '../../mutations';
import { extractError } from '../../rules/errores';
import { formatFechaCorta, formatImporte, kmSiHay, litrosSiHay } from '../../rules/formato';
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

function Hojas({ visible, vehiculoId, ticket, onClose }: HojaTicketProps) {
  const [corrigiendo, setCorrigiendo] = useState(false);
  const [campos, setCampos] = useState(TICKET_VACIO);
  const edicion = useEditarTicket();
  const sigueAbierta = useSigueAbierta(visible);

  function abrirEdicion() {
    setCampos(rellenar(TICKET_VACIO, ticket, ','));
    setCorrigiendo(true);
  }

  function guardarEdicion() {
    const cambios = datosDe(campos);
    if (!cambios) return avisarImporte();
    edicion.mutateAsync({ vehiculoId, ticketId: ticket.id, cambios }).then(
      () => {
        showToast('Ticket corregido', 'success', 'Guardado');
        if (sigueAbierta()) onClose();
      },
      (error: unknown) =>
        showToast(extractError(error, 'No se pudo guardar la corrección'), 'error', 'Error'),
    );
  }

  const litros = litrosSiHay(ticket.litros);
  const donde = unir(ticket.gasolinera, kmSiHay(ticket.km));
  return (
    <>
      <Hoja
        visible={visible && !corrigiendo}
        onClose={onClose}
        title="Ticket de gasolina"
        closeButton
        footer={
          <Button variant="outline" size="lg" icon="edit-2" onPress={abrirEdicion}>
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
      <Hoja
        visible={visible && corrigiendo}
        onClose={() => setCorrigiendo(false)}
        title="Corregir ticket"
        closeButton
        backdropCloses={false}
        footer={
          <Button size="lg" loading={edicion.isPending || edicion.isSuccess} onPress={guardarEdicion}>
            Guardar corrección
          </Button>
        }
      >
        <FormularioTicket campos={campos} onChange={setCampos} variante="correccion" />
      </Hoja>
    </>
  );
}

const styles = StyleSheet.create({ importe: { fontWeight: '800' } });
