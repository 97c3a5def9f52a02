/*
 * Lays out the full detail of one appointment as a column of cards. Date, hours, service and
 * contact are always there, while the two kinds of notes get a card only when they have text.
 * Apartado gives each titled section its frame, and Linea drops the lines that have no value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { formatFechaLarga, formatHora, nombreCliente, tipoServicioLabel } from '../../rules/citas/textos';
import type { Cita } from '../../services/citas';
import { EstadoCitaBadge } from './EstadoCitaBadge';

/**
 * Has no test for emptiness of its own: a caller that wants the whole section gone must leave it
 * out, as both notes sections do.
 */
const Apartado = ({ titulo, children }: { titulo: string; children: ReactNode }) => (
  <Card style={styles.card}>
    <TituloSeccion capitals>{titulo}</TituloSeccion>
    {children}
  </Card>
);

/**
 * Null and the empty string both render nothing, so callers can pass optional fields straight in.
 * The text is selectable, which lets the user copy a phone number or an email.
 */
const Linea = ({ children }: { children: string | null }) =>
  children ? <Text selectable>{children}</Text> : null;

/**
 * A missing service becomes a dash, as its section always shows and would otherwise be a bare
 * title. The ID line is built with && so that a missing contacto_dni reaches Linea as an empty
 * value instead of a prefix with nothing after it.
 */
export const FichaCita = ({ cita }: { cita: Cita }) => (
  <View style={styles.cards}>
    <Card style={styles.card}>
      <View style={styles.cabecera}>
        <Text variant="headline" style={styles.fecha}>
          {formatFechaLarga(cita.fecha)}
        </Text>
        <EstadoCitaBadge estado={cita.estado} />
      </View>
      <Text variant="title" figures>
        {formatHora(cita.hora_inicio)} – {formatHora(cita.hora_fin)}
      </Text>
    </Card>
    <Apartado titulo="Tipo de servicio">
      <Linea>{tipoServicioLabel(cita) || '—'}</Linea>
    </Apartado>
    <Apartado titulo="Contacto">
      <Text strong>{nombreCliente(cita)}</Text>
      <Linea>{cita.contacto_dni && `DNI/NIE: ${cita.contacto_dni}`}</Linea>
      <Linea>{cita.contacto_email}</Linea>
      <Linea>{cita.contacto_telefono}</Linea>
    </Apartado>
    {cita.notas ? (
      <Apartado titulo="Notas">
        <Linea>{cita.notas}</Linea>
      </Apartado>
    ) : null}
    {cita.notas_internas ? (
      <Apartado titulo="Notas internas">
        <Linea>{cita.notas_internas}</Linea>
      </Apartado>
    ) : null}
  </View>
);

/**
 * flex on fecha makes a long date wrap within its own space, leaving the badge whole at the top
 * right.
 */
const styles = StyleSheet.create({
  cards: { gap: space.m },
  card: { gap: space.xs },
  cabecera: { flexDirection: 'row', alignItems: 'flex-start', gap: space.m },
  fecha: { flex: 1, textTransform: 'capitalize' },
});
