/*
 * Checks the crop box around a face in a photo of 640 by 480, and the numbers made from its
 * pixels.
 */
import { computeCropBox, rgbaToNormalizedRgb } from './recorteCara';

it.each([
  ['in the middle', [100, 100, 100, 200], [80, 60, 140, 280]],
  ['between pixels', [100.5, 100.5, 51, 51], [90, 90, 72, 72]],
  ['past the top left corner', [-10, 5, 100, 100], [0, 0, 110, 125]],
  ['at the bottom right corner', [560, 400, 80, 80], [544, 384, 96, 96]],
  ['without a size', [10, 10, 0, 0], [10, 10, 1, 1]],
] as const)('crops a face %s', (_caso, [x, y, width, height], caja) => {
  const recorte = computeCropBox({ x, y, width, height }, 640, 480);
  expect([recorte.originX, recorte.originY, recorte.width, recorte.height]).toEqual(caja);
});

it('gives the colours of each pixel around zero, without the alpha', () => {
  const rgb = rgbaToNormalizedRgb(Uint8Array.of(0, 255, 128, 9, 1, 2, 3, 9), 2, 1);
  // Multiplying by 128 undoes the division, leaving each byte less 127.5.
  expect([...rgb].map((value) => value * 128)).toEqual([-127.5, 127.5, 0.5, -126.5, -125.5, -124.5]);
  expect(() => rgbaToNormalizedRgb(new Uint8Array(7), 2, 1)).toThrow('buffer RGBA insuficiente (7 < 8)');
});
