import type { ReactElement } from 'react';
import { StyleSheet, Text as PlainText, type TextProps as PlainTextProps } from 'react-native';

import { useAccent } from '../theme/Accent';
import { fontSize, tone as tones } from '../theme/tokens';
import { useIsThemedSurface, useThemeColor } from '../theme/useThemeColor';

const TONES = {
  ink: tones.ink,
  muted: tones.muted,
  danger: tones.danger,
  success: tones.success,
  warning: tones.warning,
  white: tones.white,
};

/** The children of a piece that puts them into a `Text`: words, figures and further `Text`s. */
export type Words = string | number | false | null | undefined | ReactElement | Words[];

export interface TextProps extends PlainTextProps {
  /** caption 13, body 15, headline 17, title 22, display 30. */
  variant?: keyof typeof fontSize;
  tone?: keyof typeof TONES | 'accent';
  /** Semi-bold, for the word that matters in a line. */
  strong?: boolean;
  /** Figures of one width, so that amounts and hours stand below each other. */
  figures?: boolean;
  /** Colours on a `View` that follows the device's light or dark scheme. */
  lightColor?: string;
  darkColor?: string;
}

export function Text({
  variant = 'body',
  tone,
  strong = false,
  figures = false,
  lightColor,
  darkColor,
  style,
  ...props
}: TextProps) {
  const themed = useThemeColor({ light: lightColor, dark: darkColor }, tone === 'accent' ? 'tint' : 'text');
  const followsDevice = useIsThemedSurface() && (!tone || tone === 'accent');
  const accent = useAccent();
  const own = tone === 'accent' ? accent : tone && TONES[tone];
  const color = followsDevice ? themed : (own ?? lightColor ?? tones.ink);
  return (
    <PlainText
      style={[styles[variant], strong && styles.strong, figures && styles.figures, { color }, style]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  caption: { fontSize: fontSize.caption, lineHeight: 18 },
  body: { fontSize: fontSize.body, lineHeight: 22 },
  headline: { fontSize: fontSize.headline, lineHeight: 24, fontWeight: '600' },
  title: { fontSize: fontSize.title, lineHeight: 28, fontWeight: '700', letterSpacing: -0.3 },
  display: { fontSize: fontSize.display, lineHeight: 36, fontWeight: '700', letterSpacing: -0.6 },
  strong: { fontWeight: '600' },
  figures: { fontVariant: ['tabular-nums'] },
});
