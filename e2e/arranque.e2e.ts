import { spawn } from 'node:child_process';
import { type AddressInfo, createConnection, createServer } from 'node:net';

import { expect, test } from './support/test';

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(port));
    });
  });

const answers = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createConnection({ port, host: 'localhost' });
    probe.once('connect', () => resolve(true)).once('error', () => resolve(false));
    probe.once('connect', () => probe.destroy());
  });

test('`npm start` brings the app with its platform, and ends both', async ({ page }) => {
  test.setTimeout(300_000);
  const [web, platform] = [await freePort(), await freePort()];
  const program = spawn(process.execPath, ['scripts/start.mjs'], {
    env: { ...process.env, KOVRI_WEB_PORT: String(web), KOVRI_PLATFORM_PORT: String(platform) },
  });
  let said = '';
  for (const stream of [program.stdout, program.stderr]) stream.on('data', (text) => (said += text));
  const ended = new Promise((resolve) => program.once('exit', resolve));
  try {
    await Promise.race([ended, expect.poll(() => said, { timeout: 280_000 }).toContain('Ctrl+C')]);
    expect(said).toContain('alumna@kovri.test');

    await page.goto(`http://localhost:${web}`);
    await page.getByLabel('Email').fill('profesor@kovri.test');
    await page.getByLabel('Contraseña').fill('kovri');
    await page.getByRole('button', { name: 'Iniciar sesión' }).click();
    await expect(page).toHaveURL(/\/resumen$/);
  } finally {
    program.kill();
  }
  await ended;
  await expect.poll(async () => [await answers(web), await answers(platform)]).toEqual([false, false]);
});
