// What the app costs a cheap phone, beside an almost empty page of the same stack: `npm run measure`.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { packaged, root, run } from '../programs.mjs';
import { giveUp, needChromium, needPackages } from '../setup.mjs';

const ROUNDS = 7;
const SLOWER = 4;
const READY = 'Iniciar sesión';

await needPackages();
await needChromium();
const { chromium } = await import('@playwright/test');
const { tsImport } = await import('tsx/esm/api');
const { findChromium } = await tsImport('../chromium.ts', import.meta.url);
const { serveWeb } = await tsImport('../serveWeb.ts', import.meta.url);

async function build(name, cwd, ...platforms) {
  console.log(`Building ${name}…`);
  const options = platforms.flatMap((one) => ['--platform', one]);
  const env = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const { code, output } = await run(...packaged('expo', 'export', ...options), { env, cwd });
  if (code !== 0) giveUp(`${name} could not be built: the lines above say why.`, output);
  return path.join(cwd, 'dist');
}

const filesOf = (folder, end) =>
  readdirSync(folder, { recursive: true })
    .filter((file) => file.endsWith(end))
    .map((file) => readFileSync(path.join(folder, file)));
const sum = (numbers) => numbers.reduce((total, one) => total + one, 0);
const zipped = (files) => sum(files.map((file) => gzipSync(file).length));

/** Opens a page as a first visitor does: the scripts it loads, and when its text is painted. */
async function visit(browser, url) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'es-ES' });
  const scripts = [];
  page.on('response', (response) => response.url().endsWith('.js') && scripts.push(response.body()));
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.addInitScript((text) => {
    const look = () => {
      if (!document.body?.textContent.includes(text)) return requestAnimationFrame(look);
      requestAnimationFrame(() => setTimeout(() => (window.paintedAt = performance.now())));
    };
    look();
  }, READY);
  await page.goto(url);
  const painted = await (
    await page.waitForFunction(() => window.paintedAt, null, { timeout: 60_000 })
  ).jsonValue();
  await page.waitForLoadState('networkidle');
  const script = zipped(await Promise.all(scripts));
  await page.close();
  return { painted, script };
}

const app = await build('the app', root, 'web', 'android');
const empty = await build('an almost empty page', path.join(root, 'scripts/measure/empty'), 'web');

const browser = await chromium.launch({ executablePath: findChromium() });
const sites = [
  { folder: app, address: '/login', visits: [] },
  { folder: empty, address: '/', visits: [] },
];
for (const site of sites) {
  site.server = serveWeb(site.folder);
  await new Promise((resolve) => site.server.listen(0, resolve));
}
console.log(`Opening each ${ROUNDS} times…`);
// In turns, so that whatever else the machine does befalls both.
for (let round = 0; round < ROUNDS; round += 1)
  for (const { server, address, visits } of sites)
    visits.push(await visit(browser, `http://localhost:${server.address().port}${address}`));
await browser.close();

const median = (numbers) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
const kB = (bytes) => `${Math.round(bytes / 1000)} kB`;
const [login, bare] = sites.map(({ folder, visits }) => ({
  script: visits[0].script,
  total: zipped(filesOf(folder, '.js')),
  painted: median(visits.map(({ painted }) => painted)),
}));
const rows = [
  ['', 'login screen', 'empty page', 'ratio'],
  ['script it needs (gzip, at most 450 kB)', kB(login.script), kB(bare.script), login.script / bare.script],
  ['all web script (gzip)', kB(login.total), kB(bare.total), login.total / bare.total],
  [
    `painted, processor ${SLOWER} times slower`,
    `${Math.round(login.painted)} ms`,
    `${Math.round(bare.painted)} ms`,
    login.painted / bare.painted,
  ],
  ['Android bytecode', kB(sum(filesOf(app, '.hbc').map(({ length }) => length))), '', ''],
];
console.log();
for (const [what, ...cells] of rows)
  console.log(what.padEnd(42) + cells.map((cell) => (cell.toFixed?.(2) ?? cell).padStart(14)).join(''));
process.exit(0);
