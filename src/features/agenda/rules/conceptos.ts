/*
 * Holds the built-in concepts and chooses which list of them to offer.
 */
import type { Concepto } from '../services/conceptos';

/** Offered on a phone that has never had the school's own catalogue. */
export const CONCEPTOS_RESPALDO: Concepto[] = [
  { slug: 'desplazamiento', label: 'Desplazamiento', icono: 'map-pin', requiereAprobacion: false },
  { slug: 'taller', label: 'Taller', icono: 'tool', requiereAprobacion: false },
  { slug: 'itv', label: 'ITV', icono: 'clipboard', requiereAprobacion: false },
  { slug: 'oficina', label: 'Oficina', icono: 'monitor', requiereAprobacion: false },
  { slug: 'festivo', label: 'Festivo', icono: 'sun', requiereAprobacion: true },
  { slug: 'ausencia', label: 'Ausencia', icono: 'user-x', requiereAprobacion: true },
  { slug: 'curso_cap', label: 'Curso CAP', icono: 'book-open', requiereAprobacion: true },
  { slug: 'clase_teorica', label: 'Clase teórica', icono: 'book', requiereAprobacion: false },
];

/** No concept of the catalogue, but always offered before them. */
export const VACACIONES: Concepto = {
  slug: 'vacaciones',
  label: 'Vacaciones',
  icono: 'umbrella',
  requiereAprobacion: true,
};

/**
 * The server's list wins, then the saved one, then the built-in one. An empty list counts as
 * missing, so the result is never empty: `[]` from the server with three saved gives those three.
 * The array itself is returned, not a copy, so changing it would change its source.
 */
export const elegirConceptos = (servidor: Concepto[] | undefined, guardados: Concepto[]) =>
  [servidor, guardados].find((lista) => lista?.length) ?? CONCEPTOS_RESPALDO;
