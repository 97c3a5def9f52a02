/** Where the instructor is, for the office's map. */
import { api } from '@/shared/api';
import * as read from '@/shared/api/read';
import { createMmkvStorage } from '@/shared/storage/mmkv';

const PRESENCIA = '/mobile/profesor/presencia';
const COMPARTIR = 'presencia-compartir';

const preferencias = createMmkvStorage();

/** On until the instructor switches it off. */
export const compartirActivado = () => preferencias.getItem(COMPARTIR) !== false;
export const guardarCompartir = (on: boolean) => preferencias.setItem(COMPARTIR, on);

export interface PresenciaPing {
  lat: number;
  lng: number;
  precision_m?: number | null;
  fuente: 'clase' | 'foreground';
}

const Respuesta = read.objectOrEmpty({ desactivado: read.onlyTrue });

let enCamino: Promise<unknown> = Promise.resolve();

export function postPresencia(ping: PresenciaPing) {
  const envio = api.post(Respuesta, PRESENCIA, ping);
  enCamino = Promise.allSettled([enCamino, envio]).then(() => {});
  return envio;
}

/** Takes the instructor off the map, after any position that is on its way. At logout it needs the former token. */
export async function deletePresencia(bearer?: string | null) {
  await enCamino;
  await api.delete(PRESENCIA, undefined, { bearer });
}
