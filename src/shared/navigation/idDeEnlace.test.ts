import { idDeEnlace } from './idDeEnlace';

test.each(['12', '012', 12])('%p is the id 12', (parametro) => expect(idDeEnlace(parametro)).toBe(12));

test.each([
  ['12abc'],
  ['1e3'],
  ['1.5'],
  [' 12'],
  ['-3'],
  ['0'],
  [''],
  ['9007199254740993'],
  [['12']],
  [null],
])('%p is no id', (parametro) => expect(idDeEnlace(parametro)).toBeNull());
