import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '@/shared/ui/basics/Text';

/** The small capitals that name a part of the record card. */
export const Rotulo = ({ style, ...props }: TextProps) => (
  <Text variant="caption" tone="muted" strong style={[styles.rotulo, style]} {...props} />
);

const styles = StyleSheet.create({ rotulo: { textTransform: 'uppercase', letterSpacing: 0.3 } });
