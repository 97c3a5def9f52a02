/*
 * Checks the texts by which a script bundle is named and dated.
 */
import { formatBundleTag, formatFechaBundle } from './version';

/**
 * Month 2 is March; the one-digit day, month, hour and minute show the padding to two digits.
 */
const createdAt = new Date(2026, 2, 3, 9, 7);

test.each([
  ['APK', { isEmbeddedLaunch: true, updateId: '4b1e-77', createdAt }],
  ['APK', { isEmbeddedLaunch: false, updateId: '' }],
  ['OTA 4b1e', { isEmbeddedLaunch: false, updateId: '4b1e-77' }],
  ['OTA 4b1e · 03/03/26', { isEmbeddedLaunch: false, updateId: '4b1e-77', createdAt }],
])('a bundle reads as %s', (tag, bundle) => expect(formatBundleTag(bundle)).toBe(tag));

test('the hour of an update is written with two digits', () => {
  expect(formatFechaBundle(createdAt)).toBe('03/03/2026 09:07');
  expect(formatFechaBundle(null)).toBeNull();
});
