import type { Href, ImperativeRouter } from 'expo-router';

const NOT_READY = /before mounting the Root Layout|not ready|navigation/i;
const RETRIES = 8;

/** Replaces the route, and tries again for half a second while the navigation is not there yet. */
export function replaceSeguro(router: Pick<ImperativeRouter, 'replace'>, path: Href, retries = 0): void {
  try {
    router.replace(path);
  } catch (error) {
    if (retries >= RETRIES || !NOT_READY.test((error as Error).message)) throw error;
    setTimeout(() => {
      // Nobody waits for a timer: what it throws would end the app.
      try {
        replaceSeguro(router, path, retries + 1);
      } catch (late) {
        console.warn(`replaceSeguro: ${(late as Error).message}`);
      }
    }, 60);
  }
}
