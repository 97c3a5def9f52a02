const fs = require('node:fs');
const path = require('node:path');
const filenames = require('@expo/metro-config/build/serializer/computeChunkFilenames');

/** What a browser has loaded once the login screen stands: the router reads every layout at the start. */
const START = /src\/app\/(.*_layout|\(auth\)\/login|\(app\)\/index)\.tsx$/;

/** The modules that `from` needs to run, without what is loaded later by `import()`. */
function needs(from, graph) {
  const needed = new Set(from);
  for (const module of needed) {
    for (const dependency of module.dependencies.values()) {
      if (dependency.data.data.asyncType) continue;
      const next = graph.dependencies.get(dependency.absolutePath);
      if (next) needed.add(next);
    }
  }
  return needed;
}

function targetsOfImports(graph) {
  const paths = new Set();
  for (const module of graph.dependencies.values())
    for (const dependency of module.dependencies.values())
      if (dependency.data.data.asyncType) paths.add(dependency.absolutePath);
  return paths;
}

function keepStartLean({ chunks, chunksByPath }) {
  const all = [...chunks];
  const common = all.find((chunk) => chunk.name === '/__common.js');
  if (!common) return;
  const { graph } = common;
  const targets = targetsOfImports(graph);
  const start = all.filter((chunk) => START.test(chunk.name)).flatMap((chunk) => [...chunk.entries]);
  const stay = needs(start, graph);
  const leave = [...common.deps].filter((module) => !stay.has(module));
  // A module that is imported plainly as well as by `import()` has lost its own script to the common one.
  const Chunk = common.constructor;
  for (const module of leave) {
    if (!targets.has(module.path) || chunksByPath.get(module.path) !== common) continue;
    const own = new Chunk(module.path, new Set([module]), graph, common.options, true);
    chunks.add(own);
    chunksByPath.set(module.path, own);
  }
  for (const chunk of chunks) {
    if (!chunk.isAsync || chunk.sealed) continue;
    const needed = needs(chunk.entries, graph);
    leave.filter((module) => needed.has(module)).forEach((module) => chunk.deps.add(module));
  }
  leave.forEach((module) => common.deps.delete(module));
  // A route whose code is there is drawn at once; one that has to be fetched waits in `Suspense`, for up to 300 ms.
  for (const chunk of all.filter(({ name }) => START.test(name)))
    for (const module of chunk.deps) common.deps.add(module);
}

/** For scripts/measure: the modules of each script, with their sizes and who imports them. */
function writeContents(target, names) {
  const relative = (file) => path.relative(path.dirname(require.resolve('../package.json')), file);
  const describe = (module) => ({
    file: relative(module.path),
    bytes: module.output[0].data.code.length,
    importers: [...module.inverseDependencies].map(relative),
  });
  const contents = [...names].map(([chunk, name]) => [path.basename(name), [...chunk.deps].map(describe)]);
  fs.mkdirSync(path.dirname(target), { recursive: true });
  fs.writeFileSync(target, JSON.stringify(Object.fromEntries(contents)));
}

/**
 * The bundler puts whatever two screens share into one script that every page loads first, so that each new area would
 * slow the login screen. Here that script keeps what the start needs; the rest travels with the screens that use it (a
 * module that arrives twice is defined once).
 */
exports.keepStartLean = () => {
  const { precomputeChunkFilenames } = filenames;
  filenames.precomputeChunkFilenames = (input) => {
    keepStartLean(input);
    const names = precomputeChunkFilenames(input);
    const target = process.env.WEB_SCRIPT_CONTENTS;
    if (target && [...input.chunks][0].getPlatform() === 'web') writeContents(target, names);
    return names;
  };
};
