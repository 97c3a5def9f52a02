const texts = new Map();

globalThis.localStorage = {
  getItem: (key) => texts.get(key) ?? null,
  setItem: (key, text) => void texts.set(key, text),
  removeItem: (key) => void texts.delete(key),
  clear: () => texts.clear(),
};

// Connected, and told of nothing else: a test that wants weather brings its own `native-safe/network`.
globalThis.addEventListener ??= () => {};
globalThis.removeEventListener ??= () => {};
Object.defineProperty((globalThis.navigator ??= {}), 'onLine', { value: true, configurable: true });
