/*
 * Extends the shared test with phones that run the exported app script inside Node. The script is
 * found, read and compiled once per worker, and a test asks `phoneWith` for as many phones as it
 * needs. Each gets the settings of its edition, the compiled script and a start time; the test
 * itself opens it. After the test, the phones are thrown away and then checked.
 */
import { execFile } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import vm from 'node:vm';

import { APP_VARIANTS } from '../../src/shared/edition/appVariants';
import type { Edition } from '../support/editions';
import { storedSession } from '../support/storeSession';
import { NOW, test as base } from '../support/test';
import type { Os } from './stage/offered';
import { type Config, Phone } from './stage/Phone';

export { expect } from '../support/test';

const ROOT = path.join(__dirname, '../..');
const EXPORTED = path.join(ROOT, 'dist-phones/_expo/static/js');
const EXPO = path.join(ROOT, 'node_modules/expo/bin/cli');

export interface Options {
  os: Os;
}

interface Worker extends Options {
  /** The exported script. */
  file: string;
  bundle: vm.Script;
  /** What the build of an edition tells its app. */
  configOf(edition: Edition): Promise<Config>;
}

interface Fixtures {
  /** A new phone with an edition on it. `as`: e-mail of the demo person who has signed in on it before. */
  phoneWith(edition: Edition, start?: { as?: string; now?: Date }): Promise<Phone>;
}

export const test = base.extend<Fixtures, Worker>({
  os: ['android', { option: true, scope: 'worker' }],
  file: [
    async ({ os }, use) => {
      const folder = path.join(EXPORTED, os);
      await use(
        path.join(
          folder,
          readdirSync(folder).find((name) => name.endsWith('.js'))!,
        ),
      );
    },
    { scope: 'worker' },
  ],
  bundle: [
    ({ file }, use) => use(new vm.Script(readFileSync(file, 'utf8'), { filename: path.basename(file) })),
    { scope: 'worker' },
  ],
  configOf: [
    async ({ localPlatform }, use) => {
      // Running the Expo command line takes a process of its own, so its answer is kept per
      // edition for the life of the worker.
      const known = new Map<Edition, Config>();
      await use(async (edition) => {
        const [KOVRI_BRAND, KOVRI_FLAVOR] = APP_VARIANTS[edition];
        const env = { ...process.env, KOVRI_BRAND, KOVRI_FLAVOR, KOVRI_WEB_URL: localPlatform.origin };
        const line = [EXPO, 'config', '--type', 'public', '--json'];
        if (!known.has(edition)) {
          const { stdout } = await promisify(execFile)(process.execPath, line, { cwd: ROOT, env });
          known.set(edition, JSON.parse(stdout));
        }
        return known.get(edition)!;
      });
    },
    { scope: 'worker' },
  ],
  phoneWith: async ({ os, bundle, configOf, platform }, use, { errors }) => {
    const phones: Phone[] = [];
    await use(async (edition, { as, now = NOW } = {}) => {
      const phone = new Phone(os, await configOf(edition), bundle, now);
      phones.push(phone);
      // The session is left on the device before the phone is handed over, so it is there at the
      // first `open`.
      if (as) phone.device.leave(storedSession(platform, as));
      return phone;
    });
    phones.forEach((phone) => phone.throwAway());
    // A phone's own complaints count only when the test has no error yet; otherwise they would
    // pile up on the failure that matters. All phones are thrown away first, so a failing check
    // leaves none of them running.
    if (errors.length === 0) phones.forEach((phone) => phone.check());
  },
});
