/*
 * Draws the shared Google paths with react-native-svg, keyed by shape because one colour appears
 * twice.
 */
import { Path, Svg } from 'react-native-svg';

import { GOOGLE_BOX, GOOGLE_PATHS } from './googlePaths';

export function GoogleIcon() {
  return (
    <Svg {...GOOGLE_BOX} aria-hidden>
      {GOOGLE_PATHS.map((path) => (
        <Path key={path.d} {...path} />
      ))}
    </Svg>
  );
}
