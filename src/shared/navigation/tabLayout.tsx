import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';

import { SegundoToque } from '@/shared/ui/layers/SegundoToque';

const SegundoToqueAlEntrar = () => (useIsFocused() ? <SegundoToque /> : null);

/**
 * The `screenLayout` of tabs that lead to each other: the second of two taps on a card does not reach the row that
 * another tab has in its place. The bar stays free.
 */
export const tabLayout = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <SegundoToqueAlEntrar />
  </>
);
