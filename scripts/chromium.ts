import { existsSync } from 'node:fs';
import path from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The machine's own Chromium: KOVRI_CHROMIUM when it is set, else the first one on the PATH. */
export function findChromium(): string | undefined {
  if (process.env.KOVRI_CHROMIUM) return process.env.KOVRI_CHROMIUM;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find((file) =>
    existsSync(file),
  );
}
