import {
  gridColumns,
  resolveDetailContent,
  resolveDeviceClass,
  resolveMasterDetailMode,
} from './breakpoints';

test.each([
  [1024, 600, 'tablet'],
  [1024, 599, 'phone'],
  [600, 1024, 'tablet'],
])('a window of %i by %i is a %s', (width, height, expected) => {
  expect(resolveDeviceClass(width, height)).toBe(expected);
});

test.each([
  [767, 'stack', 1],
  [768, 'split', 2],
  [1099, 'split', 2],
  [1100, 'split', 3],
  [1500, 'split', 4],
])('a width of %i is a %s with %i columns', (width, mode, columns) => {
  expect(resolveMasterDetailMode(width)).toBe(mode);
  expect(gridColumns(width)).toBe(columns);
});

test('the detail pane tells a selected 0 from no selection', () => {
  expect(resolveDetailContent('split', 0)).toBe('detail');
  expect(resolveDetailContent('split', null)).toBe('placeholder');
  expect(resolveDetailContent('stack', 0)).toBe('none');
});
