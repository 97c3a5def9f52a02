/*
 * Lays out one already loaded receipt as titled sections of label and value rows: the payment, the
 * receiver, and the payer where a name or a CIF is known. It fetches nothing and holds no state.
 * Phone and email go through FilaContacto, which wraps the same kind of row in a link, so a tap
 * goes out through externalLinks.
 */
import { Pressable, StyleSheet } from 'react-native';

import { telefonoHref } from '@/shared/format/telefono';
import { formatPgFecha } from '@/shared/format/timestamp';
import { externalLinks } from '@/shared/native-safe/external-links';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { touchTarget } from '@/shared/ui/theme/tokens';

import { SIN_DATO } from '../../rules/formato';
import type { Recibo } from '../../services/recibos';
import { Seccion } from '../Seccion';

/** What was paid, to whom and by whom. */
export function DatosRecibo({ recibo }: { recibo: Recibo }) {
  // Both are tested for truth below, so null and an empty text alike leave the row out. Concept,
  // name and DNI fall back with ?? instead: null becomes SIN_DATO, an empty text stays empty.
  const { telefono_receptor: telefono, email_receptor: email } = recibo;
  return (
    <>
      <Seccion title="Información del Pago">
        <FilaDato label="Fecha entrega" value={formatPgFecha(recibo.fecha_entrega) || SIN_DATO} />
        <FilaDato divider label="Concepto" value={recibo.concepto ?? SIN_DATO} />
        <FilaDato divider label="Lugar" value={recibo.lugar} />
      </Seccion>
      <Seccion title="Receptor">
        <FilaDato label="Nombre" value={recibo.nombre_receptor ?? SIN_DATO} />
        <FilaDato divider label="DNI/NIE" value={recibo.dni_receptor ?? SIN_DATO} />
        {telefono ? (
          <FilaContacto icon="phone" label="Teléfono" value={telefono} href={telefonoHref(telefono)} />
        ) : null}
        {email ? <FilaContacto icon="mail" label="Email" value={email} href={`mailto:${email}`} /> : null}
      </Seccion>
      {recibo.nombre_pagador || recibo.cif_pagador ? (
        <Seccion title="Pagador">
          <FilaDato label="Empresa" value={recibo.nombre_pagador} />
          <FilaDato divider={recibo.nombre_pagador !== null} label="CIF" value={recibo.cif_pagador} />
        </Seccion>
      ) : null}
    </>
  );
}

interface FilaContactoProps {
  icon: NombreIcono;
  label: string;
  value: string;
  /**
   * Opened unchanged, so the caller builds the full address: the email row passes mailto: followed
   * by its value.
   */
  href: string;
}

/**
 * Keeps href for the tap and spreads the rest into the row. A rejected open is swallowed here, so
 * a failed tap shows no message and leaves no unhandled rejection.
 */
const FilaContacto = ({ href, ...fila }: FilaContactoProps) => (
  <Pressable
    accessibilityRole="link"
    onPress={() => void externalLinks.open(href).catch(() => {})}
    style={({ pressed }) => [styles.contacto, pressed && styles.pulsado]}
  >
    <FilaDato divider tone="accent" {...fila} />
  </Pressable>
);

const styles = StyleSheet.create({
  contacto: { minHeight: touchTarget },
  pulsado: { opacity: 0.6 },
});
