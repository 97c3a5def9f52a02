import { useState } from 'react';

import type { CategoriaAula } from '@/features/aula/base';

/** The category that the student tapped, else the first that is open to them; forgotten with the screen. */
export function useCategoria(categorias: CategoriaAula[] = []) {
  const [tocada, elegir] = useState<number | null>(null);
  return { categoria: tocada ?? categorias[0]?.id ?? null, elegir };
}
