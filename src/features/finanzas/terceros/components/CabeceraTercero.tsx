/*
 * Shows the identity card of a third party: name, NIF, kind of person, roles and ledger accounts.
 * It only draws the record it gets; the button to correct it appears when the caller passes a
 * handler. A missing NIF and an empty list of roles each get a text of their own, while an empty
 * list of accounts shows nothing.
 */
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { Tercero } from '../services/terceros';
import { InsigniasRol } from './InsigniasRol';

/**
 * Keyed by the record's `tipo`; a record without one skips the lookup.
 */
const TIPOS = { juridica: 'Persona jurídica', fisica: 'Persona física' };

/** Who it is. Without `onCorregir` its details cannot be corrected now. */
export const CabeceraTercero = ({ tercero, onCorregir }: { tercero: Tercero; onCorregir?: () => void }) => (
  <Card style={styles.tarjeta}>
    <View style={styles.fila}>
      <Text variant="title" style={styles.nombre}>
        {tercero.nombre}
      </Text>
      {onCorregir ? (
        <Button
          size="sm"
          variant="outline"
          icon="edit-2"
          accessibilityHint="Cambia el nombre, el NIF o los datos de contacto"
          onPress={onCorregir}
        >
          Corregir datos
        </Button>
      ) : null}
    </View>
    <Text tone="muted" selectable>
      {unir(tercero.nif ?? 'Sin NIF', tercero.tipo && TIPOS[tercero.tipo])}
    </Text>
    <View style={styles.fila}>
      {tercero.roles.length === 0 ? (
        <Text variant="caption" tone="muted">
          Sin documentos todavía
        </Text>
      ) : null}
      <InsigniasRol roles={tercero.roles} />
      {tercero.cuentas.length > 0 ? (
        <Text variant="caption" tone="muted" figures>
          {unir(...tercero.cuentas.map(({ cuenta_codigo }) => cuenta_codigo))}
        </Text>
      ) : null}
    </View>
  </Card>
);

/**
 * The name asks for 160 and grows into what is left; the button wraps once 160, the gap and its
 * own width exceed the row.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.s },
  fila: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  // On a narrow phone the button goes below it.
  nombre: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
