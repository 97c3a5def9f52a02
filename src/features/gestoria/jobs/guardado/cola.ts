import { createQueue } from '@/shared/offline/createQueue';
import { hayConexion } from '@/shared/offline/hayConexion';
import { ownership } from '@/shared/offline/ownership';
import type { Result } from '@/shared/offline/result';
import { showToast } from '@/shared/ui/feedback/showToast';

import { esperaRed, interrumpido, motivoSinGuardar, pausaTras } from '../../rules/estadoGuardado';
import { noGuardado } from '../../rules/noGuardado';
import { borradoresGuardados, cambiarBorrador, cambiarGuardado, useTramiteCapturaStore } from '../../store';
import type { BorradorTramite, DatosTramite, ResultadoGuardado } from '../../types';
import { enviarBorrador, esDeQuienTrabaja, type Expediente } from './enviarBorrador';
import { trasFallo } from './fallos';

interface Captura {
  clave: string;
  alGuardar(resultado: ResultadoGuardado): void;
}

const abiertas = new Set<Captura>();
const capturasDe = (clave: string) => [...abiertas].filter((captura) => captura.clave === clave);

/** Of drafts whose open step holds something that it has not handed in yet, one entry for each such thing. */
const sinEntregar = new Set<{ clave: string }>();
const tieneSinEntregar = (clave: string) => [...sinEntregar].some((una) => una.clave === clave);

/** A save that was asked for by hand. */
interface Pedido {
  /** The parties whose likeness to others the user has confirmed, for this one attempt. */
  confirmadas: DatosTramite | undefined;
  resultado?: ResultadoGuardado;
}

const pedidos = new Map<string, Pedido>();

const leer = (clave: string) => useTramiteCapturaStore.getState().getBorrador(clave);
const seEstaGuardando = (clave: string) => leer(clave)?.guardado.estado === 'guardando';
const empezar = (clave: string) => cambiarGuardado(clave, { estado: 'guardando', ultimoError: undefined });

/** What becomes of a draft after its save: null once the platform has all of it. */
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
  // Nobody is there to read what was left out, or the saved page would take a step away from under the user: the save
  // ends, and shows it, at the next opening or once the step has handed in what it holds.
  if (tieneSinEntregar(clave) || (capturas.length === 0 && resultado.noGuardado.length > 0))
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
    guardado.estado === 'guardando' ||
    (esperaRed(guardado) && capturasDe(clave).length > 0 && !tieneSinEntregar(clave)),
  delay: 2500,
  pause: ([primero]) => (primero ? pausaTras(primero.guardado.intentos) : null),
  send({ clave }: BorradorTramite) {
    empezar(clave);
    return enviarBorrador(clave, pedidos.get(clave)?.confirmadas);
  },
  // Not even an unreadable 2xx counts as sent: `trasFallo` reads every failure.
  judge: (error) => ({ type: 'failed', error }),
  settle({ clave }: BorradorTramite, result: Result<Expediente>) {
    const borrador = leer(clave);
    const queda = borrador ? terminar(borrador, result) : null;
    if (queda && capturasDe(clave).length === 0 && esDeQuienTrabaja(queda))
      showToast(motivoSinGuardar(queda.guardado), 'error', 'Trámite sin guardar');
    return queda;
  },
});

/** While a capture is open its save is retried, and it is told the result. Gives the function that closes it. */
export function abrirCaptura(clave: string, alGuardar: Captura['alGuardar']) {
  const captura = { clave, alGuardar };
  abiertas.add(captura);
  return () => void abiertas.delete(captura);
}

/** For a capture that opens or a step that lets go: a save that waits for the network starts shortly, if there is one. */
export async function reanudar(clave: string) {
  const conectado = await hayConexion();
  const borrador = leer(clave);
  if (conectado && borrador && esperaRed(borrador.guardado)) cola.flushSoon();
}

/** Neither a retry nor the saved page comes over a step that holds something, until the function that it gives is called. */
export function retenerGuardado(clave: string) {
  const entrada = { clave };
  sinEntregar.add(entrada);
  return () => {
    sinEntregar.delete(entrada);
    void reanudar(clave);
  };
}

/** Saves a draft as whoever is at work now. Gives nothing when it fails, or when its save is running already. */
export async function guardarBorrador(clave: string, confirmado = false) {
  const borrador = leer(clave);
  if (!borrador || seEstaGuardando(clave)) return undefined;
  const pedido: Pedido = { confirmadas: confirmado ? borrador : undefined };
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
    cambiarBorrador(clave, (actual) =>
      esDeQuienTrabaja(actual) ? {} : terminar(actual, { type: 'waiting' })!,
    );
  return pedido.resultado;
}

export function cancelarDuplicados(clave: string) {
  if (!seEstaGuardando(clave)) cambiarGuardado(clave, { estado: 'borrador', duplicados: undefined });
}
