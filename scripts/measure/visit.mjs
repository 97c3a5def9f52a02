import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { needChromium, needPackages } from '../setup.mjs';

const READY = 'Iniciar sesión';

await needPackages();
await needChromium();
const { chromium } = await import('@playwright/test');
const { tsImport } = await import('tsx/esm/api');
const { findChromium } = await tsImport('../chromium.ts', import.meta.url);
const { serveWeb } = await tsImport('../serveWeb.ts', import.meta.url);

export const sum = (numbers) => numbers.reduce((total, one) => total + one, 0);
export const zipped = (files) => sum(files.map((file) => gzipSync(file).length));
export const kB = (bytes) => `${Math.round(bytes / 1000)} kB`;

export const openBrowser = () => chromium.launch({ executablePath: findChromium() });

/** Serves an exported web build until this program ends, and gives its address. */
export async function serve(folder) {
  const server = serveWeb(folder);
  await new Promise((resolve) => server.listen(0, resolve));
  return `http://localhost:${server.address().port}`;
}

/** Opens a page as a first visitor does: the scripts it loads, their size, and when its text is painted. */
export async function visit(browser, url, slower = 1) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'es-ES' });
  const scripts = new Map();
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.set(path.basename(response.url()), response.body());
  });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slower });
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
  const script = zipped(await Promise.all(scripts.values()));
  await page.close();
  return { painted, script, names: [...scripts.keys()].map(decodeURIComponent) };
}
