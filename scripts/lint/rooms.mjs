import path from 'node:path';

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

function roomOf(file) {
  const [room, area, ...rest] = file.split('/');
  return { room, area: room === 'features' ? area : undefined, rest: rest.join('/') };
}

/** Tells what is wrong with `from` importing `to`, both relative to `src/`. */
function forbidden(from, to) {
  const here = roomOf(from);
  const there = roomOf(to);
  if (there.room === 'app' && here.room !== 'app')
    return 'Only routes live in src/app; nothing imports them.';
  if (here.room === 'shared' && there.room === 'features') {
    return 'shared/ never imports an area: let the area register what it brings at start-up.';
  }
  if (there.room !== 'features' || here.area === there.area) return null;
  if (/^(index(\.ts)?)?$/.test(there.rest)) return null;
  if (here.room === 'app' && there.rest.startsWith('screens/')) return null;
  return `Import "@/features/${there.area}" instead of reaching into it.`;
}

export default {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const src = path.join(context.cwd, 'src');
    const file = path.relative(src, context.filename).split(path.sep).join('/');
    if (file.startsWith('..')) return {};

    function check(node) {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      if (source.startsWith('@/') || source.startsWith('.')) {
        const target = source.startsWith('@/')
          ? source.slice(2)
          : path
              .relative(src, path.resolve(path.dirname(context.filename), source))
              .split(path.sep)
              .join('/');
        const message = target.startsWith('../')
          ? /^\.\.\/(fake-api|e2e|scripts)/.test(target) && 'The app never imports the tools around it.'
          : forbidden(file, target);
        if (message) context.report({ node, message });
        return;
      }
      const name = packageOf(source);
      const typesOnly = node.importKind === 'type';
      if (!typesOnly && NATIVE.test(name) && !DRAWING.has(name) && !file.startsWith('shared/native-safe/')) {
        context.report({
          node,
          message: `"${name}" is a native module: use or add a service in src/shared/native-safe.`,
        });
      }
    }
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};
