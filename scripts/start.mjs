import { spawn } from 'node:child_process';
import { createConnection } from 'node:net';

import { giveUp, needNode, needPackages, root } from './setup.mjs';

const WEB = Number(process.env.KOVRI_WEB_PORT ?? 8081);
const PLATFORM = Number(process.env.KOVRI_PLATFORM_PORT ?? 4010);

const inUse = (port) =>
  new Promise((resolve) => {
    const probe = createConnection({ port, host: 'localhost' });
    probe.once('connect', () => resolve(true) || probe.destroy());
    probe.once('error', () => resolve(false));
  });

needNode();
for (const [port, setting] of [
  [WEB, 'KOVRI_WEB_PORT'],
  [PLATFORM, 'KOVRI_PLATFORM_PORT'],
]) {
  if (await inUse(port))
    giveUp(`Port ${port} is in use: end what runs there, or set ${setting} to another one.`);
}
await needPackages();

const env = {
  ...process.env,
  KOVRI_PLATFORM_PORT: String(PLATFORM),
  KOVRI_WEB_URL: process.env.KOVRI_WEB_URL ?? `http://localhost:${PLATFORM}`,
};
const programs = [
  spawn('npx', ['tsx', 'watch', 'fake-api/main.ts'], {
    cwd: root,
    env,
    stdio: ['ignore', 'inherit', 'inherit'],
  }),
  spawn('npx', ['expo', 'start', '--web', '--port', String(WEB)], {
    cwd: root,
    env: { BROWSER: 'none', ...env },
    stdio: ['inherit', 'inherit', 'inherit'],
  }),
];
const endAll = (code) => {
  programs.forEach((program) => program.kill());
  process.exit(code);
};
programs.forEach((program) => program.once('exit', (code) => endAll(code ?? 0)));
process.once('SIGINT', () => endAll(0));
process.once('SIGTERM', () => endAll(0));

while (!(await inUse(WEB)) || !(await inUse(PLATFORM)))
  await new Promise((resolve) => setTimeout(resolve, 300));
const { people } = await import('tsx/esm/api').then(({ tsImport }) =>
  tsImport('../fake-api/people.ts', import.meta.url),
);
const accounts = people().map((person) => `  ${person.email.padEnd(24)} ${person.hint}`);
console.log(`
The app:      http://localhost:${WEB}
The platform: http://localhost:${PLATFORM}

Demo accounts (the password is always "kovri"):
${accounts.join('\n')}
`);
