/** From a face in a photo to the numbers that the network takes. */

/** In pixels of the upright photo. */
export interface FaceBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface CropBox {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

/** The face with a margin on each side, as far as the photo reaches. */
export function computeCropBox(
  face: FaceBox,
  photoWidth: number,
  photoHeight: number,
  margin = 0.2,
): CropBox {
  const mx = face.width * margin;
  const my = face.height * margin;
  const originX = Math.max(0, Math.floor(face.x - mx));
  const originY = Math.max(0, Math.floor(face.y - my));
  const right = Math.min(photoWidth, Math.ceil(face.x + face.width + mx));
  const bottom = Math.min(photoHeight, Math.ceil(face.y + face.height + my));
  return { originX, originY, width: Math.max(1, right - originX), height: Math.max(1, bottom - originY) };
}

export function rgbaToNormalizedRgb(rgba: Uint8Array, width: number, height: number): Float32Array {
  const pixels = width * height;
  if (rgba.length < 4 * pixels)
    throw new Error(`rgbaToNormalizedRgb: buffer RGBA insuficiente (${rgba.length} < ${4 * pixels})`);
  const rgb = new Float32Array(3 * pixels);
  for (let i = 0; i < pixels; i++)
    for (let channel = 0; channel < 3; channel++)
      rgb[3 * i + channel] = (rgba[4 * i + channel]! - 127.5) / 128;
  return rgb;
}
