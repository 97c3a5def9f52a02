/** Tells the office where the instructor is, while their area is open and the app in front. One cycle for the app. */
import { AppState, type NativeEventSubscription } from 'react-native';

import {
  compartirActivado,
  deletePresencia,
  guardarCompartir,
  postPresencia,
  type PresenciaPing,
  useRecorridoStore,
} from '@/features/recorrido';
import { seisDecimales } from '@/shared/format/numero';
import { location } from '@/shared/native-safe/location';
import { useAuthStore } from '@/shared/session/useAuthStore';

const INTERVALO_MS = 30_000;

let timer: ReturnType<typeof setInterval> | null = null;
let suscripcion: NativeEventSubscription | null = null;
/** The ping that is being prepared or sent. Once this is another, or none, that ping has been called off. */
let enVuelo: object | null = null;
/** The office may have this session's person on its map. */
let enElMapa = false;
let areasAbiertas = 0;

/** The end of the route that is being recorded costs nothing; a fresh fix is taken only where it is allowed already. */
async function posicion(): Promise<PresenciaPing | null> {
  const punto = useRecorridoStore.getState().grabacion?.buffer.at(-1);
  if (punto) return { lat: punto[0], lng: punto[1], precision_m: null, fuente: 'clase' };
  if (!location.available || !(await location.allowed())) return null;
  const fix = await location.current('balanced');
  if (fix.status !== 'done') return null;
  const { latitude, longitude, accuracy } = fix.position;
  return {
    lat: seisDecimales(latitude),
    lng: seisDecimales(longitude),
    precision_m: accuracy === null ? null : Math.round(accuracy),
    fuente: 'foreground',
  };
}

async function ping() {
  const email = useAuthStore.getState().user?.email;
  if (enVuelo || !email || !compartirActivado()) return;
  const este = (enVuelo = {});
  try {
    const donde = await posicion();
    if (!donde || enVuelo !== este || useAuthStore.getState().user?.email !== email) return;
    enElMapa = true;
    const { desactivado } = await postPresencia(donde);
    if (desactivado && enVuelo === este) stopPresencia();
  } catch {
    // The next one comes in half a minute.
  } finally {
    if (enVuelo === este) enVuelo = null;
  }
}

function correr() {
  if (timer || !compartirActivado()) return;
  timer = setInterval(() => void ping(), INTERVALO_MS);
  void ping();
}

function pausar() {
  if (timer) clearInterval(timer);
  timer = null;
}

export function startPresencia() {
  if (timer || !compartirActivado()) return;
  correr();
  suscripcion?.remove();
  suscripcion = AppState.addEventListener('change', (state) => (state === 'active' ? correr() : pausar()));
}

export function stopPresencia() {
  pausar();
  suscripcion?.remove();
  suscripcion = null;
  enVuelo = null;
}

/**
 * Runs the cycle until the function it gives is called. The area can be open twice: a notification that is tapped on a
 * screen outside it, such as "Mi jornada", opens it again above that one. The cycle ends with the last of them.
 */
export function mantenerPresencia() {
  areasAbiertas += 1;
  startPresencia();
  return () => {
    areasAbiertas -= 1;
    if (areasAbiertas === 0) stopPresencia();
  };
}

/** Switching off also takes the instructor off the map, if the platform can be reached. */
export async function setCompartir(on: boolean) {
  guardarCompartir(on);
  if (on) return startPresencia();
  stopPresencia();
  await deletePresencia().catch(() => {});
}

export async function logoutPresencia(accessToken: string | null) {
  stopPresencia();
  if (!enElMapa) return;
  enElMapa = false;
  await deletePresencia(accessToken).catch(() => {});
}
