/*
 * Says which editions may enter a zone, and when to redirect instead.
 */
import type { Flavor } from './editions';

const ZONES = {
  'umbrella-tabs': ['umbrella'],
  profesor: ['umbrella', 'pro'],
  alumno: ['umbrella', 'aula'],
  kiosko: ['umbrella'],
  finance: ['finance'],
} satisfies Record<string, Flavor[]>;

type Zone = keyof typeof ZONES;

/**
 * `satisfies` keeps each list's narrow type, so `includes` needs the cast to accept any `Flavor`.
 */
export const isFlavorAllowedInZone = (flavor: Flavor, zone: Zone) =>
  (ZONES[zone] as Flavor[]).includes(flavor);

export const shouldRedirectFromZone = (flavor: Flavor, zone: Zone) => !isFlavorAllowedInZone(flavor, zone);
