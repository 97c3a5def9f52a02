import { execFile } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import vm from 'node:vm';

import { test as base } from '@playwright/test';

import { Platform } from '../../fake-api/platform';
import { NOW } from '../support/App';
import { APP_VARIANTS } from '../../src/shared/edition/appVariants';
import type { Edition } from '../support/editions';
import type { Os } from './stage/offered';
import { Phone } from './stage/Phone';

export { expect } from '@playwright/test';

const ROOT = path.join(__dirname, '../..');
const EXPORTED = path.join(ROOT, 'dist-phones/_expo/static/js');
const EXPO = path.join(ROOT, 'node_modules/expo/bin/cli');

/** What the build of an edition tells its app, for a platform at that address. */
async function configOf(edition: Edition, platform: string): Promise<object> {
  const [KOVRI_BRAND, KOVRI_FLAVOR] = APP_VARIANTS[edition];
  const { stdout } = await promisify(execFile)(
    process.execPath,
    [EXPO, 'config', '--type', 'public', '--json'],
    { cwd: ROOT, env: { ...process.env, KOVRI_BRAND, KOVRI_FLAVOR, KOVRI_WEB_URL: platform } },
  );
  return JSON.parse(stdout);
}

export interface Options {
  os: Os;
}

interface Fixtures {
  platform: Platform;
  /** A new phone with an edition on it, and nobody signed in. */
  phoneWith(edition: Edition, now?: Date): Promise<Phone>;
}

interface Worker extends Options {
  /** The exported script. */
  file: string;
  bundle: vm.Script;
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
  platform: async ({}, use) => {
    const platform = await new Platform(() => NOW).listen();
    await use(platform);
    await platform.close();
  },
  phoneWith: async ({ os, bundle, platform }, use, { errors }) => {
    const phones: Phone[] = [];
    await use(async (edition, now = NOW) => {
      const phone = new Phone(os, await configOf(edition, platform.origin), bundle, now);
      phones.push(phone);
      return phone;
    });
    phones.forEach((phone) => phone.throwAway());
    if (errors.length === 0) phones.forEach((phone) => phone.check());
  },
});
