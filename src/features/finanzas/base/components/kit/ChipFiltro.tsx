import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate } from '@/shared/ui/theme/tokens';

import { Pildora } from './Pildora';

interface ChipFiltroProps {
  texto: string;
  /** A tap removes the filter, in place of opening the filter sheet. */
  quitar?: boolean;
  hint?: string;
  onPress: () => void;
}

/** Says above a list how it is filtered. */
export const ChipFiltro = ({ texto, quitar = false, hint, onPress }: ChipFiltroProps) => (
  <Pildora
    marcada={quitar}
    accessibilityLabel={texto}
    accessibilityHint={hint ?? (quitar ? 'Quitar filtro' : 'Cambiar filtro')}
    onPress={onPress}
  >
    <Text variant="caption" strong>
      {texto}
    </Text>
    <Icono name={quitar ? 'x' : 'chevron-down'} size={14} color={slate[500]} />
  </Pildora>
);
