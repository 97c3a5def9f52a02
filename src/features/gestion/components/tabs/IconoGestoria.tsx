import { type ColorValue, Image } from 'react-native';

import dibujo from '@assets/images/gestoria_icon2.png';

/** As high as `size`, and in its own blue unless told. */
export const IconoGestoria = ({ size, color }: { size: number; color?: ColorValue }) => (
  <Image
    aria-hidden
    source={dibujo}
    resizeMode="contain"
    tintColor={color}
    style={{ width: size * 0.78, height: size }}
  />
);
