import { recognizeText } from '@/shared/native-safe/text-recognition';

import { type NombreYNumero, parseOcrText } from '../rules/nombreYNumero';

/** Name and number of the card in a photo. A photo that cannot be read gives empty texts, to be typed. */
export async function processOcr(uri: string): Promise<NombreYNumero> {
  const lectura = await recognizeText(uri);
  if (lectura.status === 'failed') console.warn(`Text recognition failed: ${lectura.message}`);
  return parseOcrText(lectura.status === 'done' ? lectura.text : '');
}
