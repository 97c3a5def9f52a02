import { Image } from 'expo-image';
import { useEffect } from 'react';

import { aulaImageUri } from '@/features/aula';

import type { Pregunta } from '../rules/intento';

/** Fetches the pictures of a test ahead, so that each question appears whole. */
export function usePrecargarFotos(preguntas: Pregunta[]) {
  useEffect(() => {
    const fotos = preguntas.map(({ imagen }) => aulaImageUri(imagen)).filter((uri) => uri !== null);
    if (fotos.length > 0) void Image.prefetch(fotos);
  }, [preguntas]);
}
