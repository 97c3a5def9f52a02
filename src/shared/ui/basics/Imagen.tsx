import type { ImageProps } from 'expo-image';
import { lazy, Suspense } from 'react';
import { View } from 'react-native';

const ExpoImage = lazy(async () => ({ default: (await import('expo-image')).Image }));

/** A picture that is loaded, cached and fitted into its frame. Its library comes with the first one. */
export function Imagen(props: ImageProps) {
  return (
    <Suspense fallback={<View style={props.style} />}>
      <ExpoImage {...props} />
    </Suspense>
  );
}
