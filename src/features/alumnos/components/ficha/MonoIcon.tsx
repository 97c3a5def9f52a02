import { Circle, Path } from 'react-native-svg';

import { DibujoLinea } from '@/shared/ui/basics/DibujoLinea';

/** The radii of its circles around the centre, and its lines, on a grid of 24. */
interface Dibujo {
  radios?: number[];
  lineas: string;
}

const ENGRANAJE: Dibujo = { radios: [9], lineas: 'M12 7v5l3 2' };

const ICONOS_BLOQUE = new Map<string, Dibujo>([
  ['engranaje', ENGRANAJE],
  ['volante', { radios: [9, 2], lineas: 'M12 3v6M3 12h6M15 12h6M12 15v6' }],
  ['maniobras', { lineas: 'M3 6h18M3 12h18M3 18h18' }],
  ['autovia', { lineas: 'M3 17L9 7l6 4 6-7' }],
  ['estrella', { lineas: 'M12 2l3 7h7l-5.5 4.5L18 21l-6-4-6 4 1.5-7.5L2 9h7z' }],
]);

/** The icon of a block of the record card. */
export function MonoIcon({ k, size, color = '#334155' }: { k: string; size: number; color?: string }) {
  const { radios = [], lineas } = ICONOS_BLOQUE.get(k) ?? ENGRANAJE;
  return (
    <DibujoLinea size={size} color={color} strokeWidth={1.5}>
      {radios.map((r) => (
        <Circle key={r} cx={12} cy={12} r={r} />
      ))}
      <Path d={lineas} />
    </DibujoLinea>
  );
}
