/*
 * Holds the version of each brand and edition pair and looks it up.
 */
import type { Brand, Flavor } from './editions';

export const APP_VARIANT_VERSIONS: Record<Brand, Partial<Record<Flavor, string>>> = {
  pumo: { umbrella: '1.4.21', pro: '1.6.0', aula: '1.1.7' },
  tesk: { umbrella: '1.1.27', pro: '1.2.0', aula: '1.1.7', finance: '1.0.5' },
};

export function resolveAppVersion(brand: Brand, flavor: Flavor) {
  // A pair with no entry, such as pumo with finance, gives undefined and ends in the throw, which
  // `versionOfEdition` catches.
  const version = APP_VARIANT_VERSIONS[brand][flavor];
  if (version) return version;
  throw new Error(
    `[SDD-176] No version defined for combination brand="${brand}" × flavor="${flavor}". ` +
      'Define it in APP_VARIANT_VERSIONS or use a different combination.',
  );
}
