export type Table = Record<string, unknown>;

/** Functions that do and give nothing. */
export const idle = (...names: string[]): Table => Object.fromEntries(names.map((name) => [name, () => {}]));

/** Asked for, and on no phone of a user. */
const ABSENT = [
  /^(Dev(Settings|Menu|LoadingView)|EXDevLauncher|ExpoGo|LogBox|ReactDevTools.*|FrameRateLogger)$/,
  /^(ExpoModulesCore|NativeUnimoduleProxy|SegmentFetcher|UIManager)$/,
  /^Native(IntersectionObserver|MutationObserver|Performance|PerformanceObserver|ViewTransition)Cxx$/,
];

export const lacks = (module: string, name: string) =>
  `The app calls ${module}.${name}, for which the stage has no stand-in`;

/** React Native's way to its modules. A function that stands in no table fails the run when it is called. */
export function standIn(tables: Record<string, Table>, fail: (what: string) => void) {
  const given = new Map<string, Table>();

  const complete = (module: string, table: Table): Table =>
    new Proxy(table, {
      get(_, name) {
        if (typeof name === 'symbol' || name in table || name === 'then' || name === 'toJSON')
          return table[name as string];
        if (name === 'getConstants') return () => ({});
        // The script says so before it listens to a module; events reach it all the same.
        if (name === 'addListener' || name === 'removeListeners') return () => {};
        return () => fail(lacks(module, name));
      },
    });

  return function find(name: string) {
    if (ABSENT.some((one) => one.test(name))) return null;
    if (!given.has(name)) given.set(name, complete(name, tables[name] ?? {}));
    return given.get(name)!;
  };
}
