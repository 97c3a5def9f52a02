import { View } from 'react-native';
import Svg, { Ellipse } from 'react-native-svg';

/** The dashed oval over a preview that shows where a face should be. */
export const GuiaCara = ({ width, height }: { width: number; height: number }) => (
  <View aria-hidden>
    <Svg width={width} height={height}>
      <Ellipse
        cx={width / 2}
        cy={height / 2}
        rx={width / 2 - 2}
        ry={height / 2 - 2}
        fill="none"
        stroke="#fff"
        strokeWidth={3}
        strokeDasharray="10 8"
      />
    </Svg>
  </View>
);
