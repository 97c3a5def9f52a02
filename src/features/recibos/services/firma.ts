import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const Datos = v.object({
  numero_recibo: read.textOr(''),
  fecha: read.textOrNull,
  nombre_receptor: read.textOr(''),
  dni_receptor: read.textOrNull,
  concepto: read.textOr(''),
  importe: read.numberOr(0),
  firmado: read.flag,
});

// Whoever signed an answer without any of them would confirm having received 0,00 €.
const ReciboPublico = v.pipe(
  Datos,
  v.check((datos) => Object.values(datos).some(Boolean)),
);

/** What the holder of a signature link may see of a receipt. */
export type ReciboPublico = v.InferOutput<typeof ReciboPublico>;

export const fetchReciboPublico = (token: string) => api.get(ReciboPublico, path`/recibos/firma/${token}`);

export const firmarRecibo = (token: string, firma: string) =>
  api.post(path`/recibos/firma/${token}`, { firma });
