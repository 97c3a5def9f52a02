import { Text } from '@/shared/ui/basics/Text';

import type { RangoOcupado } from '../../rules/ocupacion';

/** What is chosen, in one line; in red, with what it runs into, when the time is taken. */
export const Resumen = ({ texto, choque }: { texto: string; choque: RangoOcupado | null }) => (
  <Text variant="headline" figures tone={choque ? 'danger' : 'ink'} accessibilityLiveRegion="polite">
    {choque ? `${texto} · pisa ${choque.texto}` : texto}
  </Text>
);
