import { execFile } from 'node:child_process';
import { devNull } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';

import { expect, test } from './test';

const COMPILER = path.join(
  path.dirname(require.resolve('hermes-compiler/package.json')),
  'hermesc',
  process.platform === 'darwin' ? 'osx-bin' : 'linux64-bin',
  'hermesc',
);

/** Some libraries use them in browsers alone, or look first whether they are there. */
const NOT_NEEDED = [
  'DOMException',
  'FinalizationRegistry',
  'Image',
  'REACT_NAVIGATION_DEVTOOLS',
  'ResizeObserver',
];

test("the phones' engine can read the script, which uses no global that they lack", async ({
  file,
  phoneWith,
}) => {
  const phone = await phoneWith('pumo-app');
  phone.open();
  await phone.see('Iniciar sesión');
  const { stderr } = await promisify(execFile)(COMPILER, ['-emit-binary', '-O', '-out', devNull, file], {
    maxBuffer: 2 ** 28,
  });
  const used = [...stderr.matchAll(/the variable "(\w+)" was not declared/g)].map(([, name]) => name!);
  expect(used).toContain('setTimeout');
  expect(used.filter((name) => !phone.has(name) && !NOT_NEEDED.includes(name))).toEqual([]);
});
