import { createQueue } from '@/shared/offline/createQueue';
import { hayConexion } from '@/shared/offline/hayConexion';
import { ownership } from '@/shared/offline/ownership';
import type { Result } from '@/shared/offline/result';

import { esperaRed, interrumpido, pausaTras } from '../rules/estadoGuardado';
import { noGuardado } from '../rules/noGuardado';
import { borradoresGuardados, cambiarBorrador, cambiarGuardado, useTramiteCapturaStore } from '../store';
import type { BorradorTramite, ResultadoGuardado } from '../types';
import { enviarBorrador, esDeQuienTrabaja, type Expediente } from './enviarBorrador';
import { trasFallo } from './fallos';

interface Captura {
  clave: string;
  alGuardar(resultado: ResultadoGuardado): void;
}

const abiertas = new Set<Captura>();
const capturasDe = (clave: string) => [...abiertas].filter((captura) => captura.clave === clave);

/** A save that was asked for by hand. A confirmation of duplicates holds for that one attempt. */
interface Pedido {
  confirmado: boolean;
  resultado?: ResultadoGuardado;
}

const pedidos = new Map<string, Pedido>();

const leer = (clave: string) => useTramiteCapturaStore.getState().getBorrador(clave);
const seEstaGuardando = (clave: string) => leer(clave)?.guardado.estado === 'guardando';
const empezar = (clave: string) => cambiarGuardado(clave, { estado: 'guardando', ultimoError: undefined });

function terminar(borrador: BorradorTramite, result: Result<Expediente>): BorradorTramite | null {
  const { clave, guardado, contratoAccion, firmaRoles } = borrador;
  const pedido = pedidos.get(clave);
  pedidos.delete(clave);
  const actualizadoEn = Date.now();
  if (result.type !== 'sent')
    return { ...borrador, actualizadoEn, guardado: trasFallo(guardado, result.error) };

  const resultado: ResultadoGuardado = {
    ...result.answer!,
    ...(contratoAccion === 'firma_whatsapp' && { firmaRoles }),
    gestionId: guardado.gestionIdCreada ?? null,
    noGuardado: noGuardado(borrador),
  };
  const capturas = capturasDe(clave);
  // Nobody is there to read what was left out: the next opening ends the save, and shows it.
  if (capturas.length === 0 && resultado.noGuardado.length > 0)
    return { ...borrador, actualizadoEn, guardado: interrumpido(guardado) };
  if (pedido) pedido.resultado = resultado;
  capturas.forEach((captura) => captura.alGuardar(resultado));
  return null;
}

/** One save for each draft, whatever screens come and go. No draft leaves it unsaved. */
const cola = createQueue({
  store: useTramiteCapturaStore,
  stored: borradoresGuardados,
  read: ({ borradores }): BorradorTramite[] => Object.values(borradores),
  write: (lista) => ({ borradores: Object.fromEntries(lista.map((uno) => [uno.clave, uno])) }),
  id: ({ clave }) => clave,
  mine: ({ clave, guardado }) =>
    guardado.estado === 'guardando' || (esperaRed(guardado) && capturasDe(clave).length > 0),
  delay: 2500,
  pause: ([primero]) => (primero ? pausaTras(primero.guardado.intentos) : null),
  send({ clave }: BorradorTramite) {
    empezar(clave);
    return enviarBorrador(clave, pedidos.get(clave)?.confirmado ?? false);
  },
  // Not even an unreadable 2xx counts as sent: `trasFallo` reads every failure.
  judge: (error) => ({ type: 'failed', error }),
  settle({ clave }: BorradorTramite, result: Result<Expediente>) {
    const borrador = leer(clave);
    return borrador ? terminar(borrador, result) : null;
  },
});

/** While a capture is open its save is retried, and it is told the result. Gives the function that closes it. */
export function abrirCaptura(clave: string, alGuardar: Captura['alGuardar']) {
  const captura = { clave, alGuardar };
  abiertas.add(captura);
  return () => void abiertas.delete(captura);
}

/** For a capture that opens: a save that waits for the network starts shortly, if there is one. */
export async function reanudar(clave: string) {
  const conectado = await hayConexion();
  const borrador = leer(clave);
  if (conectado && borrador && esperaRed(borrador.guardado)) cola.flushSoon();
}

/** Saves a draft as whoever is at work now. Gives nothing when it fails, or when its save is running already. */
export async function guardarBorrador(clave: string, confirmado = false) {
  if (!leer(clave) || seEstaGuardando(clave)) return undefined;
  const pedido: Pedido = { confirmado };
  pedidos.set(clave, pedido);
  cambiarBorrador(clave, () =>
    ownership('identity').stamp({ ownerEmail: undefined, identidadId: undefined }),
  );
  empezar(clave);

  const sinAtender = () => pedidos.get(clave) === pedido;
  await cola.flush();
  // The pass that it joined had tried this draft already.
  if (sinAtender()) await cola.flush();
  // Its owner left while it waited behind another draft.
  if (sinAtender())
    cambiarBorrador(clave, (borrador) =>
      esDeQuienTrabaja(borrador) ? {} : terminar(borrador, { type: 'waiting' })!,
    );
  return pedido.resultado;
}

export function cancelarDuplicados(clave: string) {
  if (!seEstaGuardando(clave)) cambiarGuardado(clave, { estado: 'borrador', duplicados: undefined });
}
