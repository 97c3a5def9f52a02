/*
 * Checks how two embeddings are compared and how a ranking becomes nobody, one person or a doubt.
 * The faces are vectors of two numbers, built so that their cosine with `SONDA` is known
 * beforehand.
 */
import { compareFaces, decideMatch, rankCandidatos } from './parecido';

const SONDA = Float32Array.of(1, 0);
/** A face whose cosine with `SONDA` is the given one. */
const a = (cosine: number) => Float32Array.of(cosine, Math.sqrt(1 - cosine ** 2));

// Below 0.6 the percentage grows evenly to 85: 0.3 / 0.6 × 85 = 42.5. Above it the other 15 points
// are spread over 0.4: 0.8 gives 85 + 7.5. 0.5998 rounds to 85 and still is no match, as the
// cosine decides.
it.each([
  ['the opposite', a(-1), 0, false],
  ['no direction', Float32Array.of(0, 0), 0, false],
  ['0.3', a(0.3), 42.5, false],
  ['0.5998, which reads like the threshold', a(0.5998), 85, false],
  ['exactly 0.6', Float32Array.of(3, 4), 85, true],
  ['0.8', a(0.8), 92.5, true],
  ['the same, only longer', Float32Array.of(7, 0), 100, true],
])('compares with %s', (_caso, cara, percentage, match) => {
  expect(compareFaces(SONDA, cara)).toMatchObject({ percentage, match });
});

it('does not compare embeddings of different lengths', () => {
  const embedding = Float32Array.of(1, 0, 0);
  expect(() => compareFaces(SONDA, embedding)).toThrow('Embedding dimensions do not match');
  expect(() => rankCandidatos(SONDA, [{ ref: 1, embedding }])).toThrow('dimensiones no coinciden');
});

/**
 * The inverse of the upper stretch of `cosineToPercentage`, for percentages from 85 up.
 */
const conPct = (pct: number) => 0.6 + ((pct - 85) / 15) * 0.4;

// 92 and 87.1 differ by 49 tenths, under the 50 of the margin; 92 and 87 differ by exactly 50 and
// are told apart. In the last case the equal ones keep their order, and the fourth falls to the
// maximum of three.
it.each([
  ['nobody', [], 'ninguno', []],
  ['nobody at the threshold', [0.5998, 0.2], 'ninguno', []],
  ['one above it and one just below', [0.5998, 0.61], 'unico', [1]],
  ['two 4.9 points apart', [conPct(87.1), conPct(92)], 'ambiguo', [1, 0]],
  ['two 5 points apart', [conPct(87), conPct(92)], 'unico', [1]],
  ['four close ones, two of them equal', [0.8, 0.82, 0.8, 0.79], 'ambiguo', [1, 0, 2]],
])('decides between %s', (_caso, cosenos, kind, refs) => {
  const candidatos = cosenos.map((cosine, ref) => ({ ref, embedding: a(cosine) }));
  const decision = decideMatch(rankCandidatos(SONDA, candidatos));
  const elegidos =
    'mejor' in decision ? [decision.mejor] : 'candidatos' in decision ? decision.candidatos : [];
  expect([decision.kind, elegidos.map(({ ref }) => ref)]).toEqual([kind, refs]);
});
