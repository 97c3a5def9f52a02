import { RefreshControl, type RefreshControlProps } from 'react-native';

import { useAccent } from '../theme/Accent';
import { useScrollLibre } from './scrollSujeto';

/** Pulling a screen down fetches it again: the `refreshControl` of a `Pantalla`, a `Lista` or a scroll view. */
export function Recarga(props: RefreshControlProps) {
  const accent = useAccent();
  const libre = useScrollLibre();
  return <RefreshControl enabled={libre} tintColor={accent} colors={[accent]} {...props} />;
}
