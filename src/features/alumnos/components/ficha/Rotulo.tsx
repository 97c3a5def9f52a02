import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '@/shared/ui/basics/Text';

/** The small capitals that name a part of the record card. */
export const Rotulo = ({ text, style }: { text: string; style?: TextProps['style'] }) => (
  <Text variant="caption" tone="muted" strong style={[styles.rotulo, style]}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ rotulo: { textTransform: 'uppercase', letterSpacing: 0.3 } });
