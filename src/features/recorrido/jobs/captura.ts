import { getSession } from '@/shared/api/session';
import { backgroundLocation, location } from '@/shared/native-safe/location';
import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { recorridoGuardado, useRecorridoStore } from '../store';
import type { Grabacion, Propietario } from '../types';
import { arrancarMotor, detenerMotor, drenarBuffer, motorEnMarcha, retomarMotor } from './motor';

const estado = useRecorridoStore.getState;

/** Asks for the permission if nobody has yet. */
export const hayPermisoGps = () => location.ask();
export const soportaBackground = () => backgroundLocation.available;
/** In a component, select it from `useRecorridoStore`. */
export const grabacionActivaDe = (claseId: number, { grabacion } = estado()) =>
  grabacion?.claseId === claseId;
/** The platform does not have all of the route yet: it is being recorded here, or segments of it wait. */
export const recorridoEnElTelefono = (claseId: number, state = estado()) =>
  grabacionActivaDe(claseId, state) || state.tramos.some((tramo) => tramo.claseId === claseId);

function quienTrabaja(): Propietario {
  const { user, identidadActiva } = useAuthStore.getState();
  return { ownerEmail: user?.email.toLowerCase(), identidadId: identidadActiva?.id };
}

const avisarFallo = (error: unknown) => console.warn(`Recorrido: ${(error as Error).message}`);

let turno: Promise<unknown> = Promise.resolve();

/**
 * One step after the other, on the store as it was left: a stop still on its way would end the next recording.
 * `siIlegible` takes the step's place when the store cannot be read.
 */
function porTurno<T>(
  paso: () => Promise<T>,
  siIlegible: (error: unknown) => void | Promise<void> = avisarFallo,
) {
  const mio = turno.then(recorridoGuardado.restored).then(paso, siIlegible).catch(avisarFallo);
  turno = mio;
  return mio;
}

async function terminar(cerrar: boolean) {
  await detenerMotor();
  drenarBuffer(cerrar);
  estado().descartarGrabacion();
}

async function empezar(claseId: number, propietario: Propietario) {
  if (!(await hayPermisoGps())) return false;
  if (grabacionActivaDe(claseId)) await detenerMotor();
  else {
    await terminar(false);
    estado().startGrabacion(claseId, propietario);
  }
  await arrancarMotor();
  return true;
}

/** Records the route of a class, in place of any other. When it answers false, that class is not being recorded. */
export async function iniciarCaptura(claseId: number): Promise<boolean> {
  const propietario = quienTrabaja();
  // Whoever started the class has signed out meanwhile: nothing would end the recording.
  if (!propietario.ownerEmail) return false;
  const graba = await porTurno(async () => {
    if (await empezar(claseId, propietario).catch(avisarFallo)) return true;
    if (grabacionActivaDe(claseId)) await terminar(false);
    return false;
  });
  return graba === true;
}

/**
 * Ends the recording if it is that class's. Its points are sent either way; only `cerrar` tells the platform that the
 * route is complete. Never rejects.
 */
export const finalizarCaptura = (claseId: number, cerrar: boolean) =>
  porTurno(async () => {
    if (grabacionActivaDe(claseId)) await terminar(cerrar);
  });

/** Ends the recording of whichever class, and leaves its route open. The GPS stops whatever became of the store. */
export const abandonarCaptura = () => porTurno(() => terminar(false), detenerMotor);

/** Closes the route of a class, whether this phone records it or not. Never rejects. */
export function solicitarCierreRecorrido(claseId: number) {
  const propietario = quienTrabaja();
  return porTurno(async () => {
    if (grabacionActivaDe(claseId)) await terminar(true);
    else estado().addTramoCierre(claseId, propietario);
  });
}

/** A class is over by then, and a day's driving is nobody's route. */
const RETOMABLE_MS = 3 * 3_600_000;

/** The watch of an earlier run ended with it, as does a task that the phone has stopped. */
async function volverAGrabar({ startedAt }: Grabacion) {
  if (!(Date.now() - Date.parse(startedAt) < RETOMABLE_MS)) return false;
  await arrancarMotor();
  return true;
}

/** After a restart: a recent recording goes on if its owner is signed in. No task outlives its recording. */
export const recuperarGrabacionHuerfana = () =>
  porTurno(async () => {
    if (motorEnMarcha()) return;
    await getSession().restored();
    const { grabacion } = estado();
    const sigue =
      grabacion &&
      ownerIsSignedIn(grabacion) &&
      ((await retomarMotor()) || (await volverAGrabar(grabacion).catch(avisarFallo)));
    if (sigue) drenarBuffer(false);
    else await terminar(false);
  });
