import * as v from 'valibot';

import * as read from '@/shared/api/read';

/** A payment of a purchase or a collection of a sale, as its invoice lists it. */
export const PagoCobro = v.object({
  id: read.idOrNull,
  fecha: read.textOrNull,
  /** The account's label. */
  cuenta_bancaria: read.textOrNull,
  asiento_numero: read.textOrNull,
  importe: read.numberOrNull,
});
export type PagoCobro = v.InferOutput<typeof PagoCobro>;
