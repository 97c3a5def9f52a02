/*
 * Draws a still picture from theme colours alone, with no props or state. The card comes first,
 * the phone next and the waves last: later shapes paint over earlier ones, so the phone hides the
 * middle of the card.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { accent, slate, tone } from '@/shared/ui/theme/tokens';

/** A phone lying on the upper half of a card: how the two have to be held. */
export function DibujoTelefono() {
  // Both bodies are centred on x = 58, half of the 116-unit view box: the card spans 4 to 112 and
  // the phone 33 to 83. Changing a width means moving its x too.
  return (
    <Svg width={116} height={116} viewBox="0 0 116 116" aria-hidden>
      <Rect
        x={4}
        y={18}
        width={108}
        height={68}
        rx={7}
        fill={tone.navySoft}
        stroke={slate[400]}
        strokeWidth={2}
      />
      <G fill={slate[400]}>
        <Circle cx={18} cy={42} r={5} />
        <Path d="M9 60a9 9 0 0 1 18 0z" />
        <Rect x={92} y={34} width={13} height={4} rx={2} />
        <Rect x={92} y={44} width={13} height={4} rx={2} />
        <Rect x={92} y={54} width={9} height={4} rx={2} />
      </G>
      <Rect
        x={33}
        y={5}
        width={50}
        height={106}
        rx={9}
        fill={tone.white}
        stroke={tone.navy}
        strokeWidth={3}
      />
      <Rect x={51} y={10} width={14} height={3} rx={1.5} fill={tone.navy} />
      <G stroke={accent} strokeWidth={3.5} strokeLinecap="round" fill="none">
        <Path d="M52 60a8 8 0 0 1 12 0" />
        <Path d="M47 54a15.500 15.500 0 0 1 22 0" />
        <Path d="M42 48a22.500 22.500 0 0 1 32 0" />
      </G>
      <Circle cx={58} cy={67} r={3} fill={accent} />
    </Svg>
  );
}
