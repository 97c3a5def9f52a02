import { mapHashToField } from '@noble/curves/abstract/modular.js';
import { weierstrass } from '@noble/curves/abstract/weierstrass.js';
import { bytesToNumberBE } from '@noble/curves/utils.js';

// Built from their parameters: the library's ready-made modules bring a dozen more curves, which a phone would set up
// before the first command.
const BRAINPOOL_P256R1 = {
  p: 0xa9fb57dba1eea9bc3e660a909d838d726e3bf623d52620282013481d1f6e5377n,
  a: 0x7d5a0975fc2c3057eef67530417affe7fb8055c126dc5c6ce94a4b44f330b5d9n,
  b: 0x26dc5c6ce94a4b44f330b5d9bbd77cbf958416295cf7e1ce6bccdc18ff8c07b6n,
  n: 0xa9fb57dba1eea9bc3e660a909d838d718c397aa3b561a6f7901e0e82974856a7n,
  Gx: 0x8bd2aeb9cb7e57cb2c4b482ffc81b7afb9de27e1e3bd23c23a4453bd9ace3262n,
  Gy: 0x547ef835c3dac4fd97f8461a14611dc9c27745132ded8e545c1d54c72f046997n,
  h: 1n,
};
const NIST_P256 = {
  p: 0xffffffff00000001000000000000000000000000ffffffffffffffffffffffffn,
  a: 0xffffffff00000001000000000000000000000000fffffffffffffffffffffffcn,
  b: 0x5ac635d8aa3a93e7b3ebbd55769886bc651d06b0cc53b0f63bce3c3e27d2604bn,
  n: 0xffffffff00000000ffffffffffffffffbce6faada7179e84f3b9cac2fc632551n,
  Gx: 0x6b17d1f2e12c4247f8bce6e563a440f277037d812deb33a0f4a13945d898c296n,
  Gy: 0x4fe342e2fe1a7f9b8ee7eb4a7c0f9e162bce33576b315ececbb6406837bf51f5n,
  h: 1n,
};

function curve(parameters: typeof NIST_P256) {
  const Point = weierstrass(parameters);
  return {
    // A copy: the library answers the first multiplication of its own base point with a table that costs eight.
    base: Point.fromAffine(Point.BASE.toAffine()),
    /** Refuses bytes that are no point of the curve. */
    decode: (bytes: Uint8Array) => Point.fromBytes(bytes),
    /** 48 random bytes make a scalar without a lean. */
    scalar: (random: Uint8Array) => bytesToNumberBE(mapHashToField(random, parameters.n)),
  };
}

export type Curve = ReturnType<typeof curve>;

/** Spanish cards use this one, so it is ready as soon as this module has loaded. */
const brainpoolP256r1 = curve(BRAINPOOL_P256R1);

/** The curve of a standardized domain parameter id; nothing for one that the app does not speak. */
export function curveOf(parameterId: number): Curve | null {
  if (parameterId === 13) return brainpoolP256r1;
  return parameterId === 12 ? curve(NIST_P256) : null;
}
