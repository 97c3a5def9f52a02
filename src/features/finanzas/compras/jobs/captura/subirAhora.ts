import type { Attempt } from '@/shared/offline/queueConfig';

import { invalidarRecibidas } from '../../queries';
import { aplicarResultado, type Captura } from '../../rules/captura/captura';
import {
  type Conflicto,
  falloLaSesion,
  resultadoDeError,
  resultadoDePagina,
} from '../../rules/captura/resultadoSubida';
import { cambiarCaptura, capturaDe, esDeQuienTrabaja } from '../../store';
import type { Subida } from './avisos';
import { type FicherosCapturados, soltar } from './capturar';
import { colaCapturas, enviarCaptura, SIN_INTENTO } from './cola';
import { borrarFicheros, numeroDePagina } from './ficheros';
import { copiarPaginas, descartarCaptura, nuevaCaptura } from './operaciones';

export interface Envio {
  ficheros: FicherosCapturados;
  empresa: string;
  forzar?: boolean;
}

type Desenlace =
  | ({ tipo: 'subida' } & Subida)
  /** The files are still the caller's, for another try. */
  | { tipo: 'conflicto'; conflicto: Conflicto }
  | { tipo: 'conflictoEnCola' }
  /** Without a `mensaje` it was not even tried. */
  | { tipo: 'enCola'; mensaje?: string }
  | { tipo: 'rechazada'; mensaje: string }
  | { tipo: 'sinGuardar' };

/** What becomes of a capture of which the platform has not taken the first page. `segura`: the phone keeps it. */
function sinSubir(
  captura: Captura,
  error: unknown,
  segura: boolean,
  hayQuienDecida: () => boolean,
): Desenlace {
  const { id } = captura;
  const siSegura = (desenlace: Desenlace): Desenlace => (segura ? desenlace : { tipo: 'sinGuardar' });
  // Its owner left before it could be tried, or there was no coverage.
  if (error === undefined || error === SIN_INTENTO) return siSegura({ tipo: 'enCola' });
  const fallo = resultadoDeError(error);
  if (fallo.tipo === 'error' && !fallo.definitivo)
    return siSegura({ tipo: 'enCola', mensaje: fallo.mensaje });
  // Who has signed out reads no refusal and answers no question: the inbox has them later.
  const haSalido = !esDeQuienTrabaja(captura);
  if (haSalido || (fallo.tipo === '409' && !hayQuienDecida())) {
    cambiarCaptura(id, (una) => aplicarResultado(una, fallo, Date.now()));
    return siSegura(
      fallo.tipo === '409' ? { tipo: 'conflictoEnCola' } : { tipo: 'enCola', mensaje: fallo.mensaje },
    );
  }
  descartarCaptura(id);
  return fallo.tipo === '409'
    ? { tipo: 'conflicto', conflicto: fallo.conflicto }
    : { tipo: 'rechazada', mensaje: fallo.mensaje };
}

/**
 * The scanner's own upload. The pages are in the queue before the first request, and leave it when the platform has them
 * all, refuses them for good, or asks something that the user is there to answer (`hayQuienDecida`).
 */
export async function subirAhora(
  { ficheros, empresa, forzar }: Envio,
  hayQuienDecida: () => boolean,
): Promise<Desenlace> {
  const { principal, extras } = ficheros;
  const captura = nuevaCaptura(ficheros, empresa);
  const { id } = captura;
  const origenDe = (nombre: string) => [principal, ...extras][numeroDePagina(nombre) - 1]!.uri;
  /** With what has arrived of it. */
  let queda: Captura = captura;

  async function subir(attempt: Attempt) {
    try {
      return await enviarCaptura({ ...captura, forzar_sociedad: forzar }, attempt, origenDe);
    } finally {
      queda = capturaDe(id) ?? captura;
    }
  }

  const copiada = await copiarPaginas(captura, origenDe);
  const { type, ...resultado } = await colaCapturas.submit(captura, subir);
  const error = 'error' in resultado ? resultado.error : undefined;
  const segura = copiada && type !== 'unsaved';
  const { factura_id, paginas_extra = [] } = queda;

  let desenlace: Desenlace;
  if (type === 'sent' || factura_id !== undefined) {
    const ilegible = 'answer' in resultado && resultado.answer?.ilegible;
    const faltan = paginas_extra.length;
    desenlace = { tipo: 'subida', facturaId: factura_id ?? null, empresa, faltan, ilegible };
    if (type !== 'sent' && !falloLaSesion(error))
      cambiarCaptura(id, (una) => aplicarResultado(una, resultadoDePagina(error), Date.now()));
    void invalidarRecibidas();
  } else desenlace = sinSubir(captura, error, segura, hayQuienDecida);

  if (!segura) {
    cambiarCaptura(id, () => null);
    void borrarFicheros(captura);
  }
  if (desenlace.tipo !== 'conflicto') soltar(ficheros);
  return desenlace;
}
