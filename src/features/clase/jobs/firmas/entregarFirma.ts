import { ownerIsSignedIn } from '@/shared/offline/ownership';
import type { Outcome } from '@/shared/offline/result';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { estadoRespuesta } from '../../rules/fallos';

interface Cola<Firma, Respuesta> {
  submit(firma: Firma): Promise<Outcome<Respuesta>>;
  remove(firma: Firma): void;
}

/** Of all but "en-cola" nothing stays on the phone. */
export type Entrega<Respuesta> =
  | { tipo: 'enviada'; respuesta?: Respuesta }
  | { tipo: 'en-cola' }
  | { tipo: 'rechazada'; error: unknown }
  | { tipo: 'sin-guardar' };

/** Saves a signature and tries it at once. `rechaza` says which statuses of that first try are told as an error. */
export async function entregarFirma<Firma, Respuesta>(
  cola: Cola<Firma, Respuesta>,
  firma: Firma,
  rechaza: (status: number) => boolean,
): Promise<Entrega<Respuesta>> {
  const ownerEmail = useAuthStore.getState().user?.email;
  const resultado = await cola.submit(firma);
  if (resultado.type === 'sent') return { tipo: 'enviada', respuesta: resultado.answer };
  const { type, error, replaced } = resultado;
  if (type === 'refused') return { tipo: 'rechazada', error };
  if (type === 'unsaved') return { tipo: 'sin-guardar' };
  const status = estadoRespuesta(error);
  // One that took the place of a waiting signature stays whatever the status, or both would be lost. So does one whose
  // owner has signed out meanwhile: nobody is there to read that it was refused.
  if (replaced || !ownerIsSignedIn({ ownerEmail }) || status === null || !rechaza(status))
    return { tipo: 'en-cola' };
  cola.remove(firma);
  return { tipo: 'rechazada', error };
}
