/*
 * Builds the head card of an invoice from top to bottom: number and state, contact, tax number,
 * total, dates and entry, then what is owed and any links. The component decides only what to show
 * and what to put in place of missing data. State, colour of the total and the pending sentence
 * come ready from the caller, and a tap on the contact is handed back through `onContacto`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { fechaCorta } from '@/shared/format/diasContables';
import { euros, numeroAsiento } from '@/shared/format/dinero';
import { capitalizeFirst } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { EstadoChip } from '../kit/EstadoChip';
import { Enlace } from './Enlace';

interface CabeceraDocumentoProps {
  documento: {
    numero: string | null;
    fecha: string | null;
    total: number | null;
    luz_contable: string | null;
    asiento_numero: string | null;
    contacto: { id: number | null; nombre: string | null; nif: string | null } | null;
  };
  /**
   * Goes to the chip as it is; "vencida" also turns the pending sentence from the warning tone to
   * the danger tone.
   */
  estado: string;
  lado: 'cliente' | 'proveedor';
  /** The total of a credit note. */
  rojo: boolean;
  /** The due date, where it is shown. */
  vence?: string | null;
  /** The sentence on what is still owed. */
  pendiente: string | null;
  onContacto: (id: number) => void;
  /** Links to related invoices. */
  children?: ReactNode;
}

/** Who, how much and when: the first card of an invoice. */
export function CabeceraDocumento(props: CabeceraDocumentoProps) {
  const { documento, estado, lado, rojo, vence, pendiente, onContacto, children } = props;
  // The empty object stands in for a null contact, so all three names become undefined and the
  // fallbacks below apply.
  const { id, nombre, nif } = documento.contacto ?? {};
  // "proveedor" becomes "Proveedor", which serves as a prefix for the spoken link and as a
  // substitute for a missing name.
  const quien = capitalizeFirst(lado);
  const total = euros(documento.total);
  const asiento = numeroAsiento(documento.asiento_numero);
  // The contact is a link only when it has an id to open. With an id but a null name, the link
  // reads "Cliente"; with neither, plain text reads "Cliente sin identificar". Due date,
  // accounting chip, entry number and pending sentence each drop out when empty, without leaving a
  // gap.
  return (
    <Card>
      <View style={styles.row}>
        <Text strong tone="muted" style={styles.numero}>
          {documento.numero ?? 'Sin número'}
        </Text>
        <EstadoChip estado={estado} />
      </View>
      {id ? (
        <Enlace
          variant="headline"
          label={`${quien} ${nombre ?? ''}`.trim()}
          hint="Abre la ficha del contacto"
          onPress={() => onContacto(id)}
        >
          {nombre ?? quien}
        </Enlace>
      ) : (
        <Text variant="headline" style={styles.nombre}>
          {nombre ?? `${quien} sin identificar`}
        </Text>
      )}
      {nif ? (
        <Text variant="caption" tone="muted" style={styles.nif}>
          {nif}
        </Text>
      ) : null}
      <Text variant="display" figures tone={rojo ? 'danger' : 'ink'} accessibilityLabel={`Total ${total}`}>
        {total}
      </Text>
      <View style={[styles.row, styles.datos]}>
        <Dato>{fechaCorta(documento.fecha)}</Dato>
        {vence ? <Dato>{`vence ${fechaCorta(vence)}`}</Dato> : null}
        {documento.luz_contable ? <EstadoChip estado={documento.luz_contable} pequeno /> : null}
        {asiento ? <Dato>{`Asiento nº ${asiento}`}</Dato> : null}
      </View>
      {pendiente ? (
        <Text
          variant="caption"
          strong
          figures
          tone={estado === 'vencida' ? 'danger' : 'warning'}
          style={styles.pendiente}
        >
          {pendiente}
        </Text>
      ) : null}
      {children}
    </Card>
  );
}

/**
 * Takes a single string, which is why the callers build "vence ..." with a template instead of
 * mixing text and values.
 */
const Dato = ({ children }: { children: string }) => (
  <Text variant="caption" tone="muted">
    {children}
  </Text>
);

/**
 * `nombre` has the same vertical padding as `Enlace`, so the negative margin of `nif` fits below
 * either form of the name. As `nif` ignores touches, the strip where it overlaps the link still
 * opens the contact.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: space.s },
  numero: { flex: 1 },
  nombre: { paddingVertical: space.s },
  // Up into the room that the link keeps for a finger.
  nif: { pointerEvents: 'none', marginTop: -space.s, marginBottom: space.s },
  datos: { flexWrap: 'wrap', rowGap: space.xs, marginTop: space.xs },
  pendiente: {
    marginTop: space.m,
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
});
