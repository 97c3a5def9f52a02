import { ctx } from 'expo-router/_ctx';

import { navTargetForTipo } from '@/shared/navigation/routes';
import { useAuthStore } from '@/shared/session/useAuthStore';

interface RouteFile {
  /** Of a layout: fetches the body that it loads on use. */
  preload?: () => Promise<unknown>;
}

const LAYOUT = '_layout.tsx';

function preloadRoute(href: string) {
  const screen = `.${href}.tsx`;
  const leadsThere = (file: string) =>
    file === screen || (file.endsWith(LAYOUT) && screen.startsWith(file.slice(0, -LAYOUT.length)));
  for (const file of ctx.keys().filter(leadsThere))
    ctx<Promise<RouteFile>>(file)
      .then(({ preload }) => preload?.())
      // The route asks again when it is drawn, and tells the failure then.
      .catch(() => {});
}

/**
 * At the bare address, fetches the scripts of the stored person's home and of the layouts around it side by side. Left
 * to itself, each is asked for only when the one before it has been drawn.
 */
export function preloadHome() {
  if (location.pathname !== '/') return;
  const stop = useAuthStore.subscribe(({ restored, user, identidadActiva }) => {
    if (!restored) return;
    stop();
    if (user && identidadActiva) preloadRoute(navTargetForTipo(identidadActiva.tipo));
  });
}
