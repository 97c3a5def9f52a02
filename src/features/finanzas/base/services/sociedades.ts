import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

import { rutaFinanzas } from '../cliente';

const Emisora = v.object({
  /** "fisica" for a natural person, whose invoices carry a withholding. */
  tipo_fiscal: read.textOrNull,
  irpf_pct: read.numberOrNull,
});

export type Emisora = v.InferOutput<typeof Emisora>;

const Sociedad = v.pipe(
  v.object({
    codigo: v.pipe(read.text, v.nonEmpty()),
    nombre: read.textOrNull,
    cif: read.textOrNull,
    puede_escribir: read.flag,
    puede_facturar: read.flag,
    /** Null when the company issues no invoices. */
    emisora: read.orNull(Emisora),
    ejercicios: read.rowsOrNone(v.object({ anio: read.id })),
  }),
  v.transform((sociedad) => ({ ...sociedad, nombre: sociedad.nombre ?? sociedad.codigo })),
);

export type Sociedad = v.InferOutput<typeof Sociedad>;

const Sociedades = v.object({ items: read.rows(Sociedad) });

/** The one call of the area that names no company. */
export const getSociedades = async () => (await api.get(Sociedades, rutaFinanzas('sociedades'))).items;
