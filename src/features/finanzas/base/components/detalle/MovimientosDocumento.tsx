/*
 * Lists the payments or the collections of an invoice under one heading, then the amount settled
 * and the amount left. `verbo` picks the side, and the heading, the labels and the colours follow
 * from it. With no movements, one line of text stands in place of both the rows and the two
 * figures. A row can be pressed only if the caller passes a handler and the movement has an id.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { fechaCorta } from '@/shared/format/diasContables';
import { euros, numeroAsiento } from '@/shared/format/dinero';
import { capitalizeFirst, unir } from '@/shared/format/texto';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Icono } from '@/shared/ui/basics/Icono';
import { signal, slate } from '@/shared/ui/theme/tokens';

import type { PagoCobro } from '../../services/pagoCobro';
import { FilaImporte, SinFilas } from './FilaImporte';
import { SeccionDocumento } from './SeccionDocumento';

/**
 * The texts are built around these words: "pago" gives "Pagos", "Ningún pago registrado" and
 * "Opciones del pago". A new value would have to be a masculine noun with its plural in "s".
 */
type Verbo = 'pago' | 'cobro';

interface MovimientosDocumentoProps {
  verbo: Verbo;
  movimientos: PagoCobro[];
  /**
   * Matters only while there are no movements: it changes the text that stands in their place.
   */
  anulada: boolean;
  /** Paid or collected so far. */
  saldado: number;
  /**
   * Comes from the caller, as `saldado` does. Neither is worked out from the rows, so both must be
   * brought up to date together with `movimientos`.
   */
  pendiente: number | null;
  /** Without it the rows do not respond. */
  onMovimiento?: (movimiento: PagoCobro) => void;
}

/** The payments or the collections of an invoice, and what is left. */
export function MovimientosDocumento(props: MovimientosDocumentoProps) {
  const { verbo, movimientos, anulada, saldado, pendiente, onMovimiento } = props;
  return (
    <SeccionDocumento titulo={`${capitalizeFirst(verbo)}s`}>
      {movimientos.length === 0 ? (
        <SinFilas>{anulada ? 'Factura anulada' : `Ningún ${verbo} registrado`}</SinFilas>
      ) : (
        <>
          {movimientos.map((movimiento, i) => (
            <Movimiento
              key={i}
              verbo={verbo}
              movimiento={movimiento}
              onPress={onMovimiento && movimiento.id !== null ? () => onMovimiento(movimiento) : undefined}
            />
          ))}
          <FilaDato label={verbo === 'pago' ? 'Pagado' : 'Cobrado'} value={euros(saldado)} />
          <FilaDato label="Pendiente" value={euros(pendiente)} strong />
        </>
      )}
    </SeccionDocumento>
  );
}

function Movimiento({
  verbo,
  movimiento,
  onPress,
}: {
  verbo: Verbo;
  movimiento: PagoCobro;
  onPress?: () => void;
}) {
  const fecha = fechaCorta(movimiento.fecha);
  const asiento = numeroAsiento(movimiento.asiento_numero);
  // Spoken as one sentence for the whole row. The bank account and the entry number are seen but
  // are not part of it.
  const label = `${capitalizeFirst(verbo)} de ${euros(movimiento.importe)} el ${fecha}`;
  const fila = (
    <FilaImporte
      texto={unir(fecha, movimiento.cuenta_bancaria)}
      detalle={asiento && `Asiento nº ${asiento}`}
      importe={movimiento.importe}
      tone={verbo === 'cobro' ? 'success' : 'ink'}
      left={verbo === 'pago' ? <Icono name="check-circle" size={18} color={signal.good} /> : null}
      right={onPress ? <Icono name="more-vertical" size={18} color={slate[500]} /> : null}
    />
  );
  // Without a handler the row is a plain view, still read as one element, so that no button is
  // announced where a tap does nothing. On a button, a long press does the same as a tap.
  return onPress ? (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={`Opciones del ${verbo}`}
      onPress={onPress}
      onLongPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {fila}
    </Pressable>
  ) : (
    <View accessible accessibilityLabel={label}>
      {fila}
    </View>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
