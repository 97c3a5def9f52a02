/*
 * Describes with valibot how the platform's answers are read: modes, marks and verdicts on events.
 * Marks and modes leave here in the form that the rest of the feature uses. In a list of verdicts
 * the unreadable ones are dropped, but a list that has entries and not one readable fails as a
 * whole.
 */
import * as v from 'valibot';

import * as read from '@/shared/api/read';
import { formatPgHora } from '@/shared/format/timestamp';

import { modoFichajeDeRespuesta } from '../rules/modo';
import type { MarcaFichaje } from '../types';

export const Tipo = v.picklist(['entrada', 'salida']);
export const Metodo = v.picklist(['facial', 'firma']);

/**
 * A missing mode becomes null and so ends as "firma", like whatever is not exactly "facial".
 */
export const Modo = v.pipe(v.optional(v.unknown(), null), v.transform(modoFichajeDeRespuesta));

/**
 * A mark without a local time gets one worked out from its hora.
 */
export const Marcas = read.rowsOrNone(
  v.pipe(
    v.object({
      tipo: Tipo,
      hora: read.textOr(''),
      horaLocal: read.textOrNull,
      metodo: read.or(Metodo, undefined),
    }),
    v.transform((marca): MarcaFichaje => ({
      ...marca,
      horaLocal: marca.horaLocal ?? formatPgHora(marca.hora),
    })),
  ),
);

const Veredicto = v.object({
  clientUuid: read.textOrNull,
  status: read.text,
  tipoEfectivo: read.orNull(Tipo),
  error: read.textOrNull,
});

/** An answer without the list is unreadable, and says nothing of any event. */
export const Veredictos = v.pipe(
  v.object({ resultados: v.array(read.orNull(Veredicto)) }),
  v.check(({ resultados }) => resultados.length === 0 || resultados.some(Boolean)),
  v.transform(({ resultados }) => resultados.filter((uno) => uno !== null)),
);
