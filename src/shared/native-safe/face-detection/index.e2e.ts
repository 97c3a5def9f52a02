import { standIn } from '../standIn.e2e';
import type { DetectFaces, FaceFrame } from './types';

const device = standIn('face-detection', {
  /** Where the faces are, by the size of the picture ("640x480"). Other pictures hold none; null makes it fail. */
  frames: {} as Record<string, FaceFrame[]> | null,
});

export const detectFaces: DetectFaces = async (uri) => {
  const { width, height } = await createImageBitmap(await (await fetch(uri)).blob());
  const { frames } = device.state;
  return frames
    ? { status: 'done', frames: frames[`${width}x${height}`] ?? [] }
    : { status: 'failed', message: '' };
};
