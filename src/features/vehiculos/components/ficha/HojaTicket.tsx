import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { avisarImporte } from '../../hooks/useNuevoTicket';
import { useSigueAbierta } from '../../hooks/useSigueAbierta';
import { useEditarTicket } from '../../mutations';
import { extractError } from '../../rules/errores';
import { formatFechaCorta, formatImporte, kmSiHay, litrosSiHay, unir } from '../../rules/formato';
import { datosDe, rellenar, TICKET_VACIO } from '../../rules/ticket';
import type { TicketGasolina } from '../../services/registros';
import { imagenDeTicket } from '../../services/tickets';
import { FormularioTicket } from '../hojas/FormularioTicket';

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
        <FotoTicket path={ticket.file_id === null ? null : imagenDeTicket(vehiculoId, ticket.id)} />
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

function FotoTicket({ path }: { path: string | null }) {
  const [fallo, setFallo] = useState(false);
  if (path && !fallo)
    return (
      <ImagenPrivada
        path={path}
        fit="contain"
        label="Foto del ticket"
        onError={() => setFallo(true)}
        style={styles.foto}
      />
    );
  return (
    <View style={styles.sinFoto}>
      <Icono name={path ? 'cloud-off' : 'image'} size={28} color={slate[400]} />
      <Text tone="muted">{path ? 'No se pudo cargar la foto' : 'Sin foto del ticket'}</Text>
      {path ? (
        <Button variant="ghost" size="sm" onPress={() => setFallo(false)}>
          Reintentar
        </Button>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  importe: { fontWeight: '800' },
  foto: { width: '100%', height: 300, borderRadius: radius.m, backgroundColor: slate[900] },
  sinFoto: {
    alignItems: 'center',
    gap: space.s,
    padding: space.xl,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
});
