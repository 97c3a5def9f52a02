import { RefreshControl, type RefreshControlProps } from 'react-native';

import { useAccent } from '../theme/Accent';

/** Pulling a screen down fetches it again: the `refreshControl` of a `Pantalla`, a `Lista` or a scroll view. */
export function Recarga(props: RefreshControlProps) {
  const accent = useAccent();
  return <RefreshControl tintColor={accent} colors={[accent]} {...props} />;
}
