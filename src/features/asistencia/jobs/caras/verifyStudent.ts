import { compareFaces } from '../../rules/parecido';
import type { ResultadoVerificacion } from '../../rules/verificacion';
import { generateEmbedding } from './embedding';

/** Compares a photo with a student's reference photo and, when they do not match, with the alternative one. */
export async function verifyStudent(
  capturedUri: string,
  referenceUri: string,
  alternativeUri?: string | null,
): Promise<ResultadoVerificacion> {
  const probe = await generateEmbedding(capturedUri);
  async function compararCon(uri: string) {
    const { match, percentage } = compareFaces(probe, await generateEmbedding(uri));
    return { match, percentage, capturedUri, referenceUri: uri };
  }

  const principal = await compararCon(referenceUri);
  if (principal.match || !alternativeUri) return principal;
  const otra = await compararCon(alternativeUri).catch(() => null);
  return otra && (otra.match || otra.percentage > principal.percentage) ? otra : principal;
}
