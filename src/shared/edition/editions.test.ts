/*
 * Checks how configuration values become an edition, which identities each edition offers, how a
 * scope gets its name and which areas send an edition away.
 */
import { brandOf, flavorOf } from './editions';
import { filterIdentities, nombreAlcance } from './identities';
import { shouldRedirectFromZone } from './zones';

test('a configuration counts only when it is spelled exactly', () => {
  expect(['finance', 'Finance', 3, undefined].map(flavorOf)).toEqual([
    'finance',
    'umbrella',
    'umbrella',
    'umbrella',
  ]);
  expect(['tesk', 'Tesk', undefined].map(brandOf)).toEqual(['tesk', 'pumo', 'pumo']);
});

// Umbrella differs by brand: Pumo's passes the list through untouched, while Tesk's drops students
// and instructors just as finance does.
test.each([
  ['umbrella', 'pumo', ['alumno', 'profesor', 'admin', 'superadmin']],
  ['umbrella', 'tesk', ['admin', 'superadmin']],
  ['finance', 'tesk', ['admin', 'superadmin']],
  ['pro', 'tesk', ['profesor']],
  ['aula', 'pumo', ['alumno']],
] as const)('the edition %s of %s offers %j', (flavor, brand, offered) => {
  const all = ['alumno', 'profesor', 'admin', 'superadmin'].map((tipo) => ({ tipo }));
  expect(filterIdentities(all, flavor, brand).map(({ tipo }) => tipo)).toEqual(offered);
});

test('the name of a scope is never blank', () => {
  // The blank name trims to an empty text, which `||` passes over, so the franchise's name is
  // used, trimmed as well.
  expect(nombreAlcance({ alcance_nombre: '  ', franquicia_nombre: ' Faro ' })).toBe('Faro');
  expect(nombreAlcance({ alcance_nombre: '', franquicia_nombre: null })).toBeNull();
  expect(nombreAlcance(undefined)).toBeNull();
});

test('areas are closed to editions made for others', () => {
  expect(shouldRedirectFromZone('pro', 'alumno')).toBe(true);
  // Even the umbrella edition is turned away from the finance area; only the finance edition is
  // seen to stay there.
  expect(shouldRedirectFromZone('umbrella', 'finance')).toBe(true);
  expect(shouldRedirectFromZone('finance', 'finance')).toBe(false);
});
