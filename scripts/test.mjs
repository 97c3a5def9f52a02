import { needChromium, needNode, needPackages, run } from './setup.mjs';

const BUILD = ['expo', 'export', '--platform', 'web', '--output-dir', 'dist-e2e'];

const steps = [
  // The types of the routes are made from the files in src/app; without them a wrong route passes.
  ['route types', 'npx', ['expo', 'customize', 'tsconfig.json']],
  ['types, phone', 'npx', ['tsc', '--noEmit']],
  ['types, browser', 'npx', ['tsc', '--noEmit', '-p', 'tsconfig.web.json']],
  ['lint', 'npx', ['eslint', '.', '--max-warnings', '0']],
  ['format', 'npx', ['prettier', '--check', '.']],
  ['unit tests', 'npx', ['jest', '--silent']],
  ['web build', 'npx', BUILD, { KOVRI_JOURNEYS: '1' }],
  ['journeys', 'npx', ['playwright', 'test']],
];

needNode();
await needPackages();
await needChromium();

let failed = 0;
for (const [name, command, args, env = {}] of steps) {
  const begun = Date.now();
  const { code, output } = await run(command, args, { env: { CI: '1', ...env } });
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - begun) / 1000)} s)`);
  if (code !== 0) {
    failed += 1;
    console.log(output.trim().split('\n').slice(-80).join('\n'));
  }
}
console.log(`${steps.length - failed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
