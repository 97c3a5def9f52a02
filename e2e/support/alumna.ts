import { aula } from '../../fake-api/areas/aula';
import type { Platform } from '../../fake-api/platform';

/** Lucía's phone: the Aula edition, with her session stored. */
export const ALUMNA = { edition: 'pumo-aula', as: 'alumna@kovri.test' } as const;

/** What the platform keeps of Lucía. */
export const lucia = (platform: Platform) => platform.of(aula).alumnos.get(1)!;
