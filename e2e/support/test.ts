import type { AddressInfo } from 'node:net';

import { type BrowserContext, chromium, type Page, test as base } from '@playwright/test';

import { Platform } from '../../fake-api/platform';
import { findChromium } from '../../scripts/chromium';
import { serveWeb } from '../../scripts/serveWeb';
import { configurationOf, type Edition } from './editions';
import { storeSession } from './storeSession';

export { expect } from '@playwright/test';

/** Tuesday 10 March 2026, ten in the morning in Madrid. */
export const NOW = new Date('2026-03-10T10:00:00+01:00');

const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1180, height: 820 };

interface StartOptions {
  edition?: Edition;
  /** First state of the device stand-ins, by service. */
  device?: Record<string, object>;
  /** E-mail of the demo person whose stored session the app finds, as after a restart. */
  as?: string;
  /** Which of their identities is active: its type; the first one when left out, none when null. */
  identidad?: string | null;
}

/** The app in a page: one edition on one device, beside its own local platform. */
export class App {
  constructor(
    readonly page: Page,
    private readonly platform: Platform,
    private readonly url: string,
  ) {}

  /** Decides what the page will find when it starts. Call it before the first `open`. */
  async prepare({ edition = 'pumo-app', device = {}, as, identidad }: StartOptions = {}) {
    const { name, version, ...chosen } = configurationOf(edition);
    await this.page.addInitScript(
      ([config, services]) => Object.assign(window, { __KOVRI_CONFIG__: config, __KOVRI_DEVICE__: services }),
      [
        { name, version, extra: { webUrl: this.platform.origin, mapsUrl: 'https://mapa.test', ...chosen } },
        device,
      ] as const,
    );
    if (as) await storeSession(this.page, this.platform, as, identidad);
  }

  async open(path = '/') {
    await this.page.goto(this.url + path);
  }

  /** Changes the state of a device stand-in while the app runs. */
  async device(service: string, state: object) {
    await this.page.evaluate(
      (detail) => void window.dispatchEvent(new CustomEvent('kovri-device', { detail })),
      { service, state },
    );
  }

  /** The car park: no request gets through, and the phone knows it. */
  async cutNetwork() {
    this.platform.reach(false);
    await this.device('network', { connected: false, reachable: false });
  }

  async restoreNetwork() {
    this.platform.reach(true);
    await this.device('network', { connected: true, reachable: true });
  }
}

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
    localPlatform.reset();
    await use(localPlatform);
    if (errors.length === 0) return;
    const sent = localPlatform.requests.map(({ method, path, status }) => `  ${method} ${path} → ${status}`);
    console.log([`What the platform was sent in "${title}":`, ...sent].join('\n'));
  },
  app: async ({ page, platform, site }, use) => {
    const thrown: Error[] = [];
    page.on('pageerror', (error) => thrown.push(error));
    await page.clock.install({ time: NOW });
    await use(new App(page, platform, site));
    if (thrown.length > 0) throw new AggregateError(thrown, `The page threw: ${thrown.join('; ')}`);
  },
});
