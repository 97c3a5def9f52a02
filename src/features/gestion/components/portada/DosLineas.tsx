import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';

/** The middle of a row: a name, and a small line below it. */
export const DosLineas = ({ titulo, sub }: { titulo: string; sub?: string }) => (
  <View style={styles.textos}>
    <Text strong numberOfLines={1}>
      {titulo}
    </Text>
    {sub ? (
      <Text variant="caption" tone="muted" numberOfLines={1}>
        {sub}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ textos: { flex: 1 } });
