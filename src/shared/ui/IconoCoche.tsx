/*
 * Draws a car in outline on a grid of 24 units, scaled to the size asked for: at 16 the stroke of
 * 2 comes out about 1.3 wide. The line between the wheels runs from 9 to 15, just where their
 * circles end.
 */
import Svg, { Circle, Path } from 'react-native-svg';

interface IconoCocheProps {
  size?: number;
  color?: string;
}

export function IconoCoche({ size = 16, color = '#0284c7' }: IconoCocheProps) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Path d="M5 17H4a1 1 0 0 1-1-1v-3.2a2 2 0 0 1 1.4-1.9L6 10.4l2.3-3.9A3 3 0 0 1 10.9 5h3.6a3 3 0 0 1 2.3 1.1l3 3.7 .9 .5A2.5 2.5 0 0 1 22 12.5V16a1 1 0 0 1-1 1h-2" />
      <Path d="M9 17h6" />
      <Circle cx={7} cy={17} r={2} />
      <Circle cx={17} cy={17} r={2} />
    </Svg>
  );
}
