/**
 * The queue of invoice captures. An upload has no key against duplicates, so unlike other queues it counts every
 * failure, repeats nothing by a timer of its own and drops nothing: what does not go waits for the user.
 */
import { resultadoDesconocido } from '@/features/finanzas/base';
import { createQueue } from '@/shared/offline/createQueue';
import { hayConexion } from '@/shared/offline/hayConexion';
import type { Attempt } from '@/shared/offline/queueConfig';
import type { Result } from '@/shared/offline/result';

import { invalidarRecibidas } from '../../queries';
import { aplicarResultado, type Captura, estadoCaptura } from '../../rules/captura/captura';
import {
  aceptadaSinId,
  falloLaSesion,
  resultadoDeError,
  resultadoDePagina,
} from '../../rules/captura/resultadoSubida';
import { cambiarCaptura, capturaDe, capturasGuardadas, esDeQuienTrabaja, useSubiendoId } from '../../store';
import { subirRecibida } from '../../services/subidas';
import { contarConflicto, contarSubida, contarSubidaDeLaCola } from './avisos';
import { borrarFichero, borrarFicheros, direccionDe, numeroDePagina } from './ficheros';
import { adjuntarPaginasExtra } from './paginas';

/** Nothing was sent, and nothing is counted. */
export const SIN_INTENTO = new Error('sin_intento');

/** What the platform made of the first page. */
interface Lectura {
  ilegible: boolean;
}

/** Each step is on the device before the next begins: the app may be ended at any of them. */
async function anotar(id: string, cambio: (captura: Captura) => Partial<Captura>) {
  cambiarCaptura(id, (captura) => ({ ...captura, ...cambio(captura) }));
  await capturasGuardadas.stored.saved().catch(() => {});
}

type Direccion = (nombre: string) => Promise<string> | string;

async function subirPrimeraPagina(captura: Captura, { checkOwner }: Attempt, direccion: Direccion) {
  const { id, uri_local, mime, nombre, empresa, forzar_sociedad } = captura;
  const fichero = { uri: await direccion(uri_local), mime, nombre };
  await anotar(id, () => ({ sin_respuesta: true }));
  checkOwner();
  const { factura_id, documento } = await subirRecibida(fichero, {
    empresa,
    forzarSociedad: forzar_sociedad,
  });
  await anotar(id, () => ({ factura_id }));
  return { factura_id, ilegible: documento?.propuesta?.confianza === 0 };
}

/** Uploads what the platform lacks of a capture, from its copies on the phone or from where `direccion` finds the pages. */
export async function enviarCaptura(
  captura: Captura,
  attempt: Attempt,
  direccion: Direccion = direccionDe,
): Promise<Lectura> {
  const { id, empresa, mime, paginas_extra = [] } = captura;
  if (!(await hayConexion()) || !capturaDe(id)) throw SIN_INTENTO;
  if (!attempt.first) useSubiendoId.setState(id, true);
  const { factura_id, ilegible } =
    captura.factura_id !== undefined
      ? { factura_id: captura.factura_id, ilegible: false }
      : await subirPrimeraPagina(captura, attempt, direccion);
  await adjuntarPaginasExtra(
    { id: factura_id, empresa, mime },
    paginas_extra.map((nombre) => ({
      numero: numeroDePagina(nombre),
      direccion: () => direccion(nombre),
      async alAdjuntar() {
        await anotar(id, (ahora) => ({
          paginas_extra: ahora.paginas_extra?.filter((otra) => otra !== nombre),
        }));
        await borrarFichero(nombre);
      },
    })),
    attempt,
  );
  return { ilegible };
}

function judge(error: unknown, { paginas_extra }: Captura): Result<Lectura> {
  if (error === SIN_INTENTO || falloLaSesion(error)) return { type: 'waiting', error };
  // Further pages need the invoice's id, which the next try learns from its conflict.
  if (aceptadaSinId(error) && !paginas_extra?.length) return { type: 'sent' };
  return { type: 'failed', error };
}

/** `antes` is the entry as it was before `send`, which has ticked off what went. */
function settle(antes: Captura, result: Result<Lectura>, first: boolean): Captura | null {
  if (!first) useSubiendoId.setState(null, true);
  const captura = capturaDe(antes.id) ?? antes;
  const { factura_id, empresa, paginas_extra = [] } = captura;
  const subida = { facturaId: factura_id ?? null, empresa, faltan: paginas_extra.length };
  const enviada = result.type === 'sent';
  // Of a first try, the scanner tells.
  if (!first && (enviada || factura_id !== undefined)) {
    void invalidarRecibidas(antes.factura_id);
    if (antes.factura_id === undefined) contarSubidaDeLaCola(subida, esDeQuienTrabaja(antes));
    else if (enviada) contarSubida(subida, false);
  }
  if (enviada) {
    void borrarFicheros(captura);
    return null;
  }

  const queda = { ...captura, sin_respuesta: antes.sin_respuesta || resultadoDesconocido(result.error) };
  if (first || result.type === 'waiting') return queda;
  const fallo = factura_id === undefined ? resultadoDeError(result.error) : resultadoDePagina(result.error);
  if (fallo.tipo === '409') contarConflicto();
  return aplicarResultado(queda, fallo, Date.now());
}

export const colaCapturas = createQueue({
  ...capturasGuardadas,
  id: (captura) => captura.id,
  due: (captura) => estadoCaptura(captura, Date.now()) === 'pendiente',
  delay: 2500,
  pause: () => null,
  send: (captura: Captura, attempt) => enviarCaptura(captura, attempt),
  judge,
  settle,
});
