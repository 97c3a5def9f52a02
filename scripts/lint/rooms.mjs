/*
 * Holds imports under `src/` against the order of the two ladders. A relative or `@/` path becomes
 * a path below `src/` and is judged by where both files stand; a package is judged by its name and
 * by the folder of the importing file. Files outside `src/` are passed over.
 */
import path from 'node:path';

import { AREAS, SHARED } from './ladder.mjs';

// Libraries that only draw or route. Every other native module belongs to src/shared/native-safe.
const DRAWING = new Set([
  'expo-router',
  'expo-font',
  'expo-status-bar',
  'expo-image',
  'react-native-svg',
  'react-native-safe-area-context',
  'react-native-screens',
  '@expo/vector-icons',
  '@shopify/flash-list',
]);
const NATIVE = /^(expo(-.+)?|react-native-.+|@react-native-.+\/.+|@expo\/.+)$/;

function packageOf(source) {
  const [scope, name] = source.split('/');
  return scope.startsWith('@') ? `${scope}/${name}` : scope;
}

const LADDERS = { features: AREAS, shared: SHARED };

/** Where a file below `src/` stands: `rung` is its area, or its folder of shared/, and `height` that one's place. */
function placeOf(file) {
  // `features/aula/plan/plan.ts` gives the rung `aula/plan` and the rest `plan.ts`.
  const [top, ...below] = file.split('/');
  const inside = below.join('/');
  const ladder = LADDERS[top] ?? [];
  // The slash on both sides makes whole folder names match, and lets a bare `agenda` match too.
  // Without a rung the height is -1.
  const height = ladder.findIndex((rung) => `${inside}/`.startsWith(`${rung}/`));
  const rung = ladder[height];
  return { top, rung, height, rest: rung ? inside.slice(rung.length + 1) : inside };
}

/** What a service has no use for: it calls the API, and hands on what came. */
const BEYOND_SERVICES =
  /^shared\/(ui|query|offline)\/|^shared\/session\/useAuthStore|(^|\/)(store|queries|mutations)(\.ts)?$|^features\/.+\/(jobs|hooks|components|screens)\//;
const BEYOND_SERVICES_PACKAGES = new Set(['react', 'react-native', 'zustand', '@tanstack/react-query']);
const isService = (file) => /^features\/.+\/services\//.test(file);
const ONLY_THE_API =
  'A service only calls the API. What else runs without being drawn (queues, cache writes, engines) stands in jobs/.';

/** Tells what is wrong with `from` importing `to`, both relative to `src/`. */
function forbidden(from, to) {
  const here = placeOf(from);
  const there = placeOf(to);
  // Comes first because it also binds a service within its own area, which the later checks let
  // through.
  if (isService(from) && BEYOND_SERVICES.test(to)) return ONLY_THE_API;
  if (there.top === 'app' && here.top !== 'app') return 'Only routes live in src/app; nothing imports them.';
  if (here.top === 'shared' && there.top === 'features')
    return 'shared/ never imports an area: let the area register what it brings at start-up.';
  // `aula/base` stands at 4 and `aula/tests` at 5, so the first may not import the second, while
  // the reverse goes on to the checks below.
  if (here.top === there.top && here.rung && there.height > here.height)
    return `"${there.rung}" stands after "${here.rung}" in scripts/lint/ladder.mjs: import only what comes before.`;
  if (there.top !== 'features' || here.rung === there.rung) return null;
  // The front door of an area: `@/features/agenda` leaves an empty rest.
  if (/^(index(\.ts)?)?$/.test(there.rest)) return null;
  if (here.top === 'app' && there.rest.startsWith('screens/')) return null;
  if (from === 'startup.ts' && there.rest === 'startup') return null;
  return `Import "@/features/${there.rung}" instead of reaching into it.`;
}

export default {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const src = path.join(context.cwd, 'src');
    const file = path.relative(src, context.filename).split(path.sep).join('/');
    if (file.startsWith('..')) return {};

    function check(node) {
      const source = node.source?.value;
      // An `export` without `from` has no source, and `import()` may compute its own.
      if (typeof source !== 'string') return;
      if (source.startsWith('@/') || source.startsWith('.')) {
        const target = source.startsWith('@/')
          ? source.slice(2)
          : path
              .relative(src, path.resolve(path.dirname(context.filename), source))
              .split(path.sep)
              .join('/');
        // Outside `src/` only the tools are refused; any other path there gives false and no
        // report.
        const message = target.startsWith('../')
          ? /^\.\.\/(config|fake-api|e2e|scripts)/.test(target) &&
            'The app never imports the tools around it.'
          : forbidden(file, target);
        if (message) context.report({ node, message });
        return;
      }
      const name = packageOf(source);
      // Types vanish before the app runs, so those of a native module may be imported anywhere.
      // The rule for services makes no such exception.
      const typesOnly = node.importKind === 'type';
      if (isService(file) && BEYOND_SERVICES_PACKAGES.has(name))
        context.report({ node, message: ONLY_THE_API });
      if (!typesOnly && NATIVE.test(name) && !DRAWING.has(name) && !file.startsWith('shared/native-safe/')) {
        context.report({
          node,
          message: `"${name}" is a native module: use or add a service in src/shared/native-safe.`,
        });
      }
    }
    return {
      Program(node) {
        const { top, rung } = placeOf(file);
        // A new folder must be entered in its ladder, or its height could not be compared.
        if (top in LADDERS && !rung)
          context.report({ node, message: 'Give this folder its rung in scripts/lint/ladder.mjs.' });
      },
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};
