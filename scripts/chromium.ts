import { existsSync } from 'node:fs';
import path from 'node:path';

// The headless shell draws no browser around the page: the journeys take half the time in it.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const MAC = ['Google Chrome', 'Chromium'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

/** The machine's own Chromium: KOVRI_CHROMIUM when it is set, else the first one on the PATH. */
export function findChromium(): string | undefined {
  if (process.env.KOVRI_CHROMIUM) return process.env.KOVRI_CHROMIUM;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name)));
  return [...onPath, ...MAC].find((file) => existsSync(file));
}
