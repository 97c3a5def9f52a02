import { StyleSheet, View, type ViewProps } from 'react-native';

import { radius, space, tone } from '../theme/tokens';

// In a style sheet: in a browser an inline padding would win over a caller's padding of one side.
const PADDING = StyleSheet.create({
  none: { padding: 0 },
  sm: { padding: space.s },
  md: { padding: space.l },
  lg: { padding: space.xl },
});

interface CardProps extends ViewProps {
  /** A shadow needs a grey screen behind it (`Pantalla`'s `background`); on a white one, take "outlined". */
  variant?: 'default' | 'elevated' | 'outlined';
  padding?: keyof typeof PADDING;
}

/** A white panel for what belongs together. */
export const Card = ({ variant = 'default', padding = 'md', style, ...props }: CardProps) => (
  <View style={[styles.card, styles[variant], PADDING[padding], style]} {...props} />
);

// `boxShadow`, because an iPhone clips the older shadow properties away with the content.
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radius.m, backgroundColor: tone.white },
  default: { boxShadow: '0 1px 2px rgba(0, 0, 0, 0.05)' },
  elevated: { boxShadow: '0 4px 8px rgba(0, 0, 0, 0.1)' },
  outlined: { borderWidth: 1, borderColor: '#e5e7eb' },
});
