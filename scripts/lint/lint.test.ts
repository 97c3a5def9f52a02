/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const ROOT = path.resolve(__dirname, '../..');
/**
 * Inside the repository, so that `../../tsconfig.json` in the small project leads to the real one
 * and packages are found in the `node_modules` further up.
 */
const PROJECT = path.join(ROOT, '.cache/offending');

/** A small project of offences. Each line ends with the rule that must catch it; every other line must pass. */
const FILES: Record<string, string> = {
  'src/shared/api/rooms.ts': `
    import { agenda } from '@/features/agenda'; // kovri/rooms
    import { getItemAsync } from 'expo-secure-store'; // kovri/rooms
    import { Image } from 'expo-image';
    export const all = [agenda, getItemAsync, Image];
    export const late = () => import('react-native-nfc-manager'); // kovri/rooms
  `,
  'src/features/agenda/index.ts': `export { agenda } from './rules/agenda';`,
  'src/features/agenda/rules/agenda.ts': `export const agenda = 1;`,
  'src/features/clase/clases.ts': `
    import { agenda } from '@/features/agenda/rules/agenda'; // kovri/rooms
    import { agenda as open } from '@/features/agenda';
    export const clases = agenda + open;
  `,
  'src/features/clase/store.ts': `export const store = 1;`,
  'src/features/clase/services/firmas.ts': `
    import { create } from 'zustand'; // kovri/rooms
    import { store } from '../store'; // kovri/rooms
    export const firmas = [create, store];
  `,
  'src/features/clase/jobs/cola.ts': `export { store } from '../store';`,
  'src/features/aula/tests/index.ts': `export const tests = 1;`,
  'src/features/aula/base/index.ts': `
    export { tests } from '@/features/aula/tests'; // kovri/rooms
    export type { agenda } from '../../agenda'; // kovri/rooms
  `,
  'src/features/aula/plan/plan.ts': `export { tests } from '@/features/aula/tests';`,
  'src/features/nowhere/index.ts': `export const nowhere = 1; // kovri/rooms`,
  'src/shared/api/upwards.ts': `export { ask } from '../ui/ask'; // kovri/rooms`,
  'src/shared/format/ring/one.ts': `
    import { two } from './two'; // kovri/no-cycle
    export const one = () => two;
    export type One = typeof one;
  `,
  'src/shared/format/ring/two.ts': `
    export { three as two } from '@/shared/format/ring/three'; // kovri/no-cycle
  `,
  'src/shared/format/ring/three.ts': `
    import { one } from './one'; // kovri/no-cycle
    export const three = () => one;
  `,
  'src/shared/format/ring/typesOnly.ts': `
    import type { User } from './user';
    export type Name = string;
    export const nameOf = (user: User) => user.name;
  `,
  'src/shared/format/ring/user.ts': `
    import { type Name, nameOf } from './typesOnly';
    export interface User { name: Name }
    export const greet = (user: User) => nameOf(user);
  `,
  'src/shared/api/promises.ts': `
    const save = async () => 1;
    export function run() {
      save(); // @typescript-eslint/no-floating-promises
      void save();
    }
  `,
  'src/shared/ui/Texts.tsx': `
    import { type ReactNode, useState } from 'react';
    import { Text, View } from 'react-native';
    const Button = ({ children }: { children: string }) => <Text>{children}</Text>;
    export function Texts({ n, name, children }: { n: number; name?: string; children: ReactNode }) {
      if (n > 3) useState(0); // react-hooks/rules-of-hooks
      return (
        <View>
          <View>Suelto</View> {/* kovri/text-place */}
          {name} {/* kovri/text-place */}
          {n > 1 ? \`\${n} clases\` : null} {/* kovri/text-place */}
          {n && <View />} {/* kovri/text-place */}
          {name && <View />} {/* kovri/text-place */}
          {n > 0 && <View />}
          {children}
          <Button>Guardar</Button>
          <Text>{n} {name && <Text>{name}</Text>}</Text>
          <Text>{n && 'clases'}</Text> {/* kovri/text-place */}
        </View>
      );
    }
  `,
  'src/shared/ui/useSave.ts': `
    import { useState } from 'react';
    export function useSave(save: () => Promise<void>) {
      const [busy, setBusy] = useState(false);
      async function run() {
        setBusy(true);
        try { // kovri/compiled
          await save();
        } finally {
          setBusy(false);
        }
      }
      return { busy, run };
    }
  `,
  'src/shared/native-safe/whole/types.ts': `export type Read = (name: string) => string | null;`,
  'src/shared/native-safe/whole/index.ts': `
    import type { Read } from './types';
    export const read: Read = (name) => name;
  `,
  'src/shared/native-safe/whole/index.web.ts': `
    import type { Read } from './types';
    export const read: Read = () => null;
  `,
  'src/shared/native-safe/torn/types.ts': `export type Read = (name: string) => string | null;`,
  'src/shared/native-safe/torn/index.ts': `export const read = (name: string) => name;`,
  'src/shared/native-safe/torn/index.web.ts': `export const read = () => null; // kovri/halves`,
  'src/shared/native-safe/half/types.ts': `export type Half = 1;`,
  'src/shared/native-safe/half/index.ts': `export const half = 1; // kovri/halves`,
  'src/shared/ui/ask.ts': `export const ask = (text: string) => text;`,
  'src/shared/ui/ask.web.ts': `export const ask = (text: number) => text; // kovri/halves`,
  'tsconfig.json': `{
    "extends": "../../tsconfig.json",
    "compilerOptions": { "paths": { "@/*": ["./src/*"] } },
    "include": ["src"]
  }`,
};

// Runs after a failed test too. `force` keeps it quiet when the folder was never made.
afterAll(() => rmSync(PROJECT, { recursive: true, force: true }));

// Writes the small project to disk, runs the real ESLint configuration over it and compares two
// lists of `file:line rule`. An offence that slips through is missing from the first list and a
// false alarm is missing from the second, so either one fails the test.
it('catches each offence and nothing else', () => {
  // The whole project is written before ESLint starts, because several rules look beyond the file
  // at hand: at the other half, around a ring of imports, or into the types of another module.
  for (const [name, text] of Object.entries(FILES)) {
    mkdirSync(path.dirname(path.join(PROJECT, name)), { recursive: true });
    writeFileSync(path.join(PROJECT, name), text.trim());
  }
  // Started as a script with the Node that runs this test, which needs neither a shell nor a
  // command on the PATH.
  const eslint = path.join(ROOT, 'node_modules/eslint/bin/eslint.js');
  // The configuration is named by its full path, since the run starts in the small project and not
  // at the root.
  const args = [eslint, 'src', '--config', path.join(ROOT, 'eslint.config.mjs'), '--format', 'json'];
  // The rules take `src` from the working folder, so `cwd` makes them judge the small project
  // instead of the app. The exit status is not looked at: ESLint ends with 1 when it finds errors,
  // and here it has to find some.
  const { stdout, stderr } = spawnSync(process.execPath, args, { cwd: PROJECT, encoding: 'utf8' });
  // Stands before the parsing, so that a crash of ESLint shows its own message and not a complaint
  // about broken JSON.
  expect(stderr).toBe('');

  const results: { filePath: string; messages: { line: number; ruleId: string }[] }[] = JSON.parse(stdout);
  // Full paths become relative to the project, as in the keys of FILES. A file that cannot be
  // parsed has a message without a rule, which matches no expected entry and so fails the test.
  const caught = results.flatMap(({ filePath, messages }) =>
    messages.map(({ line, ruleId }) => `${path.relative(PROJECT, filePath)}:${line} ${ruleId}`),
  );
  // A line yields one entry at the most, so a rule that reports the same line twice fails as well.
  // The first line of `src/shared/api/rooms.ts` becomes `src/shared/api/rooms.ts:1 kovri/rooms`.
  const expected = Object.entries(FILES).flatMap(([name, text]) =>
    text
      .trim()
      .split('\n')
      .flatMap((line, i) => {
        const rule = /(?:\/\/|\/\*) ([\w@-]+\/[\w-]+)(?: \*\/\})?$/.exec(line)?.[1];
        return rule ? [`${name}:${i + 1} ${rule}`] : [];
      }),
  );
  // ESLint reports in its own order of files, FILES has another: sorting leaves only the content
  // to compare.
  expect(caught.sort()).toEqual(expected.sort());
});
