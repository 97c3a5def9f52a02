// What the app costs a cheap phone, beside an almost empty page of the same stack: `npm run measure`.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { packaged, root, run } from '../programs.mjs';
import { giveUp } from '../setup.mjs';
import { inUse } from './inUse.mjs';
import { LIMIT, newcomers, record, WITH_CONTENTS } from './loginFiles.mjs';
import { kB, median, openBrowser, serve, sum, visit, zipped } from './visit.mjs';

/**
 * An odd count gives the median a true middle: of 7 sorted times it takes index 3, the fourth.
 */
const ROUNDS = 7;
const SLOWER = 4;
/**
 * In bytes as they lie on disk, not zipped, unlike the script limit.
 */
const BYTECODE = 9_000_000;

/**
 * Runs one Expo export in `cwd` and gives the path of its output. Each platform becomes its own
 * `--platform` pair, and `settings` is spread last, so it wins over the defaults.
 */
async function build(name, { cwd = root, folder = 'dist', platforms = ['web'], settings }) {
  console.log(`Building ${name}…`);
  const options = platforms.flatMap((one) => ['--platform', one]);
  const env = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings };
  const { code, output } = await run(...packaged('expo', 'export', '--output-dir', folder, ...options), {
    env,
    cwd,
  });
  if (code !== 0) giveUp(`${name} could not be built: the lines above say why.`, output);
  return path.join(cwd, folder);
}

const filesOf = (folder, end) =>
  readdirSync(folder, { recursive: true })
    .filter((file) => file.endsWith(end))
    .map((file) => readFileSync(path.join(folder, file)));

/**
 * `WITH_CONTENTS` has this build write the list that `newcomers` and `record` read at the end; the
 * Android export supplies the `.hbc` files.
 */
const app = await build('the app', { platforms: ['web', 'android'], settings: WITH_CONTENTS });
// This build can be any edition, and talk to a local platform.
const steered = await build('the app of the journeys', {
  folder: 'dist-e2e',
  settings: { KOVRI_JOURNEYS: '1' },
});
/**
 * Its own `cwd` keeps this `dist` apart from the app's.
 */
const empty = await build('an almost empty page', { cwd: path.join(root, 'scripts/measure/empty') });

const browser = await openBrowser();
/**
 * The order counts: the app is read below as `sites[0]` and the empty page as `sites[1]`.
 */
const sites = [
  { folder: app, url: `${await serve(app)}/login`, visits: [] },
  { folder: empty, url: await serve(empty), visits: [] },
];
console.log(`Opening each ${ROUNDS} times…`);
// In turns, so that whatever else the machine does befalls both.
for (let round = 0; round < ROUNDS; round += 1)
  for (const { url, visits } of sites) visits.push(await visit(browser, url, SLOWER));
console.log('Opening the editions, changing tabs, dragging and scrolling…');
const use = await inUse({ browser, site: await serve(steered), empty: sites[1].url, slower: SLOWER });
await browser.close();

/**
 * The script size comes from the first visit alone, the paint time is the median of all visits,
 * and `total` also counts scripts that the login never loads.
 */
const [login, bare] = sites.map(({ folder, visits }) => ({
  script: visits[0].script,
  total: zipped(filesOf(folder, '.js')),
  painted: median(visits.map(({ painted }) => painted)),
}));
const bytecode = sum(filesOf(app, '.hbc').map(({ length }) => length));
const ms = (time) => `${Math.round(time)} ms`;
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
    ms(login.painted),
    ms(bare.painted),
    login.painted / bare.painted,
  ],
  [`Android bytecode (at most ${kB(BYTECODE)})`, kB(bytecode), '', ''],
  [''],
  [`signed in, processor ${SLOWER} times slower`, 'the app', 'empty page', 'ratio'],
  ...use.homes.map(({ edition, home, bare }) => [`home of ${edition}`, ms(home), ms(bare), home / bare]),
  ...use.times.map(([what, time]) => [what, ms(time)]),
];
console.log();
// Only the ratios are numbers and get two decimals, 1.5 as `1.50`; strings have no `toFixed` and
// pass as they are.
for (const [what, ...cells] of rows)
  console.log(what.padEnd(46) + cells.map((cell) => (cell.toFixed?.(2) ?? cell).padStart(14)).join(''));

const [{ names }] = sites[0].visits;
// A login over the limit is never recorded, so the list of known files stays one that fitted.
if (login.script > LIMIT) console.log(`\n${newcomers(names)}`);
else if (process.argv.includes('--record')) record(names);
// Times are only printed: the two sizes alone decide the exit code.
process.exit(login.script > LIMIT || bytecode > BYTECODE ? 1 : 0);
