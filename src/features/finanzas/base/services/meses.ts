import * as v from 'valibot';

import * as read from '@/shared/api/read';

/** The `meses` of a summary, as the bars take them. */
export const Meses = read.rowsOrNone(
  v.object({ mes: read.text, ingresos: read.numberOr(0), gastos: read.numberOr(0) }),
);
