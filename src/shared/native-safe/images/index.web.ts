/*
 * Crops, resizes and encodes a picture as JPEG on a canvas. The result's address is an object URL,
 * which holds the image until it is revoked.
 */
import { files } from '../files';
import type { EncodeJpeg } from './types';

export const encodeJpeg: EncodeJpeg = async (uri, { quality, crop, size, base64 }) => {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const { originX = 0, originY = 0, width = picture.width, height = picture.height } = crop ?? {};
  // From 1600 × 1200, a width of 800 gives scale 0.5 and a canvas of 800 × 600; a height of 300
  // alone gives 0.25 and 400 × 300.
  const scale = size?.width ? size.width / width : (size?.height ?? height) / height;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(size?.height ?? height * scale);
  canvas
    .getContext('2d')!
    .drawImage(picture, originX, originY, width, height, 0, 0, canvas.width, canvas.height);
  picture.close();
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  // toBlob reports failure with null and does not throw.
  if (!blob) throw new Error('The browser could not write the image.');
  const written = URL.createObjectURL(blob);
  return {
    uri: written,
    width: canvas.width,
    height: canvas.height,
    ...(base64 && { base64: await files.readBase64(written) }),
  };
};
