/*
 * Draws the block of one role, client or supplier: three pressable amounts and a line of the
 * months below them. The role picks the wording and the line's colour from a table, while the
 * amounts come from the summary and the presses go to the caller's handlers. It holds no state and
 * does not know where a press leads.
 */
import { StyleSheet, View } from 'react-native';

import { COLOR_GASTOS, COLOR_INGRESOS, Importe, TINTES } from '@/features/finanzas/base';
import { formatoEuro } from '@/shared/format/dinero';
import { hayImporte } from '@/shared/format/importes';
import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import type { CifrasRol, Rol } from '../services/terceros';
import { LineaEvolucion } from './LineaEvolucion';

/**
 * The three `pistas` go by position with the amounts: the whole, the settled part, the pending
 * part. Reordering them would make a card announce another card's destination. `as const` keeps
 * them a tuple of three, so each index is known to exist.
 */
const TEXTOS = {
  cliente: {
    titulo: 'Como cliente',
    saldado: 'Cobrado',
    pistas: ['Abre sus ventas del periodo', 'Abre las ventas cobradas', 'Abre las ventas por cobrar'],
    linea: { titulo: 'Facturado por mes', color: COLOR_INGRESOS },
  },
  proveedor: {
    titulo: 'Como proveedor',
    saldado: 'Pagado',
    pistas: ['Abre sus compras del periodo', 'Abre las compras pagadas', 'Abre las compras por pagar'],
    linea: { titulo: 'Comprado por mes', color: COLOR_GASTOS },
  },
} as const;

interface BloqueRolProps {
  rol: Rol;
  resumen: CifrasRol;
  /**
   * The three handlers keep the client's words for both roles: for a supplier, `onCobrado` opens
   * what has been paid.
   */
  onFacturado: () => void;
  onCobrado: () => void;
  onPendiente: () => void;
}

/** A third party's figures in one of its roles. Each leads to the invoices behind it. */
export function BloqueRol({ rol, resumen, onFacturado, onCobrado, onPendiente }: BloqueRolProps) {
  // `linea` is spread into the chart below, so its keys must stay the names of that component's
  // props.
  const { titulo, saldado, pistas, linea } = TEXTOS[rol];
  const { facturado, cobrado_o_pagado, pendiente, meses } = resumen;
  return (
    <View style={styles.bloque}>
      <TituloSeccion capitals>{titulo}</TituloSeccion>
      <View style={styles.cifras}>
        <Cifra etiqueta="Facturado" valor={facturado} hint={pistas[0]} onPress={onFacturado} />
        <Cifra
          etiqueta={saldado}
          valor={cobrado_o_pagado}
          color={tone.success}
          hint={pistas[1]}
          onPress={onCobrado}
        />
        <Cifra
          etiqueta="Pendiente"
          valor={pendiente}
          color={hayImporte(pendiente) ? TINTES.rojo.color : undefined}
          hint={pistas[2]}
          onPress={onPendiente}
        />
      </View>
      <LineaEvolucion meses={meses} {...linea} />
    </View>
  );
}

interface CifraProps {
  etiqueta: string;
  valor: number;
  color?: string;
  hint: string;
  onPress: () => void;
}

/**
 * The default colour applies when `color` is undefined, which is what the pending card passes when
 * nothing is pending: red with an amount, plain ink without. The label joins name and amount, so
 * the card is announced as one thing, as in "Pendiente" followed by the euros.
 */
const Cifra = ({ etiqueta, valor, color = tone.ink, hint, onPress }: CifraProps) => (
  <View style={styles.celda}>
    <CardPulsable
      label={`${etiqueta} ${formatoEuro(valor)}`}
      hint={hint}
      style={styles.cifra}
      onPress={onPress}
    >
      <View style={styles.etiqueta}>
        <Text variant="caption" tone="muted">
          {etiqueta}
        </Text>
        <Icono name="chevron-right" size={12} color={slate[400]} />
      </View>
      <Importe strong variant="body" valor={valor} style={{ color }} />
    </CardPulsable>
  </View>
);

const styles = StyleSheet.create({
  bloque: { gap: space.s },
  cifras: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  // A long amount takes room from the short ones before the last one goes to a row of its own.
  celda: { flexGrow: 1, flexShrink: 1 },
  cifra: { paddingVertical: space.m, paddingHorizontal: space.s },
  etiqueta: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
