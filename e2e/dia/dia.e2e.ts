/*
 * Runs the walk of each edition in `DIAS`, with platform and browser set to the same moment before
 * the app opens, and fails if a tab of the bar was left untapped.
 */
import type { Edition } from '../support/editions';
import { entrar } from '../support/entrar';
import { expect } from '../support/test';
import { DIAS } from './dias';
import { test } from './paseo';

for (const [edition, [email, dia, ahora]] of Object.entries(DIAS))
  test(`a day in ${edition}`, async ({ app, page, platform, paseo }) => {
    platform.reset(() => ahora);
    await page.clock.setSystemTime(ahora);
    await app.prepare({ edition: edition as Edition });
    await app.open();
    await paseo.ver('Iniciar sesión');
    await entrar(page, email);
    await dia(paseo);
    expect(await paseo.pestanasSinVer()).toEqual([]);
  });
