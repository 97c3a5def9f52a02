import { enTabla } from '@/shared/format/tabla';
import { Circle, Path } from 'react-native-svg';

import { DibujoLinea } from '@/shared/ui/basics/DibujoLinea';
import { tone } from '@/shared/ui/theme/tokens';

/*!
 * The outlines are Lucide's "car", "motorbike", "truck", "bus" and "caravan". Copyright (c) Lucide Icons and
 * Contributors, ISC License: permission to use, copy, modify, and/or distribute this software for any purpose with or
 * without fee is hereby granted, provided that the above copyright notice and this permission notice appear in all copies.
 */
const CONTORNOS = {
  coche: {
    trazos: [
      'M19 17h2c.6 0 1-.4 1-1v-3c0-.9-.7-1.7-1.5-1.9C18.7 10.6 16 10 16 10s-1.3-1.4-2.2-2.3c-.5-.4-1.1-.7-1.8-.7H5c-.6 0-1.1.4-1.4.9l-1.4 2.9A3.7 3.7 0 0 0 2 12v4c0 .6.4 1 1 1h2',
      'M9 17h6',
    ],
    ruedas: [
      [7, 17, 2],
      [17, 17, 2],
    ],
  },
  moto: {
    trazos: [
      'm18 14-1-3',
      'm3 9 6 2a2 2 0 0 1 2-2h2a2 2 0 0 1 1.99 1.81',
      'M8 17h3a1 1 0 0 0 1-1 6 6 0 0 1 6-6 1 1 0 0 0 1-1v-.75A5 5 0 0 0 17 5',
    ],
    ruedas: [
      [19, 17, 3],
      [5, 17, 3],
    ],
  },
  camion: {
    trazos: [
      'M14 18V6a2 2 0 0 0-2-2H4a2 2 0 0 0-2 2v11a1 1 0 0 0 1 1h2',
      'M15 18H9',
      'M19 18h2a1 1 0 0 0 1-1v-3.65a1 1 0 0 0-.22-.624l-3.48-4.35A1 1 0 0 0 17.52 8H14',
    ],
    ruedas: [
      [17, 18, 2],
      [7, 18, 2],
    ],
  },
  autobus: {
    trazos: [
      'M8 6v6',
      'M15 6v6',
      'M2 12h19.6',
      'M18 18h3s.5-1.7.8-2.8c.1-.4.2-.8.2-1.2s-.1-.8-.2-1.2l-1.4-5C20.1 6.8 19.1 6 18 6H4a2 2 0 0 0-2 2v10h3',
      'M9 18h5',
    ],
    ruedas: [
      [7, 18, 2],
      [16, 18, 2],
    ],
  },
  remolque: {
    trazos: [
      'M18 19V9a4 4 0 0 0-4-4H6a4 4 0 0 0-4 4v8a2 2 0 0 0 2 2h2',
      'M2 9h3a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1H2',
      'M22 17v1a1 1 0 0 1-1 1H10v-9a1 1 0 0 1 1-1h2a1 1 0 0 1 1 1v9',
    ],
    ruedas: [[8, 19, 2]],
  },
};

function contornoDe(icono: string | null | undefined) {
  if (icono === 'furgoneta') return CONTORNOS.camion;
  return enTabla(CONTORNOS, icono) ?? CONTORNOS.coche;
}

interface IconoVehiculoProps {
  /** The kind of vehicle; a car for any that has no outline of its own. */
  icono?: string | null;
  size?: number;
  color?: string;
}

export function IconoVehiculo({ icono, size = 20, color = tone.navy }: IconoVehiculoProps) {
  const { trazos, ruedas } = contornoDe(icono);
  return (
    <DibujoLinea size={size} color={color}>
      {trazos.map((d) => (
        <Path key={d} d={d} />
      ))}
      {ruedas.map(([cx, cy, r]) => (
        <Circle key={cx} cx={cx} cy={cy} r={r} />
      ))}
    </DibujoLinea>
  );
}
