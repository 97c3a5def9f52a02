/*
 * Fetches the payments, checks each row against its schema and returns the bare array.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

/**
 * A payment need not belong to a receipt: `recibo_id` is then null.
 */
const Pago = v.object({
  id: read.id,
  nombre_destinatario: read.textOrNull,
  metodo_pago: read.textOrNull,
  importe: read.numberOr(0),
  concepto: read.textOrNull,
  fecha: read.textOrNull,
  recibo_id: read.textOrNull,
});

export type Pago = v.InferOutput<typeof Pago>;

const Pagos = v.object({ pagos: read.rows(Pago) });

export const fetchPagos = async () => (await api.get(Pagos, '/mobile/pagos')).pagos;
