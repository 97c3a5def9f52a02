// What the app costs a cheap phone, beside an almost empty page of the same stack: `npm run measure`.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { packaged, root, run } from '../programs.mjs';
import { giveUp } from '../setup.mjs';
import { LIMIT, newcomers, record, WITH_CONTENTS } from './loginFiles.mjs';
import { kB, openBrowser, serve, sum, visit, zipped } from './visit.mjs';

const ROUNDS = 7;
const SLOWER = 4;

async function build(name, cwd, ...platforms) {
  console.log(`Building ${name}…`);
  const options = platforms.flatMap((one) => ['--platform', one]);
  const env = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...(cwd === root && WITH_CONTENTS) };
  const { code, output } = await run(...packaged('expo', 'export', ...options), { env, cwd });
  if (code !== 0) giveUp(`${name} could not be built: the lines above say why.`, output);
  return path.join(cwd, 'dist');
}

const filesOf = (folder, end) =>
  readdirSync(folder, { recursive: true })
    .filter((file) => file.endsWith(end))
    .map((file) => readFileSync(path.join(folder, file)));

const app = await build('the app', root, 'web', 'android');
const empty = await build('an almost empty page', path.join(root, 'scripts/measure/empty'), 'web');

const browser = await openBrowser();
const sites = [
  { folder: app, url: `${await serve(app)}/login`, visits: [] },
  { folder: empty, url: await serve(empty), visits: [] },
];
console.log(`Opening each ${ROUNDS} times…`);
// In turns, so that whatever else the machine does befalls both.
for (let round = 0; round < ROUNDS; round += 1)
  for (const { url, visits } of sites) visits.push(await visit(browser, url, SLOWER));
await browser.close();

const median = (numbers) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
const [login, bare] = sites.map(({ folder, visits }) => ({
  script: visits[0].script,
  total: zipped(filesOf(folder, '.js')),
  painted: median(visits.map(({ painted }) => painted)),
}));
const rows = [
  ['', 'login screen', 'empty page', 'ratio'],
  [
    `script it needs (gzip, at most ${kB(LIMIT)})`,
    kB(login.script),
    kB(bare.script),
    login.script / bare.script,
  ],
  ['all web script (gzip)', kB(login.total), kB(bare.total), login.total / bare.total],
  [
    `painted, processor ${SLOWER} times slower`,
    `${Math.round(login.painted)} ms`,
    `${Math.round(bare.painted)} ms`,
    login.painted / bare.painted,
  ],
  ['Android bytecode', kB(sum(filesOf(app, '.hbc').map(({ length }) => length))), '', ''],
];
console.log();
for (const [what, ...cells] of rows)
  console.log(what.padEnd(42) + cells.map((cell) => (cell.toFixed?.(2) ?? cell).padStart(14)).join(''));

const [{ names }] = sites[0].visits;
if (login.script > LIMIT) console.log(`\n${newcomers(names)}`);
else if (process.argv.includes('--record')) record(names);
process.exit(login.script > LIMIT ? 1 : 0);
