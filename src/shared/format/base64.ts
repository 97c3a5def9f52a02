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
