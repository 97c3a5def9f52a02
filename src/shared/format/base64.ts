/** Bytes as standard base64. Joined piece by piece: a picture is too long for the arguments of one call. */
export const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
