/** Where the positions of a recording come from: the background task if the phone allows it, a watch if not. */
import { AppState } from 'react-native';

import { backgroundLocation, location, type Position } from '@/shared/native-safe/location';

import { MAX_PUNTOS_TRAMO, puntoDe } from '../rules/tramos';
import { useRecorridoStore } from '../store';
import { RECORRIDO_TASK } from '../tarea';

const RITMO = { intervalMs: 10_000, distanceM: 25 };
const AVISO = {
  title: 'Grabando recorrido de clase',
  text: 'TESK está registrando el trayecto de la clase en curso.',
  color: '#1e3a5f',
};

// Points leave the buffer soon, so that the platform has most of a route whatever becomes of the phone.
const PUNTOS_POR_DRENADO = 4;
const DRENADO_MS = 30_000;

const estado = useRecorridoStore.getState;
const enBuffer = () => estado().grabacion?.buffer.length ?? 0;

let dejarWatch: (() => void) | null = null;
let drenado: ReturnType<typeof setInterval> | undefined;

/** Packs every point of the buffer into segments, which the queue then sends. */
export function drenarBuffer(cerrar: boolean) {
  while (enBuffer() > MAX_PUNTOS_TRAMO) estado().empaquetarBuffer(false);
  estado().empaquetarBuffer(cerrar);
}

function anotar(position: Position) {
  estado().addPunto(puntoDe(position, Date.now()));
  if (enBuffer() >= PUNTOS_POR_DRENADO) drenarBuffer(false);
}

function enMarcha(enSegundoPlano: boolean) {
  useRecorridoStore.setState({ enSegundoPlano });
  drenado ??= setInterval(() => drenarBuffer(false), DRENADO_MS);
}

/** Whether this run of the app has started a source, or taken one over. */
export const motorEnMarcha = () => drenado !== undefined;

/** Rejects when neither source starts. */
export async function arrancarMotor() {
  const enSegundoPlano =
    backgroundLocation.available &&
    (await backgroundLocation.ask()) &&
    (await backgroundLocation.start(RECORRIDO_TASK, RITMO, AVISO));
  if (!enSegundoPlano) dejarWatch = await location.watch(RITMO, anotar);
  enMarcha(enSegundoPlano);
}

/** Takes over the task that an earlier run of the app started. False when it does not run any more. */
export async function retomarMotor() {
  if (!(await backgroundLocation.running(RECORRIDO_TASK))) return false;
  // Android brings a task back without its service: no notice, and hardly a position once the screen is locked.
  if (AppState.currentState === 'active') await backgroundLocation.start(RECORRIDO_TASK, RITMO, AVISO);
  enMarcha(true);
  return true;
}

export async function detenerMotor() {
  dejarWatch?.();
  dejarWatch = null;
  clearInterval(drenado);
  drenado = undefined;
  // Whatever the flag says: after a restart it is false while the task runs.
  await backgroundLocation.stop(RECORRIDO_TASK);
  useRecorridoStore.setState({ enSegundoPlano: false });
}
