/** The instructor's view of the agenda belongs to their profile; the phone keeps a copy to open in it at once. */
import { isRefusal } from '@/shared/api/ApiError';
import { openKeyValue } from '@/shared/native-safe/key-value';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { esVistaAgenda, VISTA_AGENDA_DEFAULT, type VistaAgenda } from '../rules/vista';
import { getVistaAgenda, patchVistaAgenda } from '../services/preferencias';

const COPIA = 'agenda-vista';
/** Whose that copy is: others use the same phone. */
const DE_QUIEN = 'agenda-vista-de';

const almacen = openKeyValue('kovri-mobile');

function perfil() {
  const { user, identidadActiva } = useAuthStore.getState();
  return `${user?.id}:${identidadActiva?.id}`;
}

/** Where a change waits that the platform has not taken yet: each profile has a place of its own. */
const claveSinEnviar = () => `agenda-vista-sin-enviar:${perfil()}`;

function guardada(clave: string) {
  const vista = almacen.read(clave);
  return esVistaAgenda(vista) ? vista : null;
}

function guardarCopia(vista: VistaAgenda) {
  almacen.write(COPIA, vista);
  almacen.write(DE_QUIEN, perfil());
}

/** The profile's own copy. One from before its owner was kept goes to whoever opens the agenda first. */
function copia() {
  const vista = guardada(COPIA);
  if (vista && !almacen.read(DE_QUIEN)) almacen.write(DE_QUIEN, perfil());
  return almacen.read(DE_QUIEN) === perfil() ? vista : null;
}

export const vistaLocal = () => guardada(claveSinEnviar()) ?? copia() ?? VISTA_AGENDA_DEFAULT;

/** Whether the phone holds a view of which nothing is left to ask or to tell. */
export const vistaAlDia = () => copia() !== null && guardada(claveSinEnviar()) === null;

type Envio = 'hecho' | 'rechazado' | 'pendiente';

let cambios = 0;
let turno: Promise<Envio> = Promise.resolve('hecho');

async function enviar(clave: string): Promise<Envio> {
  const vista = guardada(clave);
  if (!vista) return 'hecho';
  if (clave !== claveSinEnviar()) return 'pendiente';
  const envio = await patchVistaAgenda(vista).then(
    (): Envio => 'hecho',
    (error: unknown): Envio => (isRefusal(error) ? 'rechazado' : 'pendiente'),
  );
  if (envio !== 'pendiente' && guardada(clave) === vista) almacen.remove(clave);
  return envio;
}

/** Sends the change that waits, if any. One at a time, so that the last choice is also the last to arrive. */
export function enviarVista() {
  const clave = claveSinEnviar();
  return (turno = turno.then(() => enviar(clave)));
}

/** True when the platform has it too; the phone keeps it either way. */
export async function guardarVista(vista: VistaAgenda) {
  cambios += 1;
  guardarCopia(vista);
  almacen.write(claveSinEnviar(), vista);
  return (await enviarVista()) === 'hecho';
}

/** The platform's view, unless the phone has a newer one: that is sent in place of the read. */
export async function fetchVista(): Promise<VistaAgenda> {
  const antes = cambios;
  const clave = claveSinEnviar();
  const sinEnviar = guardada(clave);
  if (sinEnviar) {
    guardarCopia(sinEnviar);
    if ((await enviarVista()) !== 'rechazado') return vistaLocal();
  }
  const vista = await getVistaAgenda();
  // Changed meanwhile, or somebody else has signed in.
  if (cambios !== antes || clave !== claveSinEnviar()) return vistaLocal();
  guardarCopia(vista);
  return vista;
}
