import { defineConfig } from '@playwright/test';

import browser from '../../playwright.config';
import type { Options } from './test';

// The phones' script takes its zone from the machine.
process.env.TZ = 'Europe/Madrid';

export default defineConfig<object, Options>({
  ...browser,
  testDir: '.',
  testMatch: '**/*.phone.ts',
  timeout: 300_000,
  expect: { timeout: 60_000 },
  outputDir: '../../test-results/phone',
  projects: [
    { name: 'android', use: { os: 'android' } },
    { name: 'ios', use: { os: 'ios' } },
  ],
});
