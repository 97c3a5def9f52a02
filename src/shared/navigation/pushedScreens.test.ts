import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';

import { HOLD_INPUT, SHOW_ONLY } from './pushedScreens';

const APP = path.join(__dirname, '../../app');

/** The names of all screens but tabs, each as the stack of its nearest layout knows it. */
function pushed(folder = APP, layout = APP): string[] {
  const stack = existsSync(path.join(folder, '_layout.tsx')) ? folder : layout;
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const file = path.join(folder, entry.name);
    if (entry.isDirectory()) return entry.name === '(tabs)' ? [] : pushed(file, stack);
    if (/^(_layout|\+|galeria)/.test(entry.name)) return [];
    return [path.relative(stack, file).replace(/\.tsx$/, '')];
  });
}

it('every screen that opens above others is known to hold input, or to hold none', () => {
  expect([...HOLD_INPUT, ...SHOW_ONLY].sort()).toEqual(pushed().sort());
});
