import { files } from '../files';
import type { EncodeJpeg } from './types';

export const encodeJpeg: EncodeJpeg = async (uri, { quality, size, base64 }) => {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const scale = !size ? 1 : 'width' in size ? size.width / picture.width : size.height / picture.height;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The browser could not write the image.');
  const written = URL.createObjectURL(blob);
  return {
    uri: written,
    width: canvas.width,
    height: canvas.height,
    ...(base64 && { base64: await files.readBase64(written) }),
  };
};
