export const FLAVORS = ['umbrella', 'pro', 'aula', 'finance'] as const;
export const BRANDS = ['pumo', 'tesk'] as const;

export type Flavor = (typeof FLAVORS)[number];
export type Brand = (typeof BRANDS)[number];

export const isFlavor = (value: unknown): value is Flavor => FLAVORS.some((flavor) => flavor === value);
export const isBrand = (value: unknown): value is Brand => BRANDS.some((brand) => brand === value);

/** What the configuration names counts only when it is spelled exactly; all else is the full edition. */
export const flavorOf = (configured: unknown): Flavor => (isFlavor(configured) ? configured : 'umbrella');
export const brandOf = (configured: unknown): Brand => (isBrand(configured) ? configured : 'pumo');
