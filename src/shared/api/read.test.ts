/*
 * Puts one raw value at a time through the field readers and compares the outcome with the table's
 * third column. Readers that need an argument are built beforehand with a sample fallback or row
 * schema, so that a table row can name each by its key.
 */
import * as v from 'valibot';

import * as read from './read';

/**
 * A symbol, since no reader can return it: a failed read cannot pass for a value such as null or
 * false.
 */
const FAILS = Symbol('fails');
/**
 * Stands for a field left out of the object altogether, which is not the same input as null.
 */
const MISSING = Symbol('missing');
const Row = v.object({ id: read.id });

const readers = {
  ...read,
  numberOr7: read.numberOr(7),
  flagOrTrue: read.flagOr(true),
  list: read.list(Row),
  rows: read.rows(Row),
  rowsOrNone: read.rowsOrNone(Row),
  objectOrEmpty: read.objectOrEmpty({ n: read.numberOr(0) }),
};

// For `rows`, [{ id: '1' }, {}, null] has three sent and one kept, so it passes with that one;
// [{}] has one sent and none kept, so it fails.
it.each<[keyof typeof readers, unknown, unknown]>([
  ['id', '12', 12],
  ['id', '12a', FAILS],
  ['id', 1.5, FAILS],
  ['id', MISSING, FAILS],
  ['idOrNull', '', null],
  ['idOrNull', MISSING, null],
  ['number', ' -12.50', -12.5],
  ['number', '', FAILS],
  ['number', null, FAILS],
  ['numberOrNull', '0x10', null],
  ['numberOr7', 0, 0],
  ['numberOr7', MISSING, 7],
  ['kmOrNull', 123456.5, 123456],
  ['kmOrNull', '84210.50', 84210],
  ['text', 28001, '28001'],
  ['text', null, FAILS],
  ['textOrNull', '', null],
  ['textOrNull', {}, null],
  ['moment', 'ayer', FAILS],
  ['flag', 1, true],
  ['flag', '0', false],
  ['flag', MISSING, false],
  ['flagOrTrue', 0, false],
  ['flagOrTrue', null, true],
  ['onlyTrue', 1, false],
  ['list', MISSING, []],
  ['list', [{ id: 1 }, {}], FAILS],
  ['rows', MISSING, []],
  ['rows', null, []],
  ['rows', [{ id: '1' }, {}, null], [{ id: 1 }]],
  ['rows', [{}], FAILS],
  ['rows', 'none', FAILS],
  ['rowsOrNone', [{}], []],
  ['rowsOrNone', MISSING, []],
  ['objectOrEmpty', MISSING, { n: 0 }],
  ['objectOrEmpty', 'OK', { n: 0 }],
  ['objectOrEmpty', { n: '3' }, { n: 3 }],
])('%s reads %p as %p', (name, sent, expected) => {
  const schema = v.object({ field: readers[name] as v.GenericSchema });
  const result = v.safeParse(schema, sent === MISSING ? {} : { field: sent });
  expect(result.success ? result.output.field : FAILS).toEqual(expected);
});
