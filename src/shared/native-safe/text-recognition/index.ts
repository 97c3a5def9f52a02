import { NativeModules } from 'react-native';

import { failed } from '../failed';
import type { RecognizeText } from './types';

export const recognizeText: RecognizeText = async (uri) => {
  if (!NativeModules.TextRecognition) return { status: 'unavailable' };
  try {
    const { default: recognition } = await import('@react-native-ml-kit/text-recognition');
    return { status: 'done', text: (await recognition.recognize(uri)).text };
  } catch (error) {
    return failed(error);
  }
};
