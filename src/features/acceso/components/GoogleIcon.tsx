import { G, Path, Svg } from 'react-native-svg';

/** A fourth of the ring for each colour, in degrees clockwise from the right; the gap is left open for the bar. */
const ARCS = [
  ['#4285F4', 0, 45],
  ['#34A853', 45, 150],
  ['#FBBC05', 150, 208],
  ['#EA4335', 208, 318],
] as const;

const RADIUS = 8.6;

const at = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(12 + RADIUS * Math.cos(angle)).toFixed(2)} ${(12 + RADIUS * Math.sin(angle)).toFixed(2)}`;
};

export function GoogleIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
      <G fill="none" strokeWidth={4.2}>
        {ARCS.map(([color, from, to]) => (
          <Path key={color} stroke={color} d={`M${at(from)} A${RADIUS} ${RADIUS} 0 0 1 ${at(to)}`} />
        ))}
        <Path stroke="#4285F4" d="M12.2 12 H22.7" />
      </G>
    </Svg>
  );
}
