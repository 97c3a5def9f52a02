/*
 * Draws two circles of the same shape, a grey track and a coloured arc above it, with the children
 * centred over them. The arc is one dash as long as the whole circle, shifted back by the share
 * that is missing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { slate } from '../theme/tokens';

interface AnilloProps {
  /** 0 to 100. */
  value: number;
  /** The share in words, for a screen reader. */
  label: string;
  color: string;
  size: number;
  stroke: number;
  /** Stands in its centre. */
  children: ReactNode;
}

/** A share as an arc that runs clockwise from the top. */
export function Anillo({ value, label, color, size, stroke, children }: AnilloProps) {
  // Half the stroke falls outside the radius, so this keeps the ring within its square.
  const radius = (size - stroke) / 2;
  // With size 100 and stroke 10 the radius is 45 and this is about 283; a value of 25 shifts the
  // dash by 212 and leaves 71 to be seen.
  const around = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: stroke, fill: 'none' };
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      style={[styles.ring, { width: size, height: size }]}
    >
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={slate[200]} />
          {value > 0 && (
            <Circle
              {...circle}
              stroke={color}
              strokeLinecap="round"
              strokeDasharray={`${around} ${around}`}
              strokeDashoffset={around * (1 - value / 100)}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
            />
          )}
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
});
