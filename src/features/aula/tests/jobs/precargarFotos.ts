import { aulaImageUri } from '@/features/aula/base';

/** Fetches pictures ahead, so that each question appears whole. One that fails is fetched again when it is shown. */
export function precargarFotos(rutas: (string | null | undefined)[]) {
  const fotos = rutas.map(aulaImageUri).filter((uri) => uri !== null);
  if (fotos.length === 0) return;
  import('expo-image').then(({ Image }) => Image.prefetch(fotos)).catch(() => false);
}
