import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text, type Words } from '../basics/Text';
import { radius, slate, space, tone as tones } from '../theme/tokens';

const LOOKS = {
  info: { icon: 'info', color: tones.navy, background: tones.navySoft },
  muted: { icon: 'info', color: tones.muted, background: slate[100] },
  success: { icon: 'check-circle', color: tones.success, background: tones.successSoft },
  warning: { icon: 'alert-triangle', color: tones.warning, background: tones.warningSoft },
  danger: { icon: 'alert-circle', color: tones.danger, background: tones.dangerSoft },
} as const;

interface LineaAvisoProps {
  tone?: keyof typeof LOOKS;
  /** Each of these takes the place of the tone's own. */
  icon?: NombreIcono;
  color?: string;
  background?: string;
  /** A spinner stands in place of the icon. */
  loading?: boolean;
  /** A few bold words above the text. */
  title?: string;
  children: Words;
  /** At the right end: a small button. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A notice among the content, which stays: a hint, a warning, what went wrong in a form. */
export function LineaAviso({ tone = 'info', title, children, right, style, ...own }: LineaAvisoProps) {
  const look = LOOKS[tone];
  const color = own.color ?? look.color;
  // The button goes below a text that would be a column of single words beside it.
  const flexBasis = 128 * Math.min(useWindowDimensions().fontScale, 1.5);
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[
        styles.line,
        Boolean(right) && styles.wraps,
        { backgroundColor: own.background ?? look.background },
        style,
      ]}
    >
      {own.loading ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Icono name={own.icon ?? look.icon} size={18} color={color} />
      )}
      <View style={right ? { flexGrow: 1, flexBasis } : styles.texts}>
        {title ? (
          <Text strong style={{ color }}>
            {title}
          </Text>
        ) : null}
        <Text variant="caption" style={{ color }}>
          {children}
        </Text>
      </View>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.s,
  },
  wraps: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  texts: { flex: 1 },
});
