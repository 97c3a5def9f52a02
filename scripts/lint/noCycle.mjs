import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const STATEMENT = /^(?:import|export)\s+(?!type\b)(?:([^'";]*?)\sfrom\s+)?'([^']+)'/gm;
const ONLY_TYPES = /^\{(\s*type [\w\s]+,?)+\s*\}$/;

/** The name under which others import a file; its halves for phone and browser share it. */
const moduleOf = (file) =>
  file.replace(/(\.(web|native|ios|android|e2e))?\.tsx?$/, '').replace(/\/index$/, '');

function targetOf(file, source) {
  if (source.startsWith('@/')) return moduleOf(source.slice(2));
  return source.startsWith('.') ? moduleOf(path.posix.join(path.posix.dirname(file), source)) : null;
}

/** Gives each module the number of its knot; modules that reach each other share one. */
function knots(imports) {
  const found = new Map();
  const stack = [];
  const order = new Map();
  function visit(module) {
    const index = order.size;
    order.set(module, index);
    stack.push(module);
    let lowest = index;
    for (const next of imports.get(module) ?? []) {
      if (!imports.has(next) || found.has(next)) continue;
      lowest = Math.min(lowest, order.has(next) ? order.get(next) : visit(next));
    }
    if (lowest === index) {
      let member;
      do found.set((member = stack.pop()), index);
      while (member !== module);
    }
    return lowest;
  }
  for (const module of imports.keys()) if (!order.has(module)) visit(module);
  return found;
}

function readImports(src) {
  const imports = new Map();
  for (const entry of readdirSync(src, { recursive: true })) {
    const file = entry.split(path.sep).join('/');
    if (!/\.tsx?$/.test(file) || /\.(test|d)\.tsx?$/.test(file)) continue;
    const text = readFileSync(path.join(src, file), 'utf8');
    const targets = [...text.matchAll(STATEMENT)]
      .filter(([, names]) => !ONLY_TYPES.test(names))
      .map(([, , source]) => targetOf(file, source));
    const module = moduleOf(file);
    imports.set(module, [...(imports.get(module) ?? []), ...targets]);
  }
  return imports;
}

// One look at the folder serves a whole run; an editor, which runs for days, looks again.
let last = { src: '', at: 0, knots: new Map() };
function knotsOf(src) {
  if (last.src !== src || Date.now() - last.at > 5000)
    last = { src, at: Date.now(), knots: knots(readImports(src)) };
  return last.knots;
}

/** Modules that import each other in a ring meet each other half made. Types and `import()` do no harm. */
export default {
  meta: { type: 'problem', schema: [], messages: { ring: '"{{source}}" imports this file in turn.' } },
  create(context) {
    const src = path.join(context.cwd, 'src');
    const file = path.relative(src, context.filename).split(path.sep).join('/');
    if (file.startsWith('..')) return {};
    const here = moduleOf(file);

    function check(node) {
      const source = node.source?.value;
      const kinds = [
        node.importKind ?? node.exportKind,
        ...(node.specifiers ?? []).map((one) => one.importKind),
      ];
      if (
        !source ||
        kinds[0] === 'type' ||
        (kinds.length > 1 && kinds.slice(1).every((kind) => kind === 'type'))
      )
        return;
      const target = targetOf(file, source);
      const found = knotsOf(src);
      if (target && found.has(target) && found.get(target) === found.get(here))
        context.report({ node, messageId: 'ring', data: { source } });
    }
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
};
