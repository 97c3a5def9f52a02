import { RefreshControl, type RefreshControlProps } from 'react-native';

import { accent } from '../theme/tokens';

/** Pulling a screen down fetches it again: the `refreshControl` of a `Pantalla`, a `Lista` or a scroll view. */
export function Recarga(props: RefreshControlProps) {
  return <RefreshControl tintColor={accent} colors={[accent]} {...props} />;
}
