/** Dotted form of an OBJECT IDENTIFIER's value bytes. */
export function parseOid(bytes: Uint8Array): string {
  // The first byte packs two arcs: 0x2a is 42, which gives 1 and 2.
  const first = bytes[0] ?? 0;
  const arcs = [Math.floor(first / 40), first % 40];
  let arc = 0;
  for (const byte of bytes.subarray(1)) {
    arc = arc * 128 + (byte & 0x7f);
    // A set high bit says that the arc goes on: 0x86 0x48 gives 6 * 128 + 72 = 840.
    if (byte & 0x80) continue;
    arcs.push(arc);
    arc = 0;
  }
  return arcs.join('.');
}

export function encodeOid(oid: string): Uint8Array {
  const [first = 0, second = 0, ...arcs] = oid.split('.').map(Number);
  const bytes = [40 * first + second];
  for (const arc of arcs) {
    const groups = [arc % 128];
    // Works from the last group to the first, marking all but the last: 840 gives 0x48, then 0x86
    // before it.
    for (let rest = Math.floor(arc / 128); rest > 0; rest = Math.floor(rest / 128))
      groups.unshift((rest % 128) | 0x80);
    bytes.push(...groups);
  }
  return Uint8Array.from(bytes);
}
