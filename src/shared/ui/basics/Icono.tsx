import Feather from '@expo/vector-icons/Feather';
import { createElement, useEffect } from 'react';
import { type ColorValue, View } from 'react-native';

import { tone } from '../theme/tokens';
import { type FurtherName, isFurtherSet, loadSet, useIconSets } from './iconSets/useIconSets';

type LineName = keyof typeof Feather.glyphMap;

/** A line icon ("truck"), or one of a further set behind that set's name ("material:two-wheeler", "mci:car-side"). */
export type NombreIcono = LineName | FurtherName;

type IconoProps = { size?: number; color?: ColorValue } & (
  | { name: NombreIcono; fallback?: undefined }
  /** A name that comes from outside may be any text: `fallback` is drawn when its set lacks it. */
  | { name: string; fallback: LineName }
);

/** An icon. It says nothing to a screen reader: the text or the button beside it does. */
export function Icono({ name, fallback = 'circle', size = 20, color = tone.ink }: IconoProps) {
  const look = { size, color, 'aria-hidden': true, allowFontScaling: false };
  const [set, glyph = ''] = name.split(':');
  const further = isFurtherSet(set) ? set : null;
  const loaded = useIconSets((sets) => (further ? sets[further] : null));
  useEffect(() => {
    if (further) void loadSet(further);
  }, [further]);

  if (loaded === undefined) return <View style={{ width: size, height: size }} />;
  if (loaded && Object.hasOwn(loaded.glyphMap, glyph)) return createElement(loaded, { name: glyph, ...look });
  return <Feather name={Object.hasOwn(Feather.glyphMap, name) ? (name as LineName) : fallback} {...look} />;
}
