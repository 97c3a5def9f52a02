/*
 * Gives the package id of a brand and flavour, and throws for a pair that has none, such as Pumo
 * with finance.
 */
import type { Brand, Flavor } from './editions';

/**
 * An id cannot be worked out from the flavour: Tesk's aula is 'com.tesk.classroom'.
 */
export const APP_VARIANT_BUNDLE_IDS: Record<Brand, Partial<Record<Flavor, string>>> = {
  pumo: { umbrella: 'com.pumo.app', pro: 'com.pumo.pro', aula: 'com.pumo.aula' },
  tesk: {
    umbrella: 'com.tesk.app',
    pro: 'com.tesk.pro',
    aula: 'com.tesk.classroom',
    finance: 'com.tesk.finance',
  },
};

export function resolveBundleId(brand: Brand, flavor: Flavor) {
  const bundleId = APP_VARIANT_BUNDLE_IDS[brand][flavor];
  if (bundleId) return bundleId;
  throw new Error(
    `[SDD-169] No bundleId defined for combination brand="${brand}" × flavor="${flavor}". ` +
      'Define it in APP_VARIANT_BUNDLE_IDS or use a different combination.',
  );
}
