import { spawn } from 'node:child_process';
import path from 'node:path';

export const root = path.resolve(import.meta.dirname, '..');

const running = new Set();

/** Starts a program in a group of its own, so that it ends with all that it started when this one ends. */
export function begin(command, args, { env = {}, cwd = root } = {}) {
  const child = spawn(command, args, {
    cwd,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: true,
  });
  running.add(child);
  child.once('close', () => running.delete(child));
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8');
  return child;
}

export function end(child) {
  try {
    process.kill(-child.pid, 'SIGTERM');
  } catch {
    // It had ended already.
  }
}

process.once('exit', () => running.forEach(end));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit(1));
// Ending npm ends its shell, but that tells nobody else.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && process.exit(1), 500).unref();

/** Runs a program to its end and gives its exit code and all it printed. */
export function run(command, args, { minutes = 15, ...options } = {}) {
  return new Promise((resolve) => {
    const child = begin(command, args, options);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    const limit = setTimeout(() => {
      output += `\nStopped: it took longer than ${minutes} minutes.`;
      end(child);
    }, minutes * 60_000);
    const finish = (code) => {
      clearTimeout(limit);
      resolve({ code, output: output.trim() });
    };
    child.once('error', (error) => {
      output += error.message;
      finish(127);
    });
    child.once('close', (code) => finish(code ?? 1));
  });
}

const PACKAGE_PROGRAMS = {
  eslint: 'eslint/bin/eslint.js',
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  playwright: '@playwright/test/cli.js',
  prettier: 'prettier/bin/prettier.cjs',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
};

/** The command line of a program that a package brings, run by this very Node.js. */
export const packaged = (name, ...args) => [
  process.execPath,
  [path.join(root, 'node_modules', PACKAGE_PROGRAMS[name]), ...args],
];
