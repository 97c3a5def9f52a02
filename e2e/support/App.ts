import type { Page } from '@playwright/test';

import type { Platform } from '../../fake-api/platform';
import { configurationOf, type Edition } from './editions';
import { storeSession } from './storeSession';

/** Tuesday 10 March 2026, ten in the morning in Madrid. */
export const NOW = new Date('2026-03-10T10:00:00+01:00');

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

  /** The phone lies in a pocket until then, and the app comes back to the front as it was left. */
  async takeUpAt(time: Date) {
    const show = (state: 'hidden' | 'visible') =>
      this.page.evaluate((visibilityState) => {
        Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
        document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
      }, state);
    await show('hidden');
    this.platform.now = () => time;
    await this.page.clock.setSystemTime(time);
    await show('visible');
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
