/*
 * Chooses the centre to preselect and orders the list around the last one.
 */
import type { Centro } from '@/features/contactos';

export function centroPropuesto(centros: Centro[], ultimo: number | undefined): number | undefined {
  if (centros.length === 1) return centros[0]?.id_centro;
  // Undefined when `ultimo` is not among the centres, which leaves nothing preselected.
  return centros.find(({ id_centro }) => id_centro === ultimo)?.id_centro;
}

/**
 * The rest keep their order: [1, 2, 3] with 2 gives [2, 1, 3].
 */
export const ordenarConUltimo = (centros: Centro[], ultimo: number | undefined) => [
  ...centros.filter(({ id_centro }) => id_centro === ultimo),
  ...centros.filter(({ id_centro }) => id_centro !== ultimo),
];
