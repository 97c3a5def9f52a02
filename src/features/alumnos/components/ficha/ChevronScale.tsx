import Svg, { Polygon } from 'react-native-svg';

import { slate } from '@/shared/ui/theme/tokens';

/** Of the levels 1 to 5. */
const COLORES_NIVEL = ['#ef4444', '#f97316', '#f59e0b', '#84cc16', '#22c55e'];

interface ChevronScaleProps {
  valor: number;
  /** Width and height of one chevron, and the room between two. */
  segW?: number;
  segH?: number;
  gap?: number;
}

/** A level as five chevrons, so many of them filled in that level's colour. */
export function ChevronScale({ valor, segW = 11, segH = 13, gap = 1.5 }: ChevronScaleProps) {
  const color = valor <= 5 ? COLORES_NIVEL[Math.trunc(valor) - 1] : undefined;
  const contorno = (x: number) =>
    [
      [x, 0],
      [x + 0.8 * segW, 0],
      [x + segW, segH / 2],
      [x + 0.8 * segW, segH],
      [x, segH],
      [x + 0.2 * segW, segH / 2],
    ].join(' ');
  return (
    <Svg width={5 * segW + 4 * gap} height={segH} aria-hidden>
      {[1, 2, 3, 4, 5].map((k) => (
        <Polygon
          key={k}
          points={contorno((k - 1) * (segW + gap))}
          fill={color && k <= valor ? color : slate[200]}
        />
      ))}
    </Svg>
  );
}
