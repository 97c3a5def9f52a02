/*
 * Starts the real program as a child process, signs in through the page it serves, and checks that
 * stopping it frees both ports. The ports are looked for beforehand and handed over in the
 * environment, and the program's output tells when it is ready.
 */
import { spawn } from 'node:child_process';
import { createConnection, createServer } from 'node:net';

import { boton } from './support/locators';
import { expect, test } from './support/test';

/** Below the ports that the system hands out by itself: another journey's server could be given the same one. */
const freePort = (port: number) =>
  new Promise<number>((resolve) => {
    // A port that is taken passes the search on to the next. The server is closed before the
    // number is given out, so that the program can listen there.
    const server = createServer();
    server.once('error', () => resolve(freePort(port + 1)));
    server.listen(port, () => server.close(() => resolve(port)));
  });

const answers = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createConnection({ port, host: 'localhost' });
    probe.once('connect', () => resolve(true)).once('error', () => resolve(false));
    probe.once('connect', () => probe.destroy());
  });

test('`npm start` brings the app with its platform, and ends both', async ({ page }) => {
  test.setTimeout(300_000);
  const [web, platform] = [await freePort(24_010), await freePort(24_110)];
  const program = spawn(process.execPath, ['scripts/start.mjs'], {
    env: { ...process.env, KOVRI_WEB_PORT: String(web), KOVRI_PLATFORM_PORT: String(platform) },
  });
  let said = '';
  for (const stream of [program.stdout, program.stderr]) stream.on('data', (text) => (said += text));
  // Listened for from the start, as an early exit would otherwise go unnoticed.
  const ended = new Promise((resolve) => program.once('exit', resolve));
  try {
    // If the program dies early, the race ends at once and the next check fails without the long
    // wait.
    await Promise.race([ended, expect.poll(() => said, { timeout: 280_000 }).toContain('Ctrl+C')]);
    expect(said).toContain('alumna@kovri.test');

    await page.goto(`http://localhost:${web}`);
    await page.getByLabel('Email').fill('profesor@kovri.test');
    await page.getByLabel('Contraseña').fill('kovri');
    await boton(page, 'Iniciar sesión').click();
    await expect(page).toHaveURL(/\/resumen$/);
  } finally {
    program.kill();
  }
  await ended;
  await expect.poll(async () => [await answers(web), await answers(platform)]).toEqual([false, false]);
});
