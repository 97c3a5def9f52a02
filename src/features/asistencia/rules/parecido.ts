/** How alike two faces are, and who among several people stands before the camera. */

export type Embedding = Float32Array;

/** The cosine decides a match, never the rounded percentage. */
export const COSINE_THRESHOLD = 0.6;
/** What people read at the threshold. */
const PCT_UMBRAL = 85;

export function cosineSimilarity(a: ArrayLike<number>, b: ArrayLike<number>): number {
  if (a.length !== b.length) throw new Error('cosineSimilarity: dimensiones no coinciden');
  let ab = 0;
  let aa = 0;
  let bb = 0;
  for (let i = 0; i < a.length; i++) {
    ab += a[i]! * b[i]!;
    aa += a[i]! * a[i]!;
    bb += b[i]! * b[i]!;
  }
  const denominator = Math.sqrt(aa) * Math.sqrt(bb);
  return denominator === 0 ? 0 : ab / denominator;
}

export function cosineToPercentage(cosine: number): number {
  if (cosine <= 0) return 0;
  if (cosine >= 1) return 100;
  if (cosine < COSINE_THRESHOLD) return (cosine / COSINE_THRESHOLD) * PCT_UMBRAL;
  return PCT_UMBRAL + ((cosine - COSINE_THRESHOLD) / (1 - COSINE_THRESHOLD)) * (100 - PCT_UMBRAL);
}

const decimas = (pct: number) => Math.round(pct * 10);
const pctDe = (cosine: number) => decimas(cosineToPercentage(cosine)) / 10;

interface FaceComparison {
  match: boolean;
  /** With one decimal. */
  percentage: number;
  cosine: number;
}

export function compareFaces(probe: Embedding, reference: Embedding): FaceComparison {
  if (probe.length !== reference.length) throw new Error('Embedding dimensions do not match');
  const cosine = cosineSimilarity(probe, reference);
  return { match: cosine >= COSINE_THRESHOLD, percentage: pctDe(cosine), cosine };
}

export interface CandidatoCara<Ref> {
  /** The caller's own: it comes back untouched. */
  ref: Ref;
  embedding: Embedding;
}

export interface CandidatoRankeado<Ref> {
  ref: Ref;
  cosine: number;
  /** With one decimal. */
  pct: number;
}

export type DecisionMatch<Ref> =
  | { kind: 'ninguno' }
  | { kind: 'unico'; mejor: CandidatoRankeado<Ref> }
  | { kind: 'ambiguo'; candidatos: CandidatoRankeado<Ref>[] };

/** The most alike first; equals keep their order. */
export const rankCandidatos = <Ref>(
  probe: Embedding,
  candidatos: CandidatoCara<Ref>[],
): CandidatoRankeado<Ref>[] =>
  candidatos
    .map(({ ref, embedding }) => {
      const cosine = cosineSimilarity(probe, embedding);
      return { ref, cosine, pct: pctDe(cosine) };
    })
    .sort((a, b) => b.cosine - a.cosine);

/** Of a ranked list. Matches less than `margen` points below the best cannot be told from it. */
export function decideMatch<Ref>(
  ranking: CandidatoRankeado<Ref>[],
  umbral = COSINE_THRESHOLD,
  margen = 5,
  maximo = 3,
): DecisionMatch<Ref> {
  const [mejor, ...otros] = ranking.filter(({ cosine }) => cosine >= umbral);
  if (!mejor) return { kind: 'ninguno' };
  // In whole tenths, so that a difference of exactly the margin never counts as a hair less.
  const cerca = otros.filter(({ pct }) => decimas(mejor.pct) - decimas(pct) < margen * 10);
  if (cerca.length === 0) return { kind: 'unico', mejor };
  return { kind: 'ambiguo', candidatos: [mejor, ...cerca].slice(0, maximo) };
}
