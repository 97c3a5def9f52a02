/*
 * Checks which edition is suggested for a set of profile types under each brand, and how the
 * resulting texts name the running edition and the suggested one.
 */
import { brandMetaFor } from '@/shared/edition/brands';

import { getWrongAppCopy, suggestAppFor } from './wrongApp';

test.each([
  ['pumo', ['alumno', 'alumno'], 'pumo-aula'],
  ['pumo', ['profesor'], 'pumo-pro'],
  ['pumo', ['alumno', 'profesor'], 'pumo-app'],
  ['pumo', [], 'pumo-app'],
  ['tesk', ['alumno'], 'tesk-class'],
  ['tesk', ['profesor', 'profesor'], 'tesk-pro'],
  ['tesk', ['profesor', 'alumno'], 'tesk-pro'],
  ['tesk', ['profesor', 'admin'], 'tesk-app'],
  ['tesk', null, 'tesk-app'],
] as const)('%s sends %j to %s', (brand, tipos, variant) => {
  // `as const` makes the rows readonly, so `map` builds the mutable array that the function
  // accepts; null stays null, as when nothing is loaded.
  const identidades = tipos && tipos.map((tipo) => ({ tipo }));
  expect(suggestAppFor(identidades, brand).variant).toBe(variant);
});

test('the copy names the running edition and the one that fits', () => {
  const running = { identidades: [{ tipo: 'alumno' }], brandMetaResolver: brandMetaFor };
  expect(getWrongAppCopy({ ...running, brand: 'tesk', flavor: 'finance' })).toMatchObject({
    bodyIntro:
      'Has iniciado sesión correctamente, pero Tesk Finance es la app de finanzas de la oficina: los perfiles de alumno y profesor tienen la suya.',
    ctaPrimaryLabel: 'Instalar Tesk Class',
  });
  // The `pumo` brand has no finance variant to take a name from, so the neutral wording steps in.
  expect(getWrongAppCopy({ ...running, brand: 'pumo', flavor: 'finance' }).currentAppName).toBe('esta app');
});
