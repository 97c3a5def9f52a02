/** Where a store is kept. What is not there, or cannot be understood any more, reads as null. */
export interface StoredValues {
  getItem(key: string): unknown;
  setItem(key: string, value: unknown): unknown;
}

interface Texts {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
}

export function parseStored(text: string | null): unknown {
  try {
    return text === null ? null : JSON.parse(text);
  } catch {
    return null;
  }
}

/** Keeps values as their JSON in a storage that holds only texts. */
export const asValues = (texts: Texts): StoredValues => ({
  getItem: async (key) => parseStored(await texts.getItem(key)),
  setItem: (key, value) => texts.setItem(key, JSON.stringify(value)),
});
