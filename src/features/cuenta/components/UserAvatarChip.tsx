import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import { space } from '@/shared/ui/theme/tokens';

const ChipCuenta = lazy(() => import('./ChipCuenta'));

/**
 * The account for the headers of all areas. The router reads every layout when the app starts, so what the account
 * shows waits until one of these headers is drawn.
 */
export function UserAvatarChip() {
  return (
    <Suspense fallback={<View style={{ width: 40 + 2 * space.m }} />}>
      <ChipCuenta />
    </Suspense>
  );
}
