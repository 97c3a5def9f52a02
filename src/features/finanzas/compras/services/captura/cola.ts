/**
 * The queue of invoice captures. An upload has no key against duplicates, so unlike other queues it counts every
 * failure, repeats nothing by a timer of its own and drops nothing: what does not go waits for the user.
 */
import { resultadoDesconocido } from '@/features/finanzas/base';
import { createQueue } from '@/shared/offline/createQueue';
import { hayConexion } from '@/shared/offline/hayConexion';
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
import { subirRecibida } from '../subidas';
import { contarConflicto, contarSubida, contarSubidaDeLaCola } from './avisos';
import { borrarFichero, borrarFicheros, direccionDe, numeroDePagina } from './ficheros';
import { adjuntarPaginasExtra } from './paginas';

/** Nothing was sent, and nothing is counted. */
const SIN_INTENTO = new Error('sin_intento');

/** Each step is on the device before the next begins: the app may be ended at any of them. */
async function anotar(id: string, cambio: (captura: Captura) => Partial<Captura>) {
  cambiarCaptura(id, (captura) => ({ ...captura, ...cambio(captura) }));
  await capturasGuardadas.stored.saved().catch(() => {});
}

async function subirPrimeraPagina({ id, uri_local, mime, nombre, empresa, forzar_sociedad }: Captura) {
  const fichero = { uri: await direccionDe(uri_local), mime, nombre };
  await anotar(id, () => ({ sin_respuesta: true }));
  const { factura_id } = await subirRecibida(fichero, { empresa, forzarSociedad: forzar_sociedad });
  await anotar(id, () => ({ factura_id }));
  return factura_id;
}

async function send(captura: Captura) {
  const { id, empresa, mime, paginas_extra = [] } = captura;
  if (!(await hayConexion()) || !capturaDe(id)) throw SIN_INTENTO;
  useSubiendoId.setState(id, true);
  const facturaId = captura.factura_id ?? (await subirPrimeraPagina(captura));
  await adjuntarPaginasExtra(
    { id: facturaId, empresa, mime },
    paginas_extra.map((nombre) => ({
      numero: numeroDePagina(nombre),
      direccion: () => direccionDe(nombre),
      async alAdjuntar() {
        await anotar(id, (ahora) => ({
          paginas_extra: ahora.paginas_extra?.filter((otra) => otra !== nombre),
        }));
        await borrarFichero(nombre);
      },
    })),
  );
}

function judge(error: unknown, { paginas_extra }: Captura): Result<void> {
  if (error === SIN_INTENTO || falloLaSesion(error)) return { type: 'waiting', error };
  // Further pages need the invoice's id, which the next try learns from its conflict.
  if (aceptadaSinId(error) && !paginas_extra?.length) return { type: 'sent' };
  return { type: 'failed', error };
}

/** `antes` is the entry as it was before `send`, which has ticked off what went. */
function settle(antes: Captura, result: Result<void>): Captura | null {
  useSubiendoId.setState(null, true);
  const captura = capturaDe(antes.id) ?? antes;
  const { factura_id, empresa, paginas_extra = [] } = captura;
  const subida = { facturaId: factura_id ?? null, empresa, faltan: paginas_extra.length };
  const enviada = result.type === 'sent';
  if (enviada || factura_id !== undefined) {
    void invalidarRecibidas(antes.factura_id);
    if (antes.factura_id === undefined) contarSubidaDeLaCola(subida, esDeQuienTrabaja(antes));
    else if (enviada) contarSubida(subida, false);
  }
  if (enviada) {
    void borrarFicheros(captura);
    return null;
  }

  const queda = { ...captura, sin_respuesta: antes.sin_respuesta || resultadoDesconocido(result.error) };
  if (result.type === 'waiting') return queda;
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
  send,
  judge,
  settle,
});
