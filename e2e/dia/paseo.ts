/*
 * Extends the base test with `paseo`, the walk that the daily tests use. Listeners placed before
 * the test begins gather page errors, requests to foreign origins and requests still under way.
 * Every tap ends in `ver`, which waits for the screen to settle and then checks it against that
 * shared record. The tabs tapped are remembered by their path, so that at the end those left out
 * can be named.
 */
import type { Locator, Request } from '@playwright/test';

import { boton } from '../support/locators';
import { expect, test as base } from '../support/test';
import { controlesMudos } from './controlesMudos';
import type { Paseo } from './dias';

interface PaseoPorLaBarra extends Paseo {
  /** The tabs of the bar that the walk has not tapped. */
  pestanasSinVer(): Promise<string[]>;
}

export const test = base.extend<{ paseo: PaseoPorLaBarra }>({
  paseo: async ({ page, platform, site }, use) => {
    const browser = await page.context().newCDPSession(page);
    // Not emptied between steps, so an error that occurs after one check is still reported by the
    // next.
    const errores: string[] = [];
    const ajenas: string[] = [];
    const enCurso = new Set<Request>();
    const vistas = new Set<string>();

    page.on('pageerror', (error) => errores.push(String(error)));
    // React logs what an error boundary catches. The browser logs each refusal too, which may be a fair answer.
    page.on('console', (line) => {
      // Only statuses in the 400s are excused; a failed load with a 500 still counts as an error.
      if (line.type() === 'error' && !/^Failed to load resource.* status of 4/.test(line.text()))
        errores.push(line.text());
    });
    page.on('request', (request) => {
      const { protocol, origin } = new URL(request.url());
      // Addresses such as `data:` and `blob:` do not go over the network and are left out.
      if (!protocol.startsWith('http')) return;
      enCurso.add(request);
      if (origin !== site && origin !== platform.origin) ajenas.push(request.url());
    });
    page.on('requestfinished', (request) => enCurso.delete(request));
    page.on('requestfailed', (request) => enCurso.delete(request));

    // Screens that are covered stay in the page, hidden from a screen reader.
    const delante = page.locator(':not([aria-hidden="true"] *)');

    async function ver(texto: string | RegExp) {
      await expect(page.getByText(texto).and(delante).filter({ visible: true }).first()).toBeVisible();
      // The screen must be quiet before it is judged: with answers pending, a failed load or an
      // empty value might not show yet.
      await expect.poll(() => [...enCurso].map((one) => one.url()), { intervals: [25] }).toEqual([]);
      await expect(page.getByRole('progressbar', { name: /^Cargando/ })).toHaveCount(0);
      // Everything is compared as one object, so a failure shows all that is wrong with the screen
      // at once.
      expect(
        {
          errores,
          desconocidas: [...platform.unknown().map(({ method, path }) => `${method} ${path}`), ...ajenas],
          mudos: await controlesMudos(browser),
          cargasFallidas: await boton(page, 'Reintentar').count(),
          sinValor: (await page.locator('body').innerText()).match(
            /.*\b(undefined|null|NaN|Invalid Date)\b.*/g,
          ),
        },
        `What is wrong at ${new URL(page.url()).pathname}`,
      ).toEqual({ errores: [], desconocidas: [], mudos: [], cargasFallidas: 0, sinValor: null });
    }

    const destinoDe = (pestana: Locator) => pestana.evaluate((one) => (one as HTMLAnchorElement).pathname);

    await use({
      ver,
      async pestana(name, texto) {
        // Tabs of the bar are links; this leaves out other controls with the role of a tab.
        const pestana = page.getByRole('tab', { name }).and(page.locator('a'));
        await pestana.click();
        await expect(pestana).toHaveAttribute('aria-selected', 'true');
        vistas.add(await destinoDe(pestana));
        await ver(texto);
      },
      async boton(name, texto) {
        await boton(page, name).or(page.getByRole('link', { name })).first().click();
        await ver(texto);
      },
      async pestanasSinVer() {
        const barra = await page.getByRole('tab').and(page.locator('a')).all();
        // Without a bar the list below would be empty and pass as if each tab had been seen.
        expect(barra, 'The walk ends at the tab bar').not.toEqual([]);
        return (await Promise.all(barra.map(destinoDe))).filter((destino) => !vistas.has(destino));
      },
    });
  },
});
