import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const filled = v.pipe(v.string(), v.nonEmpty());

const Concepto = v.object({
  slug: filled,
  label: filled,
  /** Meant as the name of a Feather icon; the office may have written anything. */
  icono: read.or(filled, 'circle'),
  requiereAprobacion: read.or(v.boolean(), true),
});
/** A kind of work event: the workshop, a theory class, an absence. */
export type Concepto = v.InferOutput<typeof Concepto>;

export const Conceptos = read.rowsOrNone(Concepto);

const normalizarConceptos = (value: unknown): Concepto[] => v.parse(Conceptos, value);

const Catalogo = read.objectOrEmpty({ conceptos: v.optional(v.unknown()) });

export async function getConceptos() {
  return normalizarConceptos((await api.get(Catalogo, '/mobile/profesor/conceptos')).conceptos);
}
