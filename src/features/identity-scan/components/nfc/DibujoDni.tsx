/*
 * Draws a simplified card whose one highlighted spot shows where to find the access number.
 * Everything else is grey blocks, so the accent colour leads the eye to the lower right. Text here
 * is the SVG element, not the app's own component.
 */
import Svg, { Circle, G, Path, Rect, Text } from 'react-native-svg';

import { accent, slate, tone } from '@/shared/ui/theme/tokens';

/** The front of the card, with the place of the access number. */
export function DibujoDni() {
  // Shapes use a 208 by 132 grid, scaled by about 0.77 to 160 by 102. The pill runs from 120 to
  // 196, so its digits are anchored at the middle, 158; move both together.
  return (
    <Svg width={160} height={102} viewBox="0 0 208 132" aria-hidden>
      <Rect x={1} y={1} width={206} height={130} rx={12} fill={tone.navySoft} stroke={slate[300]} />
      <Rect x={14} y={15} width={20} height={13} rx={2} fill={slate[300]} />
      <Rect x={42} y={18} width={104} height={7} rx={3.5} fill={slate[300]} />
      <G fill={slate[400]}>
        <Rect x={14} y={40} width={52} height={66} rx={5} fill={tone.white} />
        <Circle cx={40} cy={64} r={11} />
        <Path d="M20 102a20 18 0 0 1 40 0z" />
      </G>
      <G fill={slate[300]}>
        <Rect x={78} y={42} width={64} height={6} rx={3} />
        <Rect x={78} y={56} width={92} height={6} rx={3} />
        <Rect x={78} y={70} width={48} height={6} rx={3} />
      </G>
      <Rect
        x={120}
        y={94}
        width={76}
        height={26}
        rx={13}
        fill={tone.white}
        stroke={accent}
        strokeWidth={2.5}
      />
      <Text
        x={158}
        y={112}
        fill={accent}
        fontSize={14}
        fontFamily="sans-serif"
        fontWeight="700"
        letterSpacing={1.5}
        textAnchor="middle"
      >
        123456
      </Text>
    </Svg>
  );
}
