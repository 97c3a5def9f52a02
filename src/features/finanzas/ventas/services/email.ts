/*
 * Reads the proposed email of a sale and sends the final one, through the same path with GET and
 * POST.
 */
import * as v from 'valibot';

import { financeGet, financePost } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/**
 * Serves both the proposal and the answer to a sending; an empty string does not pass as an
 * address.
 */
const Direcciones = read.rowsOrNone(v.pipe(v.string(), v.nonEmpty()));

const PropuestaEmail = v.object({ para: Direcciones, asunto: read.textOr(''), cuerpo: read.textOr('') });
export type PropuestaEmail = v.InferOutput<typeof PropuestaEmail>;

export const getPropuestaEmailVenta = (id: number) => financeGet(PropuestaEmail, path`/ventas/${id}/email`);

export interface CuerpoEmail {
  para: string[];
  /**
   * Left undefined by the screen when the text is blank, and so absent from the JSON.
   */
  asunto?: string;
  cuerpo?: string;
}

const Enviado = read.objectOrEmpty({ enviado_a: Direcciones });

/** The platform attaches the invoice's PDF itself. */
export const enviarEmailVenta = (id: number, cuerpo: CuerpoEmail) =>
  financePost(Enviado, path`/ventas/${id}/email`, cuerpo);
