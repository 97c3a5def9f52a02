/*
 * Puts one vehicle's record together: a scrolling list of histories, with identity, due dates and
 * buttons as its header, and the sheets that open over it. The sheets' state lives here because
 * they are opened from different places, the header and the list's rows. The detail is queried
 * once here and shared: the header takes just its data, the list the whole query.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { space } from '@/shared/ui/theme/tokens';

import { useHoja } from '../../hooks/useHoja';
import { useNuevoTicket } from '../../hooks/useNuevoTicket';
import { useSubidaItv } from '../../hooks/useSubidaItv';
import { useVehiculoDetalle } from '../../queries';
import type { TicketGasolina, Vehiculo } from '../../services/registros';
import { HojaNuevoTicket } from '../hojas/HojaNuevoTicket';
import { RegistrarKmModal } from '../hojas/RegistrarKmModal';
import { SubirItvModal } from '../hojas/SubirItvModal';
import { CabeceraFicha } from './CabeceraFicha';
import { Historiales } from './Historiales';
import { HojaTicket } from './HojaTicket';
import { Vencimientos } from './Vencimientos';

interface FichaVehiculoProps {
  vehiculo: Vehiculo;
  /**
   * Passed on to `Historiales`, which scrolls to that history.
   */
  seccion?: string;
  /** Stands above everything: that the vehicle's values may be old. */
  aviso: ReactNode;
}

/** The record of one vehicle, and the sheets that add to it. */
export function FichaVehiculo({ vehiculo, seccion, aviso }: FichaVehiculoProps) {
  const vehiculoId = vehiculo.id_vehiculo;
  const detalle = useVehiculoDetalle(vehiculoId);
  // This sheet needs no data of its own, so `true` is all that it is opened with.
  const km = useHoja<true>();
  // Holds the ticket tapped in the list. Its sheet is mounted by `datos` and shown by `visible`,
  // two separate things, so it can be told to close while it still has a ticket to draw.
  const visto = useHoja<TicketGasolina>();
  const itv = useSubidaItv();
  // Each message is text, kind and title, the order that `showToast` takes. Two of the three
  // outcomes ask the instructor to fill in the ticket by hand.
  const ticket = useNuevoTicket({
    decimal: ',',
    leido: ['Datos leídos del ticket — revísalos antes de guardar', 'success', 'Ticket leído'],
    noEsTicket: ['La foto no parece un ticket de gasolina; rellena a mano', 'warning', 'No reconocido'],
    sinLectura: ['No se pudo leer el ticket; rellena a mano', 'warning', 'Lectura no disponible'],
  });

  // Handed to the list as its header instead of standing above it, so that it scrolls away with
  // the rows.
  const cabecera = (
    <View style={styles.cabecera}>
      {aviso}
      <CabeceraFicha vehiculo={vehiculo} detalle={detalle.data} />
      <Vencimientos
        vehiculo={vehiculo}
        detalle={detalle.data}
        onSubirItv={() => void itv.abrirSubirItv(vehiculo)}
      />
      <View style={styles.acciones}>
        <Button icon="camera" onPress={() => void ticket.abrirSubirTicket(vehiculoId)} style={styles.accion}>
          Subir ticket
        </Button>
        <Button variant="outline" icon="material:speed" onPress={() => km.abrir(true)} style={styles.accion}>
          Registrar km
        </Button>
      </View>
    </View>
  );
  // The sheets are siblings of the list, not part of its header, so they do not depend on what the
  // list has drawn.
  return (
    <>
      <Historiales
        vehiculoId={vehiculoId}
        detalle={detalle}
        seccion={seccion}
        cabecera={cabecera}
        onTicket={visto.abrir}
      />
      <HojaNuevoTicket ticket={ticket} variante="ficha" />
      <RegistrarKmModal
        visible={km.visible}
        vehiculoId={vehiculoId}
        kmActual={vehiculo.km}
        onClose={km.cerrar}
      />
      {itv.hoja ? <SubirItvModal {...itv.hoja} /> : null}
      {visto.datos ? (
        <HojaTicket
          visible={visto.visible}
          vehiculoId={vehiculoId}
          ticket={visto.datos}
          onClose={visto.cerrar}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  cabecera: { gap: space.l, paddingBottom: space.s },
  acciones: { flexDirection: 'row', gap: space.s },
  accion: { flex: 1, minHeight: 48, paddingHorizontal: space.s },
});
