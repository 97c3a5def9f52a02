/*
 * Draws one value of a filter as a chip on top of `Pildora`. The chosen one differs in its
 * outline, its dot, its text tone and the state given to screen readers.
 */
import { accentFor } from '@/shared/edition/colors';
import { Text } from '@/shared/ui/basics/Text';

import { elegido as comoElegido } from './elegido';
import { Pildora } from './Pildora';
import { Punto } from './Punto';

interface ChipOpcionProps {
  texto: string;
  /**
   * Owned by the caller: a tap only calls `onPress`.
   */
  elegido: boolean;
  hint?: string;
  onPress: () => void;
}

/** One value of a filter, among its sisters. */
export const ChipOpcion = ({ texto, elegido, hint, onPress }: ChipOpcionProps) => (
  <Pildora
    marcada={elegido}
    accessibilityLabel={texto}
    accessibilityHint={hint}
    {...comoElegido(elegido)}
    onPress={onPress}
  >
    {elegido ? <Punto color={accentFor('finance')} /> : null}
    <Text variant="caption" strong tone={elegido ? 'accent' : 'muted'}>
      {texto}
    </Text>
  </Pildora>
);
