import * as v from 'valibot';

import * as read from '@/shared/api/read';

import { GESTOS } from './gesto';

const MensajeGesto = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ tipo: v.literal('gesto'), gesto: v.picklist(GESTOS), arriba: read.onlyTrue }),
);

type MensajeVisor = { tipo: 'cargada' | 'fallo' } | v.InferOutput<typeof MensajeGesto>;

/** What the viewer's page has said; null for a text that is none of its messages. */
export function leerMensajeVisor(texto: string): MensajeVisor | null {
  if (texto === 'cargada' || texto === 'fallo') return { tipo: texto };
  const leido = v.safeParse(MensajeGesto, texto);
  return leido.success ? leido.output : null;
}
