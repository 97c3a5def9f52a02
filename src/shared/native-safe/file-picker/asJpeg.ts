import { deleteTemporary } from '../files/deleteTemporary';
import { encodeJpeg } from '../images';
import type { PickedImage } from './types';

/** Many phones keep their photos as HEIC, which neither the platform nor most browsers understand. */
export async function asJpeg(file: PickedImage, quality: number): Promise<PickedImage> {
  if (!/hei[cf]/i.test(file.type ?? '')) return file;
  const { uri, width, height } = await encodeJpeg(file.uri, { quality });
  deleteTemporary(file.uri);
  return { uri, width, height, name: file.name?.replace(/\.\w+$/, '.jpg'), type: 'image/jpeg' };
}
