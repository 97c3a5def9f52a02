/*
 * Renders a card with a row for each entry of `ROLES`, and each row's button hands its role to
 * `onEnviar`. It keeps no state: the caller says through `enCurso` which link is under way. While
 * that is set, the buttons of all rows are disabled, but just the matching row shows the loading
 * icon.
 */
import { StyleSheet, View } from 'react-native';

import { capitalizeFirst } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space, tone } from '@/shared/ui/theme/tokens';

import { type Rol, ROLES } from '../../rules/pasos';

interface EnlacesDeDatosProps {
  /** Whose link is on its way. */
  enCurso: Rol | null;
  /**
   * Gets the role of the pressed row. The buttons take no further press until the caller puts
   * `enCurso` back to null, so one link is asked for at a time.
   */
  onEnviar: (rol: Rol) => void;
}

/** Offers each party a link by which to fill in their own details. */
export const EnlacesDeDatos = ({ enCurso, onEnviar }: EnlacesDeDatosProps) => (
  <Card variant="outlined" style={styles.tarjeta}>
    <TituloSeccion>Enviar por WhatsApp</TituloSeccion>
    <Text variant="caption" tone="muted">
      Para la parte ausente: que rellene sus datos desde un enlace. La firma va por «Revisar y enviar a
      firmar».
    </Text>
    {ROLES.map((rol) => (
      <View key={rol} style={styles.fila}>
        <Text strong>{capitalizeFirst(rol)}</Text>
        <Button
          variant="outline"
          accent={tone.success}
          icon="user-plus"
          accessibilityLabel={`Datos del ${rol}`}
          loading={enCurso === rol && 'icon'}
          disabled={enCurso !== null}
          onPress={() => onEnviar(rol)}
        >
          Datos
        </Button>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  tarjeta: { gap: space.s },
  fila: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
});
