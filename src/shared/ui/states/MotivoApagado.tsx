import { StyleSheet } from 'react-native';

import { Text } from '../basics/Text';

/** Says beside a button why it is off. */
export const MotivoApagado = ({ motivo }: { motivo: string | null | undefined }) =>
  motivo ? (
    <Text variant="caption" tone="muted" style={styles.motivo}>
      {motivo}
    </Text>
  ) : null;

const styles = StyleSheet.create({ motivo: { textAlign: 'center' } });
