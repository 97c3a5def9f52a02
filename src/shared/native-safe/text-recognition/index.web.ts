import type { RecognizeText } from './types';

export type { Recognition } from './types';

export const recognizeText: RecognizeText = async () => ({ status: 'unavailable' });
