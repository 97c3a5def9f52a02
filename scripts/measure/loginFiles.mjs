import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { root } from '../programs.mjs';

/** Of the script that the login screen needs, zipped. */
export const LIMIT = 420_000;

/** A web build with these settings writes down what each of its scripts holds (scripts/webChunks.js). */
export const WITH_CONTENTS = { WEB_SCRIPT_CONTENTS: path.join(root, '.cache/web-scripts.json') };

/** What the login held when somebody last found it small. It only explains a failure: nothing fails by this list. */
const RECORD = path.join(import.meta.dirname, 'loginFiles.txt');

/** A file of ours, a whole package, or what the bundler makes up (polyfills, the table of routes). */
function unitOf(file) {
  if (/[\0?]/.test(file)) return 'bundler';
  return /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file)?.[1] ?? file;
}

/** The files and packages in these scripts, each with its bytes and with those among them that import it. */
function unitsIn(scripts) {
  const contents = JSON.parse(readFileSync(WITH_CONTENTS.WEB_SCRIPT_CONTENTS, 'utf8'));
  const modules = new Map(scripts.flatMap((name) => contents[name] ?? []).map((one) => [one.file, one]));
  const units = new Map();
  for (const { file, bytes, importers } of modules.values()) {
    const name = unitOf(file);
    const unit = units.get(name) ?? { name, bytes: 0, importers: new Set() };
    unit.bytes += bytes;
    for (const importer of importers)
      if (modules.has(importer) && unitOf(importer) !== name) unit.importers.add(unitOf(importer));
    units.set(name, unit);
  }
  return [...units.values()];
}

export function record(scripts) {
  const names = unitsIn(scripts).map(({ name }) => name);
  writeFileSync(RECORD, `${names.sort().join('\n')}\n`);
}

/** What has come into these scripts since the record, the largest first, and where the known files let it in. */
export function newcomers(scripts) {
  const known = new Set(readFileSync(RECORD, 'utf8').split('\n'));
  const fresh = unitsIn(scripts)
    .filter(({ name }) => !known.has(name))
    .sort((a, b) => b.bytes - a.bytes);
  if (fresh.length === 0)
    return 'No file has come in since the last record: those that were there have grown.';
  const line = ({ name, bytes, importers }) => {
    const by = [...importers].find((importer) => known.has(importer)) ?? [...importers][0];
    return `${(bytes / 1000).toFixed(1).padStart(7)} kB  ${name}${by ? `  ← ${by}` : ''}`;
  };
  const isDoor = ({ importers }) => importers.size === 0 || [...importers].some((one) => known.has(one));
  return [
    'Came in since the last record (sizes before zipping):',
    ...fresh.filter(isDoor).map(line),
    'And with them:',
    ...fresh.filter((unit) => !isDoor(unit)).map(line),
    'Load it on use (`lazyComponent`, `import()`). `npm run measure -- --record` takes a new record.',
  ].join('\n');
}
