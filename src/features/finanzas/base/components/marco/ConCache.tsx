import { type ReactNode, useLayoutEffect, useState } from 'react';

import { restaurarCache, conservarCache, type Titular } from '../../jobs/cache/cacheFinance';
import { olvidarDetallesAlCambiar, pedirSoloLaSociedadEnUso } from '../../jobs/cache/porSociedad';

pedirSoloLaSociedadEnUso();

/** Its children find the kept answers in the cache from their first drawing on. It takes a new `key` with a new owner. */
export function ConCache({ userId, identidadId, children }: Titular & { children: ReactNode }) {
  useState(() => restaurarCache({ userId, identidadId }));
  useLayoutEffect(() => conservarCache({ userId, identidadId }), [userId, identidadId]);
  useLayoutEffect(() => olvidarDetallesAlCambiar(), []);
  return children;
}
