import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';

import spaceMono from '@assets/fonts/SpaceMono-Regular.ttf';

interface Fonts {
  loaded: boolean;
  error?: unknown;
}

let loading: Promise<Fonts> | undefined;
let known: Fonts = { loaded: false };

/** May be called before anything is drawn, so that the fonts come while the router starts. */
export const loadStartFonts = () =>
  (loading ??= loadAsync({ SpaceMono: spaceMono, ...FontAwesome.font, ...Feather.font }).then(
    () => (known = { loaded: true }),
    (error: unknown) => ({ loaded: false, error }),
  ));

async function outcome() {
  const fonts = await loadStartFonts();
  // The error screen's retry asks for them again.
  if (!fonts.loaded) loading = undefined;
  return fonts;
}

/** The fonts without which nothing is drawn. */
export function useStartFonts() {
  const [fonts, setFonts] = useState(() => known);
  useEffect(() => void outcome().then(setFonts), []);
  return fonts;
}
