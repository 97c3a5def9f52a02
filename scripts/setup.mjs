// What every command needs before it can begin. Plain Node.js, since nothing is installed yet on a fresh clone.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

export const root = path.resolve(
  import.meta.dirname ?? path.dirname(new URL(import.meta.url).pathname),
  '..',
);
const STAMP = path.join(root, 'node_modules', '.kovri-installed');

/** Ends the command in one sentence that says what to do. */
export function giveUp(sentence) {
  console.error(`\n✗ ${sentence}`);
  process.exit(1);
}

export function needNode() {
  const major = Number(process.versions.node.split('.')[0]);
  if (major < 20) giveUp(`Node.js ${process.versions.node} is too old: install version 20 or newer.`);
}

/** Runs a program and gives its exit code and all it printed. */
export function run(command, args, { env = {}, echo = false } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        output += chunk;
        if (echo) process.stdout.write(chunk);
      });
    }
    child.on('error', (error) => resolve({ code: 127, output: error.message }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** Installs the packages when the lock file is not the one they were installed from. */
export async function needPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(path.join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === lock) return;
  console.log('Installing packages…');
  const { code, output } = await run('npm', ['ci']);
  if (code !== 0) {
    console.error(output.trim().split('\n').slice(-15).join('\n'));
    giveUp(
      /ENOTFOUND|ECONNREFUSED|ETIMEDOUT|EAI_AGAIN|network/i.test(output)
        ? 'The packages could not be fetched: check the network and run the command again.'
        : 'The packages could not be installed: see the lines above.',
    );
  }
  writeFileSync(STAMP, lock);
}

const onPath = (name) => spawnSync('sh', ['-c', `command -v ${name}`]).status === 0;

/** The journeys run in the machine's own Chromium; where the package manager can bring one, it does. */
export async function needChromium() {
  if (process.env.KOVRI_CHROMIUM) {
    if (existsSync(process.env.KOVRI_CHROMIUM)) return;
    giveUp(
      `KOVRI_CHROMIUM names "${process.env.KOVRI_CHROMIUM}", which does not exist: correct it or unset it.`,
    );
  }
  if (['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'].some(onPath)) return;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium…');
    await run('apt-get', ['update']);
    const { code } = await run('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
      env: { DEBIAN_FRONTEND: 'noninteractive' },
    });
    if (code === 0) return;
  }
  giveUp('The browser journeys need Chromium: install it, or name one in KOVRI_CHROMIUM.');
}
