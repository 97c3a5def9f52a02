import { createConnection } from 'node:net';

import { begin, packaged } from './programs.mjs';
import { giveUp, needPackages } from './setup.mjs';

function portOf(setting, usual) {
  const port = Number(process.env[setting] ?? usual);
  return port > 0 && port < 65536
    ? port
    : giveUp(`${setting} is "${process.env[setting]}", which is no port.`);
}
const web = portOf('KOVRI_WEB_PORT', 8081);
const platform = portOf('KOVRI_PLATFORM_PORT', 4010);

const answers = (port) =>
  new Promise((resolve) => {
    const probe = createConnection({ port, host: 'localhost' });
    probe.once('connect', () => {
      probe.destroy();
      resolve(true);
    });
    probe.once('error', () => resolve(false));
  });

for (const [port, setting] of [
  [web, 'KOVRI_WEB_PORT'],
  [platform, 'KOVRI_PLATFORM_PORT'],
]) {
  if (await answers(port))
    giveUp(`Port ${port} is in use: end what runs there, or set ${setting} to another one.`);
}
await needPackages();

const { tsImport } = await import('tsx/esm/api');
const { APP_VARIANTS } = await tsImport('../src/shared/edition/appVariants.ts', import.meta.url);
const [edition] = process.argv.slice(2);
if (edition && !APP_VARIANTS[edition])
  giveUp(`There is no edition "${edition}": choose one of ${Object.keys(APP_VARIANTS).join(', ')}.`);
const [KOVRI_BRAND, KOVRI_FLAVOR] = APP_VARIANTS[edition] ?? [];

console.log('Starting…');
// With it, a change in the code would not reach the page.
delete process.env.CI;
const env = {
  ...(edition && { KOVRI_BRAND, KOVRI_FLAVOR }),
  KOVRI_PLATFORM_PORT: String(platform),
  KOVRI_WEB_URL: process.env.KOVRI_WEB_URL ?? `http://localhost:${platform}`,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};
let early = '';
let ready = false;
for (const [what, line] of [
  ['local platform', packaged('tsx', 'watch', '--clear-screen=false', 'fake-api/main.ts')],
  ['app', packaged('expo', 'start', '--port', String(web))],
]) {
  const program = begin(...line, { env });
  for (const stream of [program.stdout, program.stderr])
    stream.on('data', (text) => (ready ? process.stdout.write(text) : (early += text)));
  program.once('close', () => giveUp(`The ${what} has ended: the lines above say why.`, early));
}

const until = async (condition) => {
  while (!(await condition())) await new Promise((resolve) => setTimeout(resolve, 200));
};
await until(() => answers(platform));
await until(() => answers(web));

// The first visitor should not wait for the build, nor be the first to hear that it fails.
const page = await (await fetch(`http://localhost:${web}/`)).text();
const script = /<script src="([^"]+)"/.exec(page)?.[1];
const built = script && (await fetch(new URL(script, `http://localhost:${web}`)));
await built?.arrayBuffer();
if (!built?.ok)
  console.log(`${early}\nThe app does not build yet: the lines above say why. It will once that is mended.`);
ready = true;

const { people } = await tsImport('../fake-api/people.ts', import.meta.url);
const { CODIGO_KIOSKO } = await tsImport('../fake-api/areas/fichaje/demo.ts', import.meta.url);
const accounts = people().map((person) => `  ${person.email.padEnd(24)} ${person.hint}`);
console.log(`
The app:      http://localhost:${web}
The platform: http://localhost:${platform} (fake-api/switches.ts tells how to make it fail)

Demo accounts (the password is always "kovri"):
${accounts.join('\n')}

The kiosk:    http://localhost:${web}/emparejar (device code: ${CODIGO_KIOSKO})

Ctrl+C ends both.
`);
