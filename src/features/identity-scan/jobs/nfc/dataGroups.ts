import { readHeader, tlvElements } from './tlv';

const ADDITIONAL_DETAILS = 0x6b;
const ADDRESS = 0x5f42;

const text = (bytes: Uint8Array) => new TextDecoder().decode(bytes);

/** Where a run of bytes begins, from a position on. */
function find(bytes: Uint8Array, run: number[], from = 0): number {
  for (let at = from; at + run.length <= bytes.length; at++)
    if (run.every((byte, i) => bytes[at + i] === byte)) return at;
  return -1;
}

/** DG1: the machine readable zone. */
export function parseDg1(file: Uint8Array): { mrz: string } | null {
  const at = find(file, [0x5f, 0x1f]);
  const zone = at >= 0 && tlvElements(file, at).next().value;
  return zone ? { mrz: text(zone.value) } : null;
}

/** DG2: the face, a JPEG or JPEG 2000 picture within a biometric record. */
export function parseDg2(file: Uint8Array): Uint8Array | null {
  const jpeg = find(file, [0xff, 0xd8, 0xff]);
  const jpeg2000 = find(file, [0x00, 0x00, 0x00, 0x0c, 0x6a, 0x50]);
  if (jpeg >= 0 && (jpeg2000 < 0 || jpeg < jpeg2000)) {
    const end = find(file, [0xff, 0xd9], jpeg + 3);
    return file.slice(jpeg, end < 0 ? undefined : end + 2);
  }
  return jpeg2000 < 0 ? null : file.slice(jpeg2000);
}

interface Domicilio {
  direccion?: string;
  localidad?: string;
  provincia?: string;
}

/** DG11: the address, written as parts that "<" divides. */
export function parseDg11(file: Uint8Array): Domicilio {
  const start = file[0] === ADDITIONAL_DETAILS ? readHeader(file, 0)?.start : 0;
  const address = [...tlvElements(file, start)].find((element) => element.tag === ADDRESS);
  const parts = address ? text(address.value).split('<') : [];
  const [direccion, ...rest] = parts.map((part) => part.trim()).filter(Boolean);
  if (rest.length < 2) return { ...(direccion && { direccion }), ...(rest[0] && { localidad: rest[0] }) };
  return { direccion, localidad: rest.slice(0, -1).join(', '), provincia: rest.at(-1) };
}
