import { standIn } from '../standIn.e2e';
import type { RecognizeText } from './types';

/** The text that the next pictures hold; null makes the recognition fail with `message`. */
const device = standIn('text-recognition', {
  text: '' as string | null,
  message: 'El texto no se deja leer',
});

export const recognizeText: RecognizeText = async () => {
  const { text, message } = device.state;
  return text === null ? { status: 'failed', message } : { status: 'done', text };
};
