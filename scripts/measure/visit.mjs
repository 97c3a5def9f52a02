import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { needChromium, needPackages } from '../setup.mjs';

const READY = 'Iniciar sesión';

await needPackages();
await needChromium();
const { chromium } = await import('@playwright/test');
const { tsImport } = await import('tsx/esm/api');

/** A TypeScript file, by its path from this folder. */
export const load = (file) => tsImport(file, import.meta.url);

const { findChromium } = await load('../chromium.ts');
const { serveWeb } = await load('../serveWeb.ts');

export const sum = (numbers) => numbers.reduce((total, one) => total + one, 0);
export const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
export const zipped = (files) => sum(files.map((file) => gzipSync(file).length));
export const kB = (bytes) => `${Math.round(bytes / 1000)} kB`;

export const openBrowser = () => chromium.launch({ executablePath: findChromium() });

/** Serves an exported web build until this program ends, and gives its address. */
export async function serve(folder) {
  const server = serveWeb(folder);
  await new Promise((resolve) => server.listen(0, resolve));
  return `http://localhost:${server.address().port}`;
}

export async function slowDown(page, rate) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

/** Opens an address, and gives the milliseconds until a text is painted there. */
export async function paintedAt(page, url, text) {
  await page.addInitScript((sought) => {
    const look = () => {
      if (!document.body?.textContent.includes(sought)) return requestAnimationFrame(look);
      requestAnimationFrame(() => setTimeout(() => (window.paintedAt = performance.now())));
    };
    look();
  }, text);
  await page.goto(url);
  return (await page.waitForFunction(() => window.paintedAt, null, { timeout: 60_000 })).jsonValue();
}

/** Opens a page as a first visitor does: the scripts it loads, their size, and when its text is painted. */
export async function visit(browser, url, slower = 1) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'es-ES' });
  const scripts = new Map();
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.set(path.basename(response.url()), response.body());
  });
  await slowDown(page, slower);
  const painted = await paintedAt(page, url, READY);
  await page.waitForLoadState('networkidle');
  const script = zipped(await Promise.all(scripts.values()));
  await page.close();
  return { painted, script, names: [...scripts.keys()].map(decodeURIComponent) };
}
