/*
 * Builds the `test` that the journeys import. Browser, web server and local platform are started
 * once per worker, while page, platform state and `App` are prepared for each test. Platform and
 * page both start at `NOW`, so dates reckoned on either side agree.
 */
import type { AddressInfo } from 'node:net';

import { type BrowserContext, chromium, test as base } from '@playwright/test';

import { Platform } from '../../fake-api/platform';
import { findChromium } from '../../scripts/chromium';
import { serveWeb } from '../../scripts/serveWeb';
import { App, NOW } from './App';

export { expect } from '@playwright/test';
export { App, NOW };

const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1180, height: 820 };

interface Worker {
  site: string;
  localPlatform: Platform;
}

export const test = base.extend<{ platform: Platform; app: App; context: BrowserContext }, Worker>({
  browser: [
    async ({}, use) => {
      const executablePath = findChromium();
      const browser = await chromium.launch({
        executablePath,
        args: ['--disable-background-networking', '--disable-quic'],
      });
      await use(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
  site: [
    async ({}, use) => {
      const server = serveWeb(process.env.KOVRI_DIST ?? 'dist-e2e');
      // Port 0 lets the system pick a free one, so parallel workers do not collide; the address is
      // read back below.
      await new Promise<void>((resolve) => server.listen(0, resolve));
      await use(`http://localhost:${(server.address() as AddressInfo).port}`);
      server.closeAllConnections();
      server.close();
    },
    { scope: 'worker' },
  ],
  localPlatform: [
    async ({}, use) => {
      const platform = await new Platform(() => NOW).listen();
      await use(platform);
      await platform.close();
    },
    { scope: 'worker' },
  ],
  viewport: PHONE,
  platform: async ({ localPlatform }, use, { title, errors }) => {
    // The platform outlives the test, so what the previous one left is cleared before this one
    // starts.
    localPlatform.reset();
    await use(localPlatform);
    // Runs after the test body; the list of requests is printed only when something failed.
    if (errors.length === 0) return;
    const sent = localPlatform.requests.map(({ method, path, status }) => `  ${method} ${path} → ${status}`);
    console.log([`What the platform was sent in "${title}":`, ...sent].join('\n'));
  },
  app: async ({ page, platform, site }, use) => {
    const thrown: Error[] = [];
    page.on('pageerror', (error) => thrown.push(error));
    await page.clock.install({ time: NOW });
    await use(new App(page, platform, site));
    // Thrown only after the body, so an error in the page fails even a test whose expectations all
    // held.
    if (thrown.length > 0) throw new AggregateError(thrown, `The page threw: ${thrown.join('; ')}`);
  },
});
