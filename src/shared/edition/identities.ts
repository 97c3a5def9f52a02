import type { Brand, Flavor } from './editions';

export const IDENTITY_TYPES = ['profesor', 'alumno', 'admin', 'contacto', 'franquicia', 'empleado'];

/** Students and instructors have editions of their own; the office editions leave them out. */
export const excludedIdentityTypes = ['alumno', 'profesor'];

const ALLOWED: Record<Flavor, string[]> = {
  umbrella: IDENTITY_TYPES,
  pro: ['profesor'],
  aula: ['alumno'],
  finance: IDENTITY_TYPES.filter((type) => !excludedIdentityTypes.includes(type)),
};

export const allowedIdentityTypesFor = (flavor: Flavor): string[] | undefined => ALLOWED[flavor];

/** The identities that an edition offers, in the order in which they came. */
export function filterIdentities<T extends { tipo: string }>(
  identities: T[] | null | undefined,
  flavor: Flavor,
  brand: Brand,
): T[] {
  if (!identities) return [];
  if (flavor === 'umbrella' && brand !== 'tesk') return identities;
  if (flavor === 'umbrella' || flavor === 'finance')
    return identities.filter(({ tipo }) => !excludedIdentityTypes.includes(tipo));
  return identities.filter(({ tipo }) => allowedIdentityTypesFor(flavor)?.includes(tipo));
}

interface Alcance {
  alcance_nombre?: string | null;
  franquicia_nombre?: string | null;
}

/** The name of what an identity works in: its own scope, else its franchise. */
export const nombreAlcance = (identidad: Alcance | null | undefined) =>
  identidad?.alcance_nombre?.trim() || identidad?.franquicia_nombre?.trim() || null;
