// How the app answers once somebody is signed in: each edition's home, a tab shown before, a drag and two long lists.
import { load, median, paintedAt, slowDown, visit } from './visit.mjs';

const { App, NOW, Platform, fill } = await load('./stage.ts');

const ROUNDS = 3;

/** Who is signed in, and a text that only their home has. */
const HOMES = {
  'pumo-aula': ['alumna', 'Para entrenar'],
  'pumo-pro': ['profesor', 'impartidas'],
  'pumo-app': ['oficina', 'Citas de gestoría hoy'],
  'tesk-pro': ['profesor', 'impartidas'],
  'tesk-app': ['oficina', 'Crear contacto'],
  'tesk-class': ['alumna', 'Para entrenar'],
  'tesk-finance': ['finanzas', 'Ingresos'],
};

/** The journeys' day, by `Date` alone: Playwright's clock would take over the timers and frames that are measured. */
function startOn(instant) {
  const shift = instant - Date.now();
  window.Date = class extends Date {
    constructor(...given) {
      super(...(given.length > 0 ? given : [window.Date.now()]));
    }
    static now = () => super.now() + shift;
  };
}

/** From a tap on a tab to the frame that shows it. */
const showTab = (tab) =>
  tab.evaluate(
    (element) =>
      new Promise((resolve) => {
        const begun = performance.now();
        const look = () =>
          element.getAttribute('aria-selected') === 'true'
            ? setTimeout(() => resolve(performance.now() - begun))
            : requestAnimationFrame(look);
        element.click();
        requestAnimationFrame(look);
      }),
  );

async function longestFrame(page, gesture) {
  await page.evaluate(() => {
    let last = performance.now();
    window.longest = 0;
    const frame = () => {
      window.longest = Math.max(window.longest, performance.now() - last);
      last = performance.now();
      requestAnimationFrame(frame);
    };
    requestAnimationFrame(frame);
  });
  await gesture();
  return page.evaluate(() => window.longest);
}

/** What a screen still loads or moves after it has come up is no part of the next measure. */
const rest = (page) => page.waitForTimeout(1500);

export async function inUse({ browser, site, empty, slower }) {
  const platform = await new Platform(() => NOW).listen();

  async function as(edition, person, identidad, work) {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      locale: 'es-ES',
      timezoneId: 'Europe/Madrid',
    });
    const page = await context.newPage();
    await page.addInitScript(startOn, NOW.getTime());
    await new App(page, platform, site).prepare({ edition, as: `${person}@kovri.test`, identidad });
    await slowDown(page, slower);
    const result = await work(page);
    await context.close();
    return result;
  }

  const homes = [];
  for (const [edition, [person, text]] of Object.entries(HOMES)) {
    const [home, bare] = [[], []];
    for (let round = 0; round < ROUNDS; round += 1) {
      home.push(await as(edition, person, undefined, (page) => paintedAt(page, site, text)));
      bare.push((await visit(browser, empty, slower)).painted);
    }
    homes.push({ edition, home: median(home), bare: median(bare) });
  }

  const slowestTab = (edition) =>
    as(edition, HOMES[edition][0], undefined, async (page) => {
      await paintedAt(page, site, HOMES[edition][1]);
      const [first, ...others] = await page.locator('a[role=tab]').all();
      const times = new Map([...others, first].map((tab) => [tab, []]));
      for (let round = 0; round <= ROUNDS; round += 1)
        for (const [tab, taken] of times) {
          await rest(page);
          taken.push(await showTab(tab));
        }
      return Math.max(...[...times.values()].map((taken) => median(taken.slice(1))));
    });

  const times = [];
  for (const edition of ['pumo-aula', 'pumo-pro', 'pumo-app', 'tesk-finance'])
    times.push([`slowest tab shown before, ${edition}`, await slowestTab(edition)]);

  fill(platform);

  const drag = await as('pumo-pro', 'varios', 'profesor', async (page) => {
    await page.goto(`${site}/agenda`);
    const block = page.getByRole('button', { name: /^11 / }).nth(2);
    await block.hover();
    await rest(page);
    const { x, y } = await block.boundingBox();
    await page.mouse.down();
    await rest(page);
    const frame = await longestFrame(page, () => page.mouse.move(x - 40, y + 200, { steps: 60 }));
    if ((await block.boundingBox()).y < y + 100) throw new Error('The class did not follow the drag');
    return frame;
  });
  times.push(['longest frame: a drag among 60 classes', drag]);

  /** The app asks for a first page only: the platform is asked for all of them in its place. */
  const scroll = (edition, person, address, row) =>
    as(edition, person, undefined, async (page) => {
      await page.route(/[?&]limit=\d+$/, (route) => route.continue({ url: `${route.request().url()}00` }));
      await page.goto(site + address);
      const first = page.getByText(row, { exact: false }).first();
      await first.hover();
      const before = await first.textContent();
      await rest(page);
      const frame = await longestFrame(page, async () => {
        for (let step = 0; step < 100; step += 1) await page.mouse.wheel(0, 60);
      });
      if (await page.getByText(before, { exact: true }).isVisible())
        throw new Error(`${address} did not scroll`);
      return frame;
    });
  times.push([
    'longest frame: 2,000 contacts',
    await scroll('tesk-app', 'oficina', '/contactos', 'Persona '),
  ]);
  times.push(['longest frame: 300 invoices', await scroll('tesk-finance', 'finanzas', '/compras', 'X-')]);

  await platform.close();
  return { homes, times };
}
