/**
 * A Map holds the texts, and a key without one gives null.
 */
const texts = new Map();

globalThis.localStorage = {
  getItem: (key) => texts.get(key) ?? null,
  setItem: (key, text) => void texts.set(key, text),
  removeItem: (key) => void texts.delete(key),
  clear: () => texts.clear(),
};
