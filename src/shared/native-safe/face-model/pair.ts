/** The network takes two pictures at a time, [2, 112, 112, 3], and gives an embedding for each, [2, 192]. */

const SIDE = 112;
/** The face without its margin: 112 / 1.4. With the margin, hair and background make strangers alike. */
const FACE = 80;
const MARGIN = (SIDE - FACE) / 2;

export const PAIR_SHAPE = [2, SIDE, SIDE, 3];

/** Where the middle of a pixel of the enlarged picture falls in the original. */
const sourceOf = (pixel: number) => MARGIN + ((pixel + 0.5) * FACE) / SIDE - 0.5;

/** The middle of a face's picture, enlarged to the whole, and then its mirror image. */
export function pairOf(face: Float32Array) {
  const ROW = SIDE * 3;
  const pair = new Float32Array(2 * SIDE * ROW);
  for (let y = 0; y < SIDE; y++) {
    const top = Math.floor(sourceOf(y));
    const down = sourceOf(y) - top;
    for (let x = 0; x < SIDE; x++) {
      const left = Math.floor(sourceOf(x));
      const across = sourceOf(x) - left;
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
