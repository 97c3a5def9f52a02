// What every command needs before it can begin. Plain Node.js, since nothing is installed yet on a fresh clone.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { root, run } from './programs.mjs';

const STAMP = path.join(root, 'node_modules', '.kovri-installed');
const NO_NETWORK = /ENOTFOUND|ECONNREFUSED|ETIMEDOUT|EAI_AGAIN|ENETUNREACH|ERR_SOCKET_TIMEOUT/;

/** Ends the command in one sentence that says what to do. */
export function giveUp(sentence, details = '') {
  console.error(`${details}\n✗ ${sentence}`.trimStart());
  process.exit(1);
}

/** Installs the packages when the lock file is not the one they were installed from. */
async function install() {
  const lock = createHash('sha256')
    .update(readFileSync(path.join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === lock) return;
  console.log('Installing packages, about a minute the first time…');
  const ping = await run('npm', ['ping', '--fetch-retries=0', '--fetch-timeout=10000']);
  if (ping.code === 127) giveUp('npm is missing: install it beside Node.js.');
  const offline = NO_NETWORK.test(ping.output);
  // Without a network, the packages that npm has kept from another time may still do.
  const { code, output } = await run('npm', ['ci', offline ? '--offline' : '--prefer-offline']);
  if (code !== 0 && (offline || NO_NETWORK.test(output)))
    giveUp('The packages could not be fetched: check the network and run the command again.');
  if (code !== 0) giveUp('The packages could not be installed: the lines above say why.', output);
  writeFileSync(STAMP, lock);
}

export async function needPackages() {
  await install();
  // `postinstall` has done it, unless npm was told to run no scripts or the copies were cleaned away since.
  await import('./copyFaceModel.mjs');
}

/** The journeys run in the machine's own Chromium; where the package manager can bring one, it does. */
export async function needChromium() {
  const { tsImport } = await import('tsx/esm/api');
  const { findChromium } = await tsImport('./chromium.ts', import.meta.url);
  const named = process.env.KOVRI_CHROMIUM;
  if (named && !existsSync(named))
    giveUp(`KOVRI_CHROMIUM names "${named}", which does not exist: correct it or unset it.`);
  if (findChromium()) return;
  if (process.getuid() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium…');
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update'], { env });
    const install = ['install', '-y', '--no-install-recommends', 'fonts-liberation'];
    for (const name of ['chromium-headless-shell', 'chromium'])
      if (!findChromium()) await run('apt-get', [...install, name], { env });
    if (findChromium()) return;
  }
  giveUp('The browser journeys need Chromium or Chrome: install one, or name it in KOVRI_CHROMIUM.');
}
