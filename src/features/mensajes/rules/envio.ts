/** A reply on its way. The platform stores one message for each `clientMsgId`. */
export interface Envio {
  texto: string;
  claseId: number;
  clientMsgId: string;
}

export const MAX_TEXTO = 1000;

/** The id of a reply, from the time and a random fraction. */
export const uuid = (ahora: number, azar: number) => `m-${ahora}-${Math.round(azar * 1_000_000_000)}`;

/**
 * What a press of the send button sends; null when the thread's last message names no class to answer in. A reply that
 * the platform may hold already goes out again just as it was, so that the student does not get it twice.
 */
export function envioDe(
  texto: string,
  mensajes: { clase_id: number | null }[],
  sinConfirmar: Envio | null,
  clientMsgId: string,
): Envio | null {
  if (sinConfirmar?.texto === texto) return sinConfirmar;
  const claseId = mensajes.at(-1)?.clase_id;
  return claseId ? { texto, claseId, clientMsgId } : null;
}
