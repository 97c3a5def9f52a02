import type { Page } from '@playwright/test';

import { sesion, userOf } from '../../fake-api/areas/sesion';
import type { Platform } from '../../fake-api/platform';
import { identidadToActiva } from '../../src/features/acceso/rules/identidadToActiva';

/** What an earlier run of the app left in the device's secure store, by name, with somebody signed in. */
export function storedSession(platform: Platform, email: string, tipo?: string | null) {
  const person = platform.of(sesion).people.find((one) => one.email === email);
  if (!person) throw new Error(`Nobody signs in as ${email}`);
  const identidad =
    tipo === null ? undefined : person.identidades.find((one) => tipo === undefined || one.tipo === tipo);
  if (tipo && !identidad) throw new Error(`${email} is no "${tipo}"`);
  const { refreshToken } = platform.sessions.open({
    userId: person.id,
    identidadId: identidad?.id ?? null,
  });
  const identidadActiva = identidad ? identidadToActiva(identidad) : null;
  const states = {
    'auth-storage': { refreshToken, user: userOf(person), isBiometricEnabled: false, identidadActiva },
    'auth-seleccion': { identidadAceptada: identidadActiva },
  };
  return Object.entries(states).map(
    ([name, state]) => [name, JSON.stringify({ state, version: 0 })] as const,
  );
}

/** The road through the login screen is walked only by its own journeys: the others find a session on the page's device. */
export async function storeSession(page: Page, ...whose: Parameters<typeof storedSession>) {
  // The script runs at every load of the page; only the first finds nothing.
  await page.addInitScript(
    (entries) => {
      // It runs in frames too, and the viewer's has no storage.
      if (window !== window.top) return;
      for (const [name, text] of entries)
        localStorage.getItem(`secure/${name}`) ?? localStorage.setItem(`secure/${name}`, text);
    },
    storedSession(...whose),
  );
}
