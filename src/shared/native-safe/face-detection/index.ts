/*
 * Finds faces with ML Kit on the phone and passes on only their frames. The package is imported
 * only once its native module is known to be there.
 */
import { NativeModules } from 'react-native';

import { failed } from '../failed';
import type { DetectFaces } from './types';

export const detectFaces: DetectFaces = async (uri) => {
  if (!NativeModules.FaceDetection) return { status: 'unavailable' };
  try {
    const { default: detector } = await import('@react-native-ml-kit/face-detection');
    const faces = await detector.detect(uri, {
      performanceMode: 'fast',
      landmarkMode: 'none',
      contourMode: 'none',
      classificationMode: 'none',
    });
    // No list from the detector counts as no faces.
    return { status: 'done', frames: (faces ?? []).map(({ frame }) => frame) };
  } catch (error) {
    return failed(error);
  }
};
