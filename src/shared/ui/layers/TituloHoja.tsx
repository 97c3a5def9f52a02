import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '../basics/BotonIcono';
import { Text } from '../basics/Text';
import { space, tone } from '../theme/tokens';

interface TituloHojaProps {
  title: string;
  /** A line below the title. */
  subtitle?: string;
  /** With it, an "x" stands at the right. */
  onClose?: () => void;
  closeHint?: string;
  disabled?: boolean;
}

/** The title of a `Hoja` or a `Ventana`. */
export const TituloHoja = ({ title, subtitle, onClose, closeHint, disabled }: TituloHojaProps) => (
  <View style={styles.row}>
    <View style={styles.title}>
      <Text variant="title" accessibilityRole="header">
        {title}
      </Text>
      {subtitle ? (
        <Text tone="muted" figures>
          {subtitle}
        </Text>
      ) : null}
    </View>
    {onClose ? (
      <View style={styles.close}>
        <BotonIcono
          icon="x"
          label="Cerrar"
          accessibilityHint={closeHint}
          color={tone.muted}
          disabled={disabled}
          onPress={onClose}
        />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: space.l, paddingBottom: space.m },
  title: { flex: 1 },
  // The button is higher than a line of the title, and must not push the content down.
  close: { marginVertical: -space.s, marginRight: -space.s },
});
