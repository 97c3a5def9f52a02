import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { EncodeJpeg } from './types';

export const encodeJpeg: EncodeJpeg = async (uri, { quality, crop, size, base64 }) => {
  const context = ImageManipulator.manipulate(uri);
  if (crop) context.crop(crop);
  if (size) context.resize(size);
  const image = await context.renderAsync();
  try {
    return await image.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64 });
  } finally {
    // Whole pictures, out of reach of the script's own memory cleaning for too long.
    image.release();
    context.release();
  }
};
