import os from 'node:os';

import { packaged, run } from './programs.mjs';
import { needChromium, needPackages } from './setup.mjs';

const exported = (folder, ...platforms) =>
  packaged('expo', 'export', '--output-dir', folder, ...platforms.flatMap((one) => ['--platform', one]));

// The types of the routes are made from the files in src/app; without them a wrong route passes.
const FIRST = [['route types', packaged('expo', 'customize', 'tsconfig.json')]];
const CHECKS = [
  ['web build', exported('dist-e2e', 'web'), { KOVRI_JOURNEYS: '1' }],
  ['lint', packaged('eslint', '.', '--max-warnings', '0')],
  ['unit tests', packaged('jest')],
  ['types, phone', packaged('tsc', '--noEmit')],
  ['types, browser', packaged('tsc', '--noEmit', '-p', 'tsconfig.web.json')],
  ['format', packaged('prettier', '--check', '.')],
];
// Slow, and seldom broken by one change: the continuous integration runs them.
const PHONES = [
  ['bundles of all platforms', exported('dist', 'android', 'ios', 'web')],
  ['native projects', packaged('tsx', 'scripts/prebuildAll.ts')],
];
if (process.argv.includes('--phones')) CHECKS.unshift(...PHONES);
// The browsers have the machine to themselves.
const LAST = [['journeys', packaged('playwright', 'test')]];

await needPackages();
await needChromium();

const memory = Math.min(os.totalmem(), process.constrainedMemory() || Infinity) / 2 ** 30;
const lanes = Math.max(1, Math.min(4, Math.floor(os.availableParallelism() / 2), Math.floor(memory / 3)));
const failed = [];

async function check([name, line, env]) {
  const begun = Date.now();
  const { code, output } = await run(...line, {
    env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
  });
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - begun) / 1000)} s)`);
  if (code === 0) return;
  failed.push(name);
  console.log(`${output}\n`);
}

for (const steps of [FIRST, CHECKS, LAST]) {
  const waiting = [...steps];
  const lane = async () => {
    while (waiting.length > 0) await check(waiting.shift());
  };
  await Promise.all(Array.from({ length: lanes }, lane));
}

const count = FIRST.length + CHECKS.length + LAST.length;
if (failed.length > 0) console.log(`Failed: ${failed.join(', ')}. What each printed stands above.`);
console.log(`${count - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length === 0 ? 0 : 1);
