import type { Brand, Flavor } from './editions';

/** The seven editions, by the name under which builds and recommendations know them. */
export const APP_VARIANTS = {
  'pumo-aula': ['pumo', 'aula'],
  'pumo-pro': ['pumo', 'pro'],
  'pumo-app': ['pumo', 'umbrella'],
  'tesk-pro': ['tesk', 'pro'],
  'tesk-app': ['tesk', 'umbrella'],
  'tesk-class': ['tesk', 'aula'],
  'tesk-finance': ['tesk', 'finance'],
} as const satisfies Record<string, [Brand, Flavor]>;

export type AppVariant = keyof typeof APP_VARIANTS;
