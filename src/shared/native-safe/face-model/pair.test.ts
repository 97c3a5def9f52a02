/*
 * Runs pairOf and sumOfPair on small made-up inputs. Each pixel of the test face holds its own
 * column and row, so a sampled colour tells where in the original it was read.
 */
import { pairOf, sumOfPair } from './pair';

it('enlarges the region with the face, and then gives its mirror image', () => {
  // Red is a pixel's column, green its row.
  const face = Float32Array.from({ length: 112 * 112 * 3 }, (_, i) => {
    const pixel = Math.floor(i / 3);
    return [pixel % 112, Math.floor(pixel / 112), 7][i % 3]!;
  });
  const pair = pairOf(face);
  const at = (picture: number, x: number, y: number) => {
    const start = ((picture * 112 + y) * 112 + x) * 3;
    return [...pair.subarray(start, start + 3)].map(Math.round);
  };
  // Column 0 reads from 14 + 0.5 × 84.8 / 112 - 0.5 = 13.88 and column 111 from 97.92; rows 0 and
  // 111 read from 7.28 and 91.32.
  expect([at(0, 0, 0), at(0, 111, 0), at(0, 0, 111)]).toEqual([
    [14, 7, 7],
    [98, 7, 7],
    [14, 91, 7],
  ]);
  expect([at(1, 0, 0), at(1, 111, 111)]).toEqual([
    [98, 7, 7],
    [14, 91, 7],
  ]);
});

it('sums the two embeddings', () => {
  expect([...sumOfPair(Float32Array.of(1, 2, 10, 20))]).toEqual([11, 22]);
});
