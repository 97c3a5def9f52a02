/*
 * Shows one received invoice from its original down to its note, with the payment button as the
 * footer of the frame. The state and the pending and paid amounts are worked out from `compra` on
 * each render, and the permission check and the sections below read those same values, so buttons
 * and figures agree. The permissions then decide which actions are drawn. The one piece of local
 * state is whether the payment sheet is open; editing and opening the contact go to the parent
 * through callbacks.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  accionesPermitidas,
  AvisoBloqueo,
  CabeceraDocumento,
  impuestosDeLinea,
  LineasDocumento,
  MarcoDocumento,
  MovimientosDocumento,
  SeccionDocumento,
  useEscrituraDisponible,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { euros } from '@/shared/format/dinero';
import { juntar } from '@/shared/format/texto';
import { useAhora } from '@/shared/hooks/useAhora';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { estadoDeCompra, importesDeCompra, textoPendiente } from '../../rules/compra';
import type { LineaRecibida, Recibida } from '../../services/registros';
import { OriginalRecibida } from '../original/OriginalRecibida';
import { AdjuntosCompra } from './AdjuntosCompra';
import { EditarCompra } from './EditarCompra';
import { PagoSheet } from './PagoSheet';

interface DetalleCompraProps {
  compra: Recibida;
  consulta: UseQueryResult;
  /**
   * Does not affect the permissions; it just goes down to the edit button as its loading state.
   */
  reabriendo: boolean;
  onEditar: () => void;
  onContacto: (id: number) => void;
}

/**
 * A line with no account of its own says so instead of leaving a gap: code 629 gives "Cuenta 629"
 * after the taxes, null gives "Cuenta de cabecera".
 */
const detalleDeLinea = (linea: LineaRecibida) =>
  juntar(' · ', impuestosDeLinea(linea), `Cuenta ${linea.cuenta_codigo ?? 'de cabecera'}`);

export function DetalleCompra({ compra, consulta, reabriendo, onEditar, onContacto }: DetalleCompraProps) {
  const [pagando, setPagando] = useState(false);
  const { disponible, motivo } = useEscrituraDisponible();
  // The day is an argument of the rule, so the state is judged against the clock of `useAhora` and
  // not against a time stored with the invoice.
  const estado = estadoDeCompra(compra, hoyMadrid(new Date(useAhora())));
  const { pendiente, pagado } = importesDeCompra(compra);
  // `pagado` goes in as a magnitude, the larger of the two sources: with −50 from the computed
  // amounts and 0 on the record, max(50, 0) gives 50. A payment that either source knows of
  // therefore counts, whatever its sign.
  const acciones = accionesPermitidas({
    disponible,
    estadoDoc: {
      tipo: 'compra',
      estado,
      estadoRevision: compra.estado_revision,
      pendiente,
      // What has been paid of a credit note is below zero.
      pagado: Math.max(Math.abs(pagado), Math.abs(compra.pagado)),
    },
  });

  // Pressing it just opens the sheet; the payment itself is written by `PagoSheet`. The element is
  // built on each render but reaches the footer only when `registrarPago` allows it.
  const pagar = (
    <Button size="lg" accessibilityHint={`Pendiente ${euros(pendiente)}`} onPress={() => setPagando(true)}>
      Registrar pago
    </Button>
  );

  // `acciones.editar` decides whether the edit button exists, while `motivoNoEditar` can still
  // turn off a button that is drawn. A missing total counts as 0, so it does not turn the header
  // red.
  return (
    <MarcoDocumento
      title={juntar(' ', compra.tipo === 'rectificativa' ? 'Abono' : 'Compra', compra.numero)}
      consulta={consulta}
      footer={acciones.registrarPago ? pagar : null}
    >
      <OriginalRecibida
        facturaId={compra.id}
        adjuntos={compra.adjuntos}
        titulo={`Factura ${compra.numero ?? 'recibida'}`}
      />
      <CabeceraDocumento
        documento={compra}
        estado={estado}
        lado="proveedor"
        rojo={(compra.total ?? 0) < 0}
        vence={compra.vencimiento}
        pendiente={textoPendiente(estado, { pendiente, pagado })}
        onContacto={onContacto}
      />
      {acciones.editar ? (
        <EditarCompra motivo={acciones.motivoNoEditar} reabriendo={reabriendo} onPress={onEditar} />
      ) : null}
      {acciones.hayAccionesBloqueadas ? <AvisoBloqueo motivo={motivo} /> : null}
      <LineasDocumento titulo="Líneas" documento={compra} detalleDe={detalleDeLinea} signoRetencion="−" />
      <MovimientosDocumento
        verbo="pago"
        movimientos={compra.movimientos}
        anulada={estado === 'anulada'}
        saldado={pagado}
        pendiente={pendiente}
      />
      <AdjuntosCompra compra={compra} puedeAdjuntar={acciones.adjuntar} />
      {compra.notas ? (
        <SeccionDocumento titulo="Nota">
          <Text style={styles.nota}>{compra.notas}</Text>
        </SeccionDocumento>
      ) : null}
      <PagoSheet
        visible={pagando}
        onClose={() => setPagando(false)}
        id={compra.id}
        pendiente={pendiente}
        fechaFactura={compra.fecha}
      />
    </MarcoDocumento>
  );
}

const styles = StyleSheet.create({ nota: { paddingVertical: space.s } });
