import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  accionesPermitidas,
  AvisoBloqueo,
  CabeceraDocumento,
  impuestosDeLinea,
  LineasDocumento,
  MovimientosDocumento,
  SeccionDocumento,
  useEscrituraDisponible,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { juntar } from '@/shared/format/texto';
import { useAhora } from '@/shared/hooks/useAhora';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { estadoDeCompra, importesDeCompra, textoPendiente } from '../../rules/compra';
import type { LineaRecibida, Recibida } from '../../services/registros';
import { OriginalRecibida } from '../original/OriginalRecibida';
import { AccionesCompra } from './AccionesCompra';
import { AdjuntosCompra } from './AdjuntosCompra';
import { PagoSheet } from './PagoSheet';

interface DetalleCompraProps {
  compra: Recibida;
  reabriendo: boolean;
  onEditar: () => void;
  onContacto: (id: number) => void;
}

const detalleDeLinea = (linea: LineaRecibida) =>
  juntar(' · ', impuestosDeLinea(linea), `Cuenta ${linea.cuenta_codigo ?? 'de cabecera'}`);

export function DetalleCompra({ compra, reabriendo, onEditar, onContacto }: DetalleCompraProps) {
  const [pagando, setPagando] = useState(false);
  const { disponible, motivo } = useEscrituraDisponible();
  const estado = estadoDeCompra(compra, hoyMadrid(new Date(useAhora())));
  const { pendiente, pagado } = importesDeCompra(compra);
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

  return (
    <>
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
      {acciones.registrarPago || acciones.editar ? (
        <AccionesCompra
          acciones={acciones}
          pendiente={pendiente}
          reabriendo={reabriendo}
          onPagar={() => setPagando(true)}
          onEditar={onEditar}
        />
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
    </>
  );
}

const styles = StyleSheet.create({ nota: { paddingVertical: space.s } });
