const PIECE = 4096;

/** A PNG as the source of an image. */
export const pngSource = (base64: string) => ({ uri: `data:image/png;base64,${base64}` });

/** Bytes as standard base64. In pieces: a picture is too long for the arguments of one call. */
export function toBase64(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length; at += PIECE)
    text += String.fromCharCode(...bytes.subarray(at, at + PIECE));
  return btoa(text);
}

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Standard base64 up to its first "=", line breaks and blanks skipped. Throws for any other character. */
export function base64ToBytes(text: string): Uint8Array {
  const clean = text.split('=', 1)[0]!.replace(/[\n\r \t]/g, '');
  const bytes = new Uint8Array(Math.floor((clean.length * 3) / 4));
  let bits = 0;
  let waiting = 0;
  let written = 0;
  for (let at = 0; at < clean.length; at++) {
    const value = ALPHABET.indexOf(clean[at]!);
    if (value < 0) throw new Error(`base64ToBytes: carácter inválido "${clean[at]}" en posición ${at}`);
    bits = (bits << 6) | value;
    waiting += 6;
    if (waiting < 8) continue;
    waiting -= 8;
    bytes[written++] = bits >> waiting;
  }
  return bytes;
}
