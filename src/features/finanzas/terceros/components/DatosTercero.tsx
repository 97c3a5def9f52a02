/*
 * Shows how a third party can be contacted and paid, as two cards of rows that can be tapped. The
 * contact rows come from enlacesContacto, which leaves out a detail that makes no usable link, and
 * a tap opens the row's href. The bank row shows the IBAN in groups of four, and a tap hands that
 * text to copiarIban, which strips the spaces again. Both kinds of row are drawn by Dato, and a
 * card with nothing to offer holds a Nada line instead.
 */
import { Platform, Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { externalLinks } from '@/shared/native-safe/external-links';
import { Card } from '@/shared/ui/basics/Card';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { showToast } from '@/shared/ui/feedback/showToast';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { type EnlaceContacto, enlacesContacto } from '../rules/enlacesContacto';
import { formatearIban } from '../rules/utilIban';
import { copiarIban } from '../jobs/copiarIban';
import type { Tercero } from '../services/terceros';

/**
 * Looked up by the link's tipo and spread into Dato, so a new tipo in EnlaceContacto needs an
 * entry here as well.
 */
const POR_TIPO = {
  telefono: { icono: 'phone', accessibilityHint: 'Llama por teléfono' },
  email: { icono: 'mail', accessibilityHint: 'Abre el correo' },
  mapa: { icono: 'map-pin', accessibilityHint: 'Abre el mapa' },
} as const;

// Not asked with `canOpen` first: this edition declares no query for map apps, and a phone would say that it has none.
const abrir = ({ tipo, href }: EnlaceContacto) =>
  externalLinks.open(href).catch(() => {
    // The rejection is dealt with here, which is why onPress can drop the promise with void.
    showToast(tipo === 'mapa' ? 'No hay ninguna app de mapas disponible' : 'No se pudo abrir', 'warning');
  });

/** How to reach a third party, and how to pay it. */
export function DatosTercero({ tercero }: { tercero: Tercero }) {
  const enlaces = enlacesContacto(tercero, Platform.OS);
  // A missing IBAN becomes an empty string, and that is what selects the Nada line below.
  const iban = formatearIban(tercero.iban);
  return (
    <>
      <View style={styles.seccion}>
        <TituloSeccion capitals>Datos de contacto</TituloSeccion>
        <Card padding="none">
          {enlaces.map((enlace) => (
            <Dato
              key={enlace.tipo}
              {...POR_TIPO[enlace.tipo]}
              etiqueta={enlace.etiqueta}
              texto={enlace.texto}
              marca="external-link"
              accessibilityRole="link"
              accessibilityLabel={`${enlace.etiqueta}: ${enlace.texto}`}
              onPress={() => void abrir(enlace)}
            />
          ))}
          {enlaces.length === 0 ? <Nada texto="Sin teléfono, email ni dirección." /> : null}
        </Card>
      </View>
      <View style={styles.seccion}>
        <TituloSeccion capitals>Cuenta bancaria</TituloSeccion>
        <Card padding="none">
          {iban ? (
            <Dato
              icono="credit-card"
              etiqueta="IBAN"
              texto={iban}
              marca="copy"
              accessibilityRole="button"
              accessibilityLabel={`IBAN ${iban}`}
              accessibilityHint="Copiar el IBAN sin espacios"
              onPress={() => void copiarIban(iban)}
            />
          ) : (
            <Nada texto="Sin cuenta bancaria. Añádela en «Corregir datos»." />
          )}
        </Card>
      </View>
    </>
  );
}

/**
 * Takes the props of Pressable too, so role, label, hint and onPress reach the button without
 * being named one by one.
 */
interface DatoProps extends PressableProps {
  icono: NombreIcono;
  etiqueta: string;
  texto: string;
  /** What a tap does with it. */
  marca: 'external-link' | 'copy';
}

/**
 * The row's style comes after the spread, so a style passed in would have no effect. Only a text
 * meant for copying can be selected; in a link row the tap is for opening.
 */
const Dato = ({ icono, etiqueta, texto, marca, ...boton }: DatoProps) => (
  <Pressable {...boton} style={({ pressed }) => [styles.dato, pressed && styles.pulsado]}>
    <Icono name={icono} color={tone.muted} />
    <View style={styles.textos}>
      <Text variant="caption" tone="muted">
        {etiqueta}
      </Text>
      <Text numberOfLines={2} selectable={marca === 'copy'}>
        {texto}
      </Text>
    </View>
    <Icono name={marca} size={16} color={slate[400]} />
  </Pressable>
);

/**
 * Borrows the row's style for its padding, so an empty card lines up with a full one.
 */
const Nada = ({ texto }: { texto: string }) => (
  <Text tone="muted" style={styles.dato}>
    {texto}
  </Text>
);

const styles = StyleSheet.create({
  seccion: { gap: space.s },
  dato: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.m,
    paddingHorizontal: space.l,
  },
  pulsado: { backgroundColor: slate[50] },
  textos: { flex: 1 },
});
