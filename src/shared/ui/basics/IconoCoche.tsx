import { Circle, Path } from 'react-native-svg';

import { DibujoLinea } from './DibujoLinea';

interface IconoCocheProps {
  size?: number;
  color?: string;
}

export function IconoCoche({ size = 16, color = '#0284c7' }: IconoCocheProps) {
  return (
    <DibujoLinea size={size} color={color}>
      <Path d="M5 17H3a1 1 0 0 1-1-1v-4.2c0-.5.1-.9.3-1.3l1.4-2.7A1.5 1.5 0 0 1 5 7h7a3 3 0 0 1 2.1.9l2.4 2.3 3.9 1A2.1 2.1 0 0 1 22 13.2V16a1 1 0 0 1-1 1h-2" />
      <Path d="M9 17h6" />
      <Circle cx={7} cy={17} r={2} />
      <Circle cx={17} cy={17} r={2} />
    </DibujoLinea>
  );
}
