import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import type { ColorValue } from 'react-native';

import { tone } from '../theme/tokens';

export type NombreIcono = ComponentProps<typeof Feather>['name'];

interface IconoProps {
  name: NombreIcono;
  size?: number;
  color?: ColorValue;
}

/** A line icon. It says nothing to a screen reader: the text or the button beside it does. */
export function Icono({ name, size = 20, color = tone.ink }: IconoProps) {
  return <Feather name={name} size={size} color={color} aria-hidden allowFontScaling={false} />;
}
