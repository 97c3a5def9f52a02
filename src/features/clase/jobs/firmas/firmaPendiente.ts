/** What the queues of class and of session signatures have in common. */
import * as v from 'valibot';

import { fechaHoraCortaMadrid } from '@/shared/format/zonas';
import { showToast } from '@/shared/ui/feedback/showToast';

import { dicho } from '../../rules/fallos';

export const camposFirma = {
  localId: v.string(),
  /** The data URL that the pad handed over. */
  firmaBase64: v.string(),
  /** When it did so. Every try carries this time. */
  signedAtClient: v.string(),
  alumnoNombre: v.nullish(v.string()),
};

export const descartarAjenas = () =>
  showToast('Se descartó una firma pendiente de otra cuenta de este dispositivo');

/** Names a refused signature, so that the instructor knows which one to take again. */
export const textoRechazo = (
  deQuien: string,
  signedAtClient: string,
  error: unknown,
  sinMotivo = 'Una firma pendiente fue rechazada por el servidor',
) =>
  `Firma de ${deQuien} (${fechaHoraCortaMadrid(signedAtClient)}): ${dicho(error, 'message', 'mensaje') ?? sinMotivo}`;
