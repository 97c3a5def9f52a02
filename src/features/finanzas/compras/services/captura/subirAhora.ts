import { resultadoDesconocido } from '@/features/finanzas/base';
import { onlyWhile } from '@/shared/api/onlyWhile';
import { hayConexion } from '@/shared/offline/hayConexion';

import { invalidarRecibidas } from '../../queries';
import { aplicarResultado, type Captura } from '../../rules/captura/captura';
import {
  aceptadaSinId,
  type Conflicto,
  falloLaSesion,
  resultadoDeError,
  resultadoDePagina,
} from '../../rules/captura/resultadoSubida';
import { esDeQuienTrabaja } from '../../store';
import { subirRecibida } from '../subidas';
import type { Subida } from './avisos';
import { type FicherosCapturados, soltar } from './capturar';
import { numeroDePagina } from './ficheros';
import { encolarCaptura, nuevaCaptura } from './operaciones';
import { adjuntarPaginasExtra } from './paginas';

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

/**
 * The scanner's own upload, straight from the temporary files: only what does not go is copied and queued. So is a
 * conflict when there is no longer anybody to ask (`hayQuienDecida`), and what is left when the profile changes.
 */
export async function subirAhora({ ficheros, empresa, forzar }: Envio, hayQuienDecida: () => boolean) {
  const { principal, extras } = ficheros;
  const captura = nuevaCaptura(ficheros, empresa);
  const origenDe = (nombre: string) => [principal, ...extras][numeroDePagina(nombre) - 1]!.uri;

  const encolar = (entrada: Captura, desenlace: Desenlace) =>
    encolarCaptura(entrada, origenDe).then(
      () => desenlace,
      (): Desenlace => ({ tipo: 'sinGuardar' }),
    );

  /** Gives how many pages did not go. */
  async function adjuntar(factura_id: number) {
    const faltan = new Set(captura.paginas_extra);
    const paginas = [...faltan].map((nombre) => ({
      numero: numeroDePagina(nombre),
      direccion: () => origenDe(nombre),
      alAdjuntar: () => faltan.delete(nombre),
    }));
    try {
      await adjuntarPaginasExtra({ id: factura_id, empresa, mime: principal.mime }, paginas);
    } catch (error) {
      const resto = { ...captura, factura_id, paginas_extra: [...faltan] };
      const entrada = falloLaSesion(error)
        ? resto
        : aplicarResultado(resto, resultadoDePagina(error), Date.now());
      // Kept or not, the invoice exists, and the user is told how many pages it lacks.
      await encolarCaptura(entrada, origenDe).catch(() => {});
    }
    return faltan.size;
  }

  function trasFallo(error: unknown): Desenlace | Promise<Desenlace> {
    if (aceptadaSinId(error) && extras.length === 0)
      return { tipo: 'subida', facturaId: null, empresa, faltan: 0 };
    const fallo = resultadoDeError(error);
    if (fallo.tipo === '409')
      return hayQuienDecida()
        ? { tipo: 'conflicto', conflicto: fallo.conflicto }
        : encolar(aplicarResultado(captura, fallo, Date.now()), { tipo: 'conflictoEnCola' });
    const { definitivo, mensaje } = fallo;
    if (definitivo) return { tipo: 'rechazada', mensaje };
    return encolar({ ...captura, sin_respuesta: resultadoDesconocido(error) }, { tipo: 'enCola', mensaje });
  }

  async function intentar(): Promise<Desenlace> {
    if (!(await hayConexion())) return encolar(captura, { tipo: 'enCola' });
    return subirRecibida(principal, { empresa, forzarSociedad: forzar }).then(
      async ({ factura_id, documento }) => ({
        tipo: 'subida' as const,
        facturaId: factura_id,
        empresa,
        faltan: await adjuntar(factura_id),
        ilegible: documento?.propuesta?.confianza === 0,
      }),
      trasFallo,
    );
  }

  const desenlace = await onlyWhile(() => esDeQuienTrabaja(captura), intentar);
  if (desenlace.tipo !== 'conflicto') soltar(ficheros);
  if (desenlace.tipo === 'subida') void invalidarRecibidas();
  return desenlace;
}
