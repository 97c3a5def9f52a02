import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

/** A sentence among rows, or in their place. */
export const Nota = ({ children }: { children: string }) => (
  <Text tone="muted" style={{ padding: space.l }}>
    {children}
  </Text>
);
