import type { RecognizeText } from './types';

export const recognizeText: RecognizeText = async () => ({ status: 'unavailable' });
