import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const Recibo = v.object({
  id: v.pipe(read.text, v.nonEmpty()),
  numero_recibo: read.textOr(''),
  /** "pendiente", "firmado", "anulado", or whatever else the platform says. */
  estado: read.textOr(''),
  importe: read.numberOrNull,
  importe_letras: read.textOrNull,
  fecha_entrega: read.textOrNull,
  concepto: read.textOrNull,
  lugar: read.textOrNull,
  nombre_receptor: read.textOrNull,
  dni_receptor: read.textOrNull,
  telefono_receptor: read.textOrNull,
  email_receptor: read.textOrNull,
  nombre_pagador: read.textOrNull,
  cif_pagador: read.textOrNull,
  fecha_firma: read.textOrNull,
  ip_firma: read.textOrNull,
  created_at: read.textOrNull,
  token_firma: read.textOrNull,
});

export type Recibo = v.InferOutput<typeof Recibo>;

const Listado = v.object({ recibos: read.rows(Recibo) });
const Detalle = read.objectOrEmpty({ recibo: read.orNull(Recibo) });

/** An address that no cache on the way has seen: a receipt is signed elsewhere, at any moment. */
const sinCache = () => ({ params: { _t: Date.now() } });

const rutaDe = (id: string) => path`/mobile/recibos/${id}`;

export const fetchRecibos = async () => (await api.get(Listado, '/mobile/recibos', sinCache())).recibos;

/** Null when the answer holds none. */
export const fetchRecibo = async (id: string) => (await api.get(Detalle, rutaDe(id), sinCache())).recibo;

export const resetearFirma = (id: string) => api.patch(rutaDe(id), { action: 'reset_firma' });

export const anularRecibo = (id: string) => api.patch(rutaDe(id), { action: 'anular' });

export const eliminarRecibo = (id: string) => api.delete(rutaDe(id));
