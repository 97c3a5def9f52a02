/**
 * Keeps one company's answers from standing under another's name. The third part of a finance key is either the
 * company's code or, for the detail of a document, its id.
 */
import { queryClient } from '@/shared/query/queryClient';

import { SinSociedadError } from '../../rules/errores';
import { sociedadActiva, useSociedadStore } from '../../store';
import { claveFinance, DETALLES } from './grupos';

/**
 * A request names the company in use at the moment it leaves. A screen that has not been drawn again since a change of
 * company would thus get the new one's answer under the old one's key. `persister` wraps every try of a `queryFn`.
 */
export const pedirSoloLaSociedadEnUso = () =>
  queryClient.setQueryDefaults(['finance'], {
    persister(queryFn, context) {
      const empresa = context.queryKey[2];
      if (typeof empresa === 'string' && empresa !== sociedadActiva()) throw new SinSociedadError();
      return queryFn(context);
    },
  });

/** A detail's key names no company, so it lasts only while its company is in use. Returns the way to stop. */
export function olvidarDetallesAlCambiar() {
  let empresa = sociedadActiva();
  return useSociedadStore.subscribe(() => {
    if (empresa === sociedadActiva()) return;
    empresa = sociedadActiva();
    for (const detalle of DETALLES) void queryClient.resetQueries({ queryKey: claveFinance(detalle) });
  });
}
