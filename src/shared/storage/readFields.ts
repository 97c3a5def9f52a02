import * as v from 'valibot';

export type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const UNREADABLE = Symbol('unreadable');

function readValue(schema: v.GenericSchema, value: unknown) {
  const read = v.safeParse(schema, value);
  return read.success ? read.output : UNREADABLE;
}

/** An element keeps the fields that its schema does not name: its owner, and what another version of the app added. */
function readElement(schema: v.GenericSchema, value: unknown) {
  const read = readValue(schema, value);
  return isRecord(value) && isRecord(read) ? { ...value, ...read } : read;
}

/**
 * Reads a stored state as an answer is read: an update may have changed its shape. A field that cannot be read is left
 * out. A `v.array` or `v.record` is read element by element, and those that cannot be read are set `aside`.
 */
export function readFields(schemas: Record<string, v.GenericSchema>, state: Fields) {
  const fields: Fields = {};
  const aside: Fields = {};
  for (const [name, schema] of Object.entries(schemas)) {
    const stored = state[name];
    // A pipe may change the whole: it is read as one.
    const { item, value } = ('pipe' in schema ? {} : schema) as {
      item?: v.GenericSchema;
      value?: v.GenericSchema;
    };
    if (schema.type === 'array' && item && Array.isArray(stored)) {
      const read = stored.map((one) => readElement(item, one));
      fields[name] = read.filter((one) => one !== UNREADABLE);
      aside[name] = stored.filter((_, i) => read[i] === UNREADABLE);
    } else if (schema.type === 'record' && value && isRecord(stored)) {
      const read = Object.entries(stored).map(([key, one]) => [key, readElement(value, one)] as const);
      const unread = read.filter(([, one]) => one === UNREADABLE);
      fields[name] = Object.fromEntries(read.filter(([, one]) => one !== UNREADABLE));
      aside[name] = Object.fromEntries(unread.map(([key]) => [key, stored[key]]));
    } else if (stored !== undefined) {
      const read = readValue(schema, stored);
      if (read !== UNREADABLE) fields[name] = read;
    }
  }
  return { fields, aside };
}

/** Lists and records of `later` gain what `earlier` holds; any other field of `later` takes the place of its own. */
export function joinFields(earlier: Fields, later: Fields): Fields {
  const joined = { ...earlier };
  for (const [name, value] of Object.entries(later)) {
    const before = earlier[name];
    if (Array.isArray(value) && Array.isArray(before)) joined[name] = [...before, ...value];
    else if (isRecord(value) && isRecord(before)) joined[name] = { ...before, ...value };
    else joined[name] = value;
  }
  return joined;
}
