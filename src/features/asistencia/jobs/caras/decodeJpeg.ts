/** Red, green, blue and alpha of each pixel. Without `useTArray` the decoder wants a `Buffer`, which a phone lacks. */
export async function decodeJpeg(bytes: Uint8Array) {
  const { decode } = await import('jpeg-js');
  return decode(bytes, { useTArray: true });
}
