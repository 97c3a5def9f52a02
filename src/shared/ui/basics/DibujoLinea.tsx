import type { ReactNode } from 'react';
import Svg from 'react-native-svg';

interface DibujoLineaProps {
  size: number;
  color: string;
  strokeWidth?: number;
  /** Paths and circles on a grid of 24. */
  children: ReactNode;
}

/** The frame of a line icon that no icon set has. */
export const DibujoLinea = ({ size, color, strokeWidth = 2, children }: DibujoLineaProps) => (
  <Svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill="none"
    stroke={color}
    strokeWidth={strokeWidth}
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden
  >
    {children}
  </Svg>
);
