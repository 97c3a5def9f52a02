import { Redirect, useRouter, useSegments } from 'expo-router';
import { type ReactNode, useEffect } from 'react';

import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';
import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { IDENTITY_SELECTION } from '@/shared/navigation/routes';
import { useGroupReady } from '@/shared/navigation/useSessionGuard';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const FinanceStack = lazyComponent(() => import('./FinanceStack'), 'FinanceStack');

export const { preload } = FinanceStack;

/** Lets the finance edition into its area. `children` draw nothing, and are mounted for as long as the gate is open. */
export function FinanceLayout({ children }: { children?: ReactNode }) {
  const router = useRouter();
  const segments: string[] = useSegments();
  const enArea = useGroupReady() && segments.includes('(finance)');
  const cerrada = shouldRedirectFromZone(FLAVOR, 'finance');
  // Without a session, the group above leads to the login.
  const sinPerfil = useAuthStore((state) => state.refreshToken !== null && state.identidadActiva === null);
  useEffect(() => {
    if (enArea && sinPerfil && !cerrada) replaceSeguro(router, IDENTITY_SELECTION);
  }, [router, enArea, sinPerfil, cerrada]);

  return cerrada ? <Redirect href="/(app)/wrong-app" /> : <FinanceStack>{children}</FinanceStack>;
}
