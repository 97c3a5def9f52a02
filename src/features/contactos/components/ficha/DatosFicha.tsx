/*
 * Lays out a contact's personal data as a wrapping card of half-width and full-width fields. Each
 * Field drops itself when its value is empty, so the card closes up without gaps. The phone and
 * the address become links that open outside the app, through the helpers in enlaces.
 */
import { StyleSheet } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { signal, space } from '@/shared/ui/theme/tokens';

import { formatFecha, textoSexo, urlTelefono } from '../../rules/ficha/datos';
import { domicilioCompleto } from '../../rules/ficha/domicilio';
import type { FichaContacto } from '../../services/contactos';
import { abrirEnMapa, abrirTelefono } from './enlaces';
import { Field, FieldEnlace } from './Field';

/** What is known of the person; nothing, not an empty card, for a contact who is only a name. */
export function DatosFicha({ ficha }: { ficha: FichaContacto }) {
  const { dni_nie, fecha_nacimiento, nacionalidad, telefono, vertical, email } = ficha;
  const sexo = textoSexo(ficha.sexo);
  // The link needs both the number and a URL made from it. A phone text that yields no URL is
  // still shown, as a plain field that can't be pressed.
  const marcar = urlTelefono(telefono);
  const domicilio = domicilioCompleto(ficha);
  // This list must name each value drawn below. A new field missing here would stay hidden for a
  // contact who has nothing else, because the whole card returns null.
  if (![dni_nie, fecha_nacimiento, sexo, nacionalidad, telefono, vertical, email, domicilio].some(Boolean))
    return null;
  // Half-width fields pair up in the order written, and a missing one moves the next into its
  // place: without a birth date, the sex stands beside the document. Email and address take a full
  // row.
  return (
    <Card variant="outlined" style={styles.tarjeta}>
      <Field mitad icon="credit-card" label="Documento" value={dni_nie} />
      <Field
        mitad
        icon="calendar"
        label="F. nacimiento"
        value={fecha_nacimiento && formatFecha(fecha_nacimiento)}
      />
      <Field mitad icon="user" label="Sexo" value={sexo} />
      <Field mitad icon="flag" label="Nacionalidad" value={nacionalidad} />
      {telefono && marcar ? (
        <FieldEnlace
          mitad
          icon="phone"
          iconColor={signal.good}
          label="Teléfono"
          value={telefono}
          a11yLabel="Llamar"
          onPress={() => void abrirTelefono(marcar)}
        />
      ) : (
        <Field mitad icon="phone" label="Teléfono" value={telefono} />
      )}
      <Field mitad icon="briefcase" label="Vertical" value={vertical} />
      <Field icon="mail" label="Email" value={email} />
      {domicilio ? (
        <FieldEnlace
          icon="map-pin"
          iconColor={signal.bad}
          label="Domicilio"
          value={domicilio}
          a11yLabel="Abrir en el mapa"
          onPress={() => void abrirEnMapa(domicilio)}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  tarjeta: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: space.s },
});
