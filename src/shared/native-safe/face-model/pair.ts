/** The network takes two pictures at a time, [2, 112, 112, 3], and gives an embedding for each, [2, 192]. */

const SIDE = 112;
/**
 * What the network sees of a face's picture; with the whole margin, hair and background make strangers alike. A phone's
 * detector frames a face in a square with the eyes at 38 % of its height. From this region they come to row 51.6 of the
 * 112, where the network learned to expect them: nine rows higher, it misses every second face that it knows.
 */
const REGION = { left: 14, top: 7.4, side: 84.8 };

export const PAIR_SHAPE = [2, SIDE, SIDE, 3];

/** Where the middle of a pixel of the enlarged region falls in the original. */
const sourceOf = (pixel: number, start: number) => start + ((pixel + 0.5) * REGION.side) / SIDE - 0.5;

/** The region of a face's picture, enlarged to the whole, and then its mirror image. */
export function pairOf(face: Float32Array) {
  const ROW = SIDE * 3;
  const pair = new Float32Array(2 * SIDE * ROW);
  for (let y = 0; y < SIDE; y++) {
    const row = sourceOf(y, REGION.top);
    const top = Math.floor(row);
    const down = row - top;
    for (let x = 0; x < SIDE; x++) {
      const column = sourceOf(x, REGION.left);
      const left = Math.floor(column);
      const across = column - left;
      for (let channel = 0; channel < 3; channel++) {
        const at = top * ROW + left * 3 + channel;
        const upper = face[at]! * (1 - across) + face[at + 3]! * across;
        const lower = face[at + ROW]! * (1 - across) + face[at + ROW + 3]! * across;
        const value = upper * (1 - down) + lower * down;
        pair[y * ROW + x * 3 + channel] = value;
        pair[(SIDE + y) * ROW + (SIDE - 1 - x) * 3 + channel] = value;
      }
    }
  }
  return pair;
}

/** The two embeddings as one, in a vector of its own: the runtime writes its next output over this one. */
export function sumOfPair(output: Float32Array) {
  const length = output.length / 2;
  return Float32Array.from({ length }, (_, i) => output[i]! + output[length + i]!);
}
