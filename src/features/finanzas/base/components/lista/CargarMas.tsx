import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

interface CargarMasProps {
  restantes: number;
  /** The bare number, without "restantes". */
  corto?: boolean;
  /** Spoken in place of its text. */
  label?: string;
  cargando: boolean;
  /** Why the last try brought nothing. */
  fallo?: string;
  onPress: () => void;
}

export const CargarMas = ({ restantes, corto = false, label, cargando, fallo, onPress }: CargarMasProps) => (
  <View style={fallo ? styles.conFallo : styles.pie}>
    {fallo ? (
      <Text variant="caption" tone="danger" accessibilityRole="alert" style={styles.fallo}>
        {fallo}
      </Text>
    ) : null}
    <Button
      variant="outline"
      aria-label={fallo ? undefined : label}
      loading={cargando}
      style={styles.boton}
      onPress={onPress}
    >
      {fallo ? 'Reintentar' : `Cargar más (${restantes}${corto ? '' : ' restantes'})`}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  pie: { marginTop: space.l },
  // The text takes the margin's place, so that the button stays in sight.
  conFallo: { gap: space.xs, marginTop: space.xs },
  fallo: { textAlign: 'center' },
  boton: { alignSelf: 'center' },
});
