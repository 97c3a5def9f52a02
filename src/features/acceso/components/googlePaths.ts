const RADIUS = 8.6;

const at = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(12 + RADIUS * Math.cos(angle)).toFixed(2)} ${(12 + RADIUS * Math.sin(angle)).toFixed(2)}`;
};

/** In degrees clockwise from the right. */
const arc = (from: number, to: number) => `M${at(from)} A${RADIUS} ${RADIUS} 0 0 1 ${at(to)}`;

export const GOOGLE_BOX = { width: 20, height: 20, viewBox: '0 0 24 24' };

/** A fourth of the ring for each colour, and the bar in the gap that they leave. */
export const GOOGLE_PATHS = [
  { stroke: '#4285F4', d: arc(0, 45) },
  { stroke: '#34A853', d: arc(45, 150) },
  { stroke: '#FBBC05', d: arc(150, 208) },
  { stroke: '#EA4335', d: arc(208, 318) },
  { stroke: '#4285F4', d: 'M12.2 12 H22.7' },
].map((path) => ({ ...path, fill: 'none', strokeWidth: 4.2 }));
