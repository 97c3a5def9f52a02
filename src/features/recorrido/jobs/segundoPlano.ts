import { getSession } from '@/shared/api/session';
import type { Position } from '@/shared/native-safe/location';
import { ownerIsSignedIn, ownership } from '@/shared/offline/ownership';

import { puntoDe } from '../rules/tramos';
import { recorridoGuardado, useRecorridoStore } from '../store';
import type { Propietario, Punto } from '../types';
import { recuperarGrabacionHuerfana } from './captura';
import { flushTramos } from './colaTramos';
import { drenarBuffer } from './motor';
import { compartirActivado, postPresencia } from '../services/presencia';

const ENTRE_PASES_MS = 30_000;

let ultimoPase = 0;

async function subirDesdeBackground([lat, lng]: Punto, propietario: Propietario) {
  if (Date.now() - ultimoPase < ENTRE_PASES_MS) return;
  ultimoPase = Date.now();
  // As another of their identities the instructor would show on a map that this class has nothing to do with.
  if (compartirActivado() && ownership('identity').atWork(propietario))
    await postPresencia({ lat, lng, fuente: 'clase' });
  drenarBuffer(false);
  await flushTramos();
}

/**
 * The background task. There may be no screen and no timers, and the phone may end the scripts as soon as it returns:
 * it saves and sends by itself, and waits for both.
 */
export async function recibirPosiciones(positions: Position[]) {
  await recorridoGuardado.restored();
  const { grabacion, addPunto } = useRecorridoStore.getState();
  if (!grabacion) return recuperarGrabacionHuerfana();

  const puntos = positions.map((position) => puntoDe(position, Date.now()));
  puntos.forEach(addPunto);
  // What cannot be saved can still be sent, and what cannot be sent goes with a later pass.
  await recorridoGuardado.saved().catch(() => {});
  await getSession().restored();
  // The app may have ended between a logout and its clean-up, and the login screen has no "Detener".
  if (!ownerIsSignedIn(grabacion)) await recuperarGrabacionHuerfana();
  else await subirDesdeBackground(puntos.at(-1)!, grabacion).catch(() => {});
  await recorridoGuardado.saved();
}
